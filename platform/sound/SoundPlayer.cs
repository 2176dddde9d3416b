namespace Tavo.Platform;

/// <summary>Plays clips on overlapping voices. Until the window's host opens the device, all goes on as usual but unheard.</summary>
public static class SoundPlayer
{
    static readonly List<Voice> voices = [];
    static SoundDevice? device;

    static SoundPlayer() => Engine.Stopped += () =>
    {
        StopAll();
        Muted = false;
        Played = null;
    };

    /// <summary>Hears every voice that starts and is not muted. Its listeners are dropped when the engine stops.</summary>
    public static event Action<Voice>? Played;

    /// <summary>Voices run on while muted, so a loop is back as soon as the sound is.</summary>
    public static bool Muted { get; set; }

    internal static bool HasDevice => device != null;

    public static Voice Play(SoundClip clip, float volume = 1, float pitch = 1, bool loop = false, bool ignoresMute = false)
    {
        var voice = new Voice(clip, volume, pitch, loop) { IgnoresMute = ignoresMute };
        voices.Add(voice);
        device?.Start(voice, Muted);
        if (!Muted || ignoresMute)
            Log.Contain(Played, voice);
        return voice;
    }

    public static void StopAll()
    {
        foreach (var voice in voices)
            voice.Stop();
        voices.Clear();
    }

    /// <summary>On a machine without a sound card nothing happens, and nothing is printed.</summary>
    public static void OpenDevice()
    {
        device ??= SoundDevice.Open();
        if (device != null)
            SoundClip.RenderLoadedAhead();
    }

    public static void CloseDevice()
    {
        device?.Dispose();
        device = null;
    }

    internal static void Advance(float seconds)
    {
        foreach (var voice in voices)
            voice.Advance(seconds);
        voices.RemoveAll(static voice => !voice.IsPlaying);
        device?.Update(Muted);
    }

    internal static void SetPaused(bool paused) => device?.SetPaused(paused);
}
