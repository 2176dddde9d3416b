/*
 * Loads four named clips from one sound file when the manager is created, and plays the one that
 * belongs to a given kind of event.
 */
using Tavo.Kit;

namespace BoxLine;

enum BLSoundType { PlayerLineSpawn, EnemyLineSpawn, PlayerBoxFillUp, EnemyBoxFillUp }

sealed class BLAudioManager : Singleton<BLAudioManager>
{
    public SoundClip PlayerLineSpawn = Clip("player_line");
    public SoundClip EnemyLineSpawn = Clip("enemy_line");
    public SoundClip PlayerBoxFillUp = Clip("player_box");
    public SoundClip EnemyBoxFillUp = Clip("enemy_box");

    public static BLAudioManager? instance => Instance;

    public void Play(BLSoundType soundType)
    {
        // A value outside the four gives null, and the call below then stays silent instead of
        // throwing.
        var clip = soundType switch
        {
            BLSoundType.PlayerLineSpawn => PlayerLineSpawn,
            BLSoundType.EnemyLineSpawn => EnemyLineSpawn,
            BLSoundType.PlayerBoxFillUp => PlayerBoxFillUp,
            BLSoundType.EnemyBoxFillUp => EnemyBoxFillUp,
            _ => null,
        };
        clip?.Play();
    }

    /// <summary>
    /// The name has to match an entry in the sound file.
    /// </summary>
    static SoundClip Clip(string name) => SoundClip.Load("games/grid_games/dots_and_boxes/sounds/dots_and_boxes.sound", name);
}
