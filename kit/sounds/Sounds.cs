namespace Tavo.Kit;

/// <summary>The sounds that games share, balanced against each other at volume 1.</summary>
public static class Sounds
{
    public const int BidCount = 15;

    public static SoundClip Button { get; } = Load("controls", "button");
    public static SoundClip SwitchUp { get; } = Load("controls", "switch_up");
    public static SoundClip SwitchDown { get; } = Load("controls", "switch_down");
    public static SoundClip PanelOpen { get; } = Load("controls", "panel_open");
    public static SoundClip PanelClose { get; } = Load("controls", "panel_close");
    public static SoundClip Toast { get; } = Load("controls", "toast");
    public static SoundClip Refused { get; } = Load("controls", "refused");
    public static SoundClip ClockTick { get; } = Load("controls", "clock_tick");

    /// <summary>A run of nine flicks; one card alone is <see cref="DealOne"/>, one put on the table <see cref="CardPlay"/>.</summary>
    public static SoundClip Deal { get; } = Load("cards", "deal");
    public static SoundClip DealOne { get; } = Load("cards", "deal_one");
    public static SoundClip CardPlay { get; } = Load("cards", "card_play");
    public static SoundClip Sort { get; } = Load("cards", "sort");
    public static SoundClip Trick { get; } = Load("cards", "trick");
    public static SoundClip TrumpBreak { get; } = Load("cards", "trump_break");
    public static SoundClip YourTurn { get; } = Load("cards", "your_turn");
    public static SoundClip Win { get; } = Load("cards", "win");
    public static SoundClip Lose { get; } = Load("cards", "lose");

    public static SoundClip PieceDown { get; } = Load("boards", "piece_down");
    public static SoundClip BeadLifted { get; } = Load("boards", "bead_lifted");
    public static SoundClip Hop { get; } = Load("boards", "hop");
    public static SoundClip Homecoming { get; } = Load("boards", "homecoming");
    public static SoundClip Capture { get; } = Load("boards", "capture");
    public static SoundClip Dice { get; } = Load("boards", "dice");
    public static SoundClip Confetti { get; } = Load("boards", "confetti");
    public static SoundClip Coin { get; } = Load("boards", "coin");
    public static SoundClip Chip { get; } = Load("boards", "chip");
    public static SoundClip MatchWon { get; } = Load("boards", "match_won");
    public static SoundClip MatchLost { get; } = Load("boards", "match_lost");
    public static SoundClip MatchDrawn { get; } = Load("boards", "match_drawn");

    public static SoundClip Laugh { get; } = Load("emotions", "laugh");
    public static SoundClip Angry { get; } = Load("emotions", "angry");
    public static SoundClip Cry { get; } = Load("emotions", "cry");
    public static SoundClip Wink { get; } = Load("emotions", "wink");

    static readonly SoundClip[] pops = Climb(Load("boards", "pop"), [0, 2, 4, 7, 9, 12, 14, 16, 19, 21, 24]);
    static readonly SoundClip[] bids = Climb(Load("cards", "bid"), [0, 2, 4, 5, 7, 9, 10, 12, 14, 16, 17, 19, 21, 22, 24]);

    /// <summary>A bubble, one note higher for each step of a chain from 0. Long chains stay on the top note.</summary>
    public static SoundClip Pop(int step = 0) => pops[Math.Clamp(step, 0, pops.Length - 1)];

    /// <summary>A bell, one note higher for each call from 0 to 14.</summary>
    public static SoundClip Bid(int call) => bids[Math.Clamp(call, 0, BidCount - 1)];

    /// <summary>Plays a clip once, to its end even when the scene is left; nothing while the sound is off.</summary>
    public static void Play(this SoundClip clip, float volume = 1) => AudioManager.Instance?.PlayAudioClip(clip, volume);

    static SoundClip Load(string file, string name) => SoundClip.Load($"kit/sounds/{file}.sound", name);

    static SoundClip[] Climb(SoundClip clip, int[] semitones) => [.. semitones.Select(step => clip.Transposed(step))];
}
