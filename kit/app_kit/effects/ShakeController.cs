/// <summary>Shakes the picture of the scene for a moment: it throbs round a centre and trembles, a new way in every frame.</summary>
public sealed class ShakeController : Singleton<ShakeController>
{
    const float GreatestAmount = 30;

    // The picture always swells by more than it slips, so that its edges never show.
    const float SwellPerAmount = .0007f;
    const float SlipPerAmount = .2f;

    /// <summary>What is left of the shake; it goes on while this is above 0.</summary>
    public float Friquency;

    /// <summary>How much of it each frame uses.</summary>
    public float DecrementAmount = .05f;

    /// <summary>The displacement of the next frame.</summary>
    public float Amount;

    Vector2 centre;

    public static ShakeController? instance => Instance;

    /// <param name="_pos">The centre, in world units.</param>
    /// <param name="_friction">1 shakes for 20 frames; 0 only moves the centre.</param>
    public void SetRippleEffect(Vector2 _pos, float _friction = 1)
    {
        if (_friction > 0)
            Friquency = _friction;
        centre = _pos * Screen.UnitsPerWorld;
    }

    protected override void OnFrame()
    {
        if (Instance != this)
            return;

        var swell = Matrix3x2.CreateScale(1 + MathF.Abs(Amount) * SwellPerAmount, centre);
        SceneRenderer.Jolt = swell * Matrix3x2.CreateTranslation(new Vector2(Amount * SlipPerAmount));

        Amount = Friquency > 0 ? Chance.Range(-GreatestAmount, GreatestAmount) : 0;
        if (Friquency > 0)
            Friquency -= DecrementAmount;
    }

    protected override void OnDisabled() => SceneRenderer.Jolt = Matrix3x2.Identity;
}
