/*
 * Plays voices through SDL, one audio stream per channel. Open comes first and yields the device;
 * Start then claims a free channel and queues a clip's samples, and repeated calls to Update top
 * up loops, fade out stopped voices and free channels whose stream has run dry. A channel is free
 * while its Voice is null, and its stream stays bound for reuse until Dispose.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tavo.Platform;

/// <summary>The sound card. Each voice has a stream of its own, and SDL mixes them.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int MostChannels = 32;
    /// <summary>
    /// Half a second of mono floats at pitch 1. A higher pitch drains it sooner, in about 62 ms at
    /// pitch 8, and Update has to come round within that time.
    /// </summary>
    const int BytesAheadInLoops = Synth.Rate * sizeof(float) / 2;

    // A wave that is cut clicks: loops fade in, and stopped voices fade out.
    const int FadeSamples = Synth.Rate / 50;

    readonly List<Channel> channels = [];
    readonly SDL_AudioDeviceID device;

    SoundDevice(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Null when there is no sound card.</summary>
    public static SoundDevice? Open()
    {
        // The error handler and the buffer hint must be in place before SDL starts audio and opens
        // the device.
        SilenceAlsa();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;

        var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (device != 0)
            return new SoundDevice(device);

        // Balances the successful init above, since there is no SoundDevice whose Dispose would do
        // it.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return null;
    }

    public void Start(Voice voice, bool muted)
    {
        if (IsEcho(voice) || FreeChannel() is not { } channel)
            return;

        channel.Voice = voice;
        channel.Samples = voice.Clip.NextVariant();
        channel.StartFrame = Clock.FrameCount;
        channel.IsEnding = false;
        Tune(channel, voice, muted);
        if (voice.Loops)
        {
            // The clip's last 20 ms fade in first, so they run straight into its first sample.
            FeedFade(channel, start: -FadeSamples, from: 0, to: 1);
            KeepLoopAhead(channel);
        }
        else
        {
            Feed(channel, channel.Samples.Span);
            // Tells SDL that no more input follows, so that it also hands out the tail held back
            // for resampling.
            SDL_FlushAudioStream(channel.Stream);
        }
    }

    public void Update(bool muted)
    {
        foreach (var channel in channels)
        {
            if (channel.Voice is not { } voice)
                continue;

            // A stopped loop gets no more samples, so its stream drains after the fade and the
            // channel is freed below.
            if (voice.WasStopped && !channel.IsEnding)
                FadeOut(channel);
            else if (voice.Loops && !voice.WasStopped)
                KeepLoopAhead(channel);

            if (SDL_GetAudioStreamAvailable(channel.Stream) > 0)
            {
                Tune(channel, voice, muted);
            }
            else
            {
                SDL_ClearAudioStream(channel.Stream);
                channel.Voice = null;
            }
        }
    }

    public void SetPaused(bool paused) => _ = paused ? SDL_PauseAudioDevice(device) : SDL_ResumeAudioDevice(device);

    public void Dispose()
    {
        foreach (var channel in channels)
            SDL_DestroyAudioStream(channel.Stream);
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    static void Tune(Channel channel, Voice voice, bool muted)
    {
        SDL_SetAudioStreamGain(channel.Stream, muted && !voice.IgnoresMute ? 0 : voice.Volume);
        SDL_SetAudioStreamFrequencyRatio(channel.Stream, voice.Pitch);
    }

    static void KeepLoopAhead(Channel channel)
    {
        // Short clips are queued several times over. A refused put ends the loop, which would
        // otherwise spin forever.
        var accepted = true;
        while (accepted && SDL_GetAudioStreamQueued(channel.Stream) < BytesAheadInLoops)
            accepted = Feed(channel, channel.Samples.Span);
    }

    static void FadeOut(Channel channel)
    {
        channel.IsEnding = true;
        // The lock keeps the audio thread from taking samples between the count and the refill.
        SDL_LockAudioStream(channel.Stream);
        var unheard = SDL_GetAudioStreamQueued(channel.Stream) / sizeof(float);
        // With 20 ms or less left, the rest plays out as it stands.
        if (unheard > FadeSamples)
        {
            SDL_ClearAudioStream(channel.Stream);
            FeedFade(channel, start: -unheard, from: 1, to: 0);
        }
        SDL_FlushAudioStream(channel.Stream);
        SDL_UnlockAudioStream(channel.Stream);
    }

    /// <summary>A negative start counts back from the clip's end.</summary>
    static void FeedFade(Channel channel, int start, float from, float to)
    {
        var samples = channel.Samples.Span;
        // Each feed ends on the clip's last sample, so counting back the unheard ones finds the
        // next one due. With 1000 samples and a start of -2300, the remainder is -300 and first is
        // 700.
        var first = start % samples.Length + samples.Length;
        Span<float> fade = stackalloc float[FadeSamples];
        for (var i = 0; i < FadeSamples; i++)
            fade[i] = samples[(first + i) % samples.Length] * float.Lerp(from, to, (float)i / FadeSamples);
        Feed(channel, fade);
    }

    static bool Feed(Channel channel, ReadOnlySpan<float> samples)
    {
        // SDL copies the samples during the call, so pinning them this long is enough, even for a
        // stack buffer.
        fixed (float* first = samples)
            return SDL_PutAudioStreamData(channel.Stream, (nint)first, samples.Length * sizeof(float));
    }

    // Thirteen cards that land in one frame would add up to one deafening card.
    bool IsEcho(Voice voice) => !voice.Loops && channels.Exists(channel =>
        channel.StartFrame == Clock.FrameCount
        && channel.Voice is { WasStopped: false } other && other.Clip == voice.Clip && other.Pitch == voice.Pitch);

    /// <summary>
    /// Reuses an idle channel before creating one. Null once all 32 are busy, and Start then leaves
    /// the voice unheard.
    /// </summary>
    Channel? FreeChannel()
    {
        var channel = channels.Find(static channel => channel.Voice == null);
        if (channel != null || channels.Count == MostChannels)
            return channel;

        var mono = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 1, freq = Synth.Rate };
        channel = new Channel { Stream = SDL_CreateAudioStream(&mono, null) };
        SDL_BindAudioStream(device, channel.Stream);
        channels.Add(channel);
        return channel;
    }

    // Without a card, ALSA would write eight lines to the console.
    static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var alsa))
            return;

        delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void> handler = &IgnoreAlsaError;
        if (NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<void*, int>)setHandler)(handler);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void IgnoreAlsaError(byte* file, int line, byte* function, int error, byte* format)
    {
    }

    sealed class Channel
    {
        public SDL_AudioStream* Stream;
        public Voice? Voice;
        public ReadOnlyMemory<float> Samples;
        public long StartFrame;
        public bool IsEnding;
    }
}
