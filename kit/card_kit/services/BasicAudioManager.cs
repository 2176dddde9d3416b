/// <summary>Plays sounds by name, one at a time on each of four channels. It outlives its scene.</summary>
public sealed class BasicAudioManager : Singleton<BasicAudioManager>
{
    public Sound[] allSounds = [];

    public static BasicAudioManager? instance => Instance;

    protected override bool KeepsFirst => true;

    /// <summary>Interrupts what the sound's channel plays, unless that is the same sound.</summary>
    public void Play(string name)
    {
        if (!GlobalSettings.instance.globalSettingsData.MusicOn)
            return;

        if (Array.Find(allSounds, sound => sound.name == name) is not { source: { } channel, audioClip: var clip })
        {
            Log.Info("The Sound with the name " + name + " was not found !");
            return;
        }

        if (channel.IsPlaying && channel.Clip == clip)
            return;
        channel.Clip = clip;
        channel.Play();
    }

    protected override void OnCreated()
    {
        Node.KeepAcrossScenes();
        var channels = Enum.GetValues<AudioType>().ToDictionary(type => type, _ => Node.AddComponent(new SoundSource()));
        foreach (var sound in allSounds)
        {
            sound.source = channels[sound.audioType];
            sound.source.Volume = sound.volume;
            sound.source.Loop = sound.loop;
        }
    }
}
