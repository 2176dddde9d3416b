namespace TavoLobbyV2;

/// <summary>Makes a tile follow the scrolling: it shrinks at the view's edge, or leans as its row is dragged.</summary>
public sealed class ButtonEffect(ButtonEffect.ButtonEffectType m_EffectType) : Component
{
    public enum ButtonEffectType { NONE, ROTATION, SCALE }

    const float EdgeScale = .85f, LeanDegrees = 20, Seconds = .3f;

    bool _scaleIn;
    float leaningTo;
    Tween? motion;

    public void ScaleUpdate()
    {
        int size = GetScaleSize();
        if (size < 0 || _scaleIn == (size == 1))
            return;
        _scaleIn = size == 1;
        Replace(Node.ScaleTo(_scaleIn ? 1 : EdgeScale, Seconds));
    }

    /// <summary>1 well inside the lobby's view, 0 when the tile pokes out, -1 just at the edge.</summary>
    public int GetScaleSize()
    {
        // At its full size, or a tile that fits only when shrunk would never come to rest.
        var tile = Rect.Around(Node.ScreenBounds.Centre, Node.Size);
        var view = LobbyController.Instance?.GetScrollWorldCorners() ?? default;
        var margins = Vector2.Min(tile.Min - view.Min, view.Max - tile.Max);
        return MathF.Round(MathF.Min(margins.X, margins.Y)) switch
        {
            > 1 => 1,
            < 0 => 0,
            _ => -1,
        };
    }

    public void RotationUpdate(float pointerX)
    {
        if (m_EffectType == ButtonEffectType.ROTATION)
            RotationY(-MathF.Sign(pointerX) * LeanDegrees);
    }

    public void RotationY(float rotY)
    {
        if (rotY == leaningTo)
            return;
        leaningTo = rotY;
        Replace(Node.FlipTo(rotY, Seconds));
    }

    protected override void OnStarted()
    {
        if (m_EffectType == ButtonEffectType.SCALE)
            Replace(Node.ScaleTo(EdgeScale, .1f));
    }

    protected override void OnFrame()
    {
        if (m_EffectType == ButtonEffectType.SCALE)
            ScaleUpdate();
    }

    void Replace(Tween next)
    {
        motion?.Kill();
        motion = next;
    }
}
