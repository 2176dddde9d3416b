namespace Rummy;

/// <summary>The place for spoken calls. The table has none: its calls sound through the common slots.</summary>
public sealed class RummyAudioManager : Component
{
    public void GinPlay() { }

    public void KnockPlay() { }
}
