/*
 * Finds the sound for a cue and plays it unless the cue has already been asked for in this frame.
 * Play passes the cue to the instance, PlayOnce checks it against playedThisFrame, and OnLateFrame
 * empties that set. The public static clips are played directly by their users and bypass the
 * check.
 */
using Tavo.Kit;

namespace CandyMatch;

/// <summary>Plays the cues. One that a blast asks for many times in a frame sounds once.</summary>
sealed class CandyMatchAudioManager : Singleton<CandyMatchAudioManager>
{
    public static readonly SoundClip Swap = Load("swap"), SpecialMade = Load("special_made"), Shuffle = Load("shuffle");

    /// <summary>
    /// Some keys and sounds bear different names: BoardEffects asks for HONEY when a liquorice lock
    /// breaks and for SYRUP when jelly does.
    /// </summary>
    readonly Dictionary<Clip, SoundClip> _audioClips = new()
    {
        [Clip.MARSHMALLOW] = Load("marmalade"),
        [Clip.BOOSTER_AWARD] = Load("booster"),
        [Clip.CANDY_FALLING] = Load("falling"),
        [Clip.CANDY_WRAP] = Load("foil"),
        [Clip.CHOCOLATE] = Load("chocolate_spread"),
        [Clip.CHOCOLATE_EXPAND] = Load("chocolate_snap"),
        [Clip.COLLECTABLE] = Load("collectable"),
        [Clip.COLOR_BOMB] = Load("colour_bomb"),
        [Clip.COMPLIMENT_TEXT] = Load("compliment"),
        [Clip.ERROR] = Sounds.Refused,
        [Clip.HONEY] = Load("lock"),
        [Clip.ICE] = Load("icing"),
        [Clip.VERTICAL_HORIZONTAL] = Load("ribbon"),
        [Clip.REACHED_GOAL] = Load("goal"),
        [Clip.SYRUP] = Load("jelly"),
        [Clip.BUTTON] = Sounds.Button,
        [Clip.WIN] = Sounds.MatchWon,
        [Clip.LOSE] = Sounds.MatchLost,
        [Clip.OPEN_POPUP] = Sounds.PanelOpen,
        [Clip.CLOSE_POPUP] = Sounds.PanelClose,
        [Clip.OUT_OF_MOVES] = Load("out_of_moves"),
    };

    readonly HashSet<Clip> playedThisFrame = [];
    int matchesInARow;

    public SoundClip? _currentAudioClip { get; set; }

    /// <summary>
    /// Silent while there is no instance.
    /// </summary>
    public static void Play(Clip clip) => Instance?.PlayOnce(clip);

    public void PlayToDelay() => _currentAudioClip?.Play(.5f);

    /// <summary>Each match of a cascade pops a note higher; this goes back to the first.</summary>
    public void EndCascade() => matchesInARow = 0;

    protected override void OnLateFrame() => playedThisFrame.Clear();

    static SoundClip Load(string name) => SoundClip.Load("games/match3/candy_match/sounds/candy_match.sound", name);

    void PlayOnce(Clip clip)
    {
        if (!playedThisFrame.Add(clip))
            return;

        // CANDY_MATCH has no entry in the table because its note changes: matches in three
        // successive frames pop 0, 1 and 2, while two in one frame use up a single note. A cue
        // without an entry, such as NONE, makes no sound.
        if (clip == Clip.CANDY_MATCH)
            Sounds.Pop(matchesInARow++).Play();
        else if (_audioClips.TryGetValue(clip, out var sound))
            sound.Play();
    }
}
