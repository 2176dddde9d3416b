namespace Tavo.Platform;

/// <summary>A picture that goes through a sequence of sprites in game time. Hidden, it stands still.</summary>
public class SpriteAnimation(IReadOnlyList<Sprite> frames, float framesPerSecond = 12)
    : Picture(frames.Count > 0 ? frames[0] : null)
{
    float elapsed;
    Action? atEnd;

    public IReadOnlyList<Sprite> Frames { get; private set; } = frames;

    public float FramesPerSecond { get; set; } = framesPerSecond;

    /// <summary>False plays once and rests on the last picture.</summary>
    public bool Loops { get; set; } = true;

    /// <summary>Starts anew whenever it appears.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public bool IsPlaying { get; private set; }

    /// <summary>From the first picture. A run that is interrupted makes no end call, and a loop never does.</summary>
    public void Play(Action? ended = null)
    {
        (elapsed, atEnd, IsPlaying) = (0, ended, true);
        Sprite = Frames.Count > 0 ? Frames[0] : null;
    }

    /// <summary>Changes to another sequence and plays it.</summary>
    public void Play(IReadOnlyList<Sprite> sequence, Action? ended = null)
    {
        Frames = sequence;
        Play(ended);
    }

    /// <summary>Rests on the present picture, without end call.</summary>
    public void Stop() => (IsPlaying, atEnd) = (false, null);

    protected override void OnEnabled()
    {
        if (PlaysWhenShown)
            Play(atEnd);
    }

    protected override void OnFrame()
    {
        if (!IsPlaying)
            return;

        elapsed += Clock.Delta * MathF.Max(0, FramesPerSecond);
        bool over = elapsed >= Frames.Count;
        if (Frames.Count > 0)
        {
            elapsed = Loops ? elapsed % Frames.Count : elapsed;
            Sprite = Frames[Math.Min((int)elapsed, Frames.Count - 1)];
        }

        if (over && !Loops)
        {
            var ended = atEnd;
            Stop();
            Log.Contain(ended);
        }
    }
}
