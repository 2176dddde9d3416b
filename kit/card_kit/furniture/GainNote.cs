namespace VELTO_KIT;

/// <summary>"+90" on whoever has won it: it pops up, rises a little and goes by itself.</summary>
public static class GainNote
{
    const float Rise = 16, RiseSeconds = .9f, LeaveSeconds = .2f;

    /// <param name="layer">Lies over <paramref name="receiver"/>.</param>
    /// <param name="lift">How far above the receiver's middle it starts; a face is spared by starting below.</param>
    public static void Show(Node layer, Node receiver, int amount, float lift)
    {
        var note = layer.Add(new Pill($"+{amount}", Ramp.Green) { Size = new(108, 54) });
        note.DesignPosition = receiver.DesignPosition + new Vector2(0, lift);
        note.PopIn();
        note.MoveTo(note.Position + new Vector2(0, Rise), RiseSeconds);
        note.FadeTo(0, LeaveSeconds).SetDelay(RiseSeconds).OnComplete(note.Destroy);
    }
}
