/*
 * Plays a tap or match clip through one of two sound sources, which are created with the object
 * and attached to its node on start; a call is silent while the music setting is off.
 */
namespace TileMaster;

enum AudioType { TAP, MATCHED }

sealed class SoundManager : Singleton<SoundManager>
{
    readonly SoundSource m_AudioSourceTap = Source("tap"), m_AudioSourceMatchedTile = Source("matched");

    protected override bool KeepsFirst => true;

    public void PlayMusic(AudioType audioType)
    {
        if (GlobalSettings.instance.globalSettingsData.MusicOn)
            (audioType == AudioType.MATCHED ? m_AudioSourceMatchedTile : m_AudioSourceTap).Play();
    }

    protected override void OnStarted()
    {
        Node.AddComponent(m_AudioSourceTap);
        Node.AddComponent(m_AudioSourceMatchedTile);
    }

    static SoundSource Source(string name) => new() { Clip = SoundClip.Load("games/puzzles/tile_master/sounds/tile_master.sound", name) };
}
