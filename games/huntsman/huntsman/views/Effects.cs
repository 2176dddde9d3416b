/*
 * Plays one-off effects as child nodes that animate and then destroy themselves, so a caller fires
 * one and keeps nothing. The public methods combine Swell for a picture that grows and fades, Wave
 * for a ring, and Petals.Burst for scattered petals. No state is shared between effects, so
 * several can overlap.
 */
namespace Huntsman2D;

/// <summary>The short-lived pictures of blows, shots and frost. Each clears up after itself.</summary>
sealed class Effects : Node
{
    const float PetalScale = 1 / Art.Unit;

    public void Slash(Vector2 place, Ramp ramp)
    {
        Swell(Art.InWorld(Art.Puff, place, .8f), seconds: .4f);
        Swell(Art.InWorld(Art.Slash, place, 1.2f), seconds: .25f).Rotation = Chance.Range(-50f, 50f);
        Petals.Burst(this, place, 10, ramp, PetalScale);
    }

    public void Shot(Vector2 from, Vector2 to)
    {
        var streak = Add(new LineNode { Points = [from, to], Brush = Colour.Hex(0xFFF3B8), Width = .055f });
        streak.FadeTo(0, .2f).SetEase(Ease.InQuad).OnComplete(streak.Destroy);
        Swell(Art.InWorld(Art.Burst, from, 1.2f), seconds: .22f);
        Petals.Burst(this, to, 4, Ramp.Red, PetalScale * .7f);
    }

    public void Spark(Vector2 place) => Swell(Art.InWorld(Art.Burst, place, .7f), seconds: .2f);

    public void KnockOut(Vector2 place)
    {
        Swell(Art.InWorld(Art.KnockedOut, place), seconds: .5f, rest: .5f);
        Petals.Burst(this, place, 12, Ramp.White, PetalScale);
    }

    public void Celebrate(Vector2 place)
    {
        Wave(place, Ramp.Gold.Light, radius: 2.4f);
        Petals.Burst(this, place, 16, scale: PetalScale * 1.9f);
        Petals.Burst(this, place, 12, Ramp.Pink, PetalScale * 1.3f);
    }

    public void Frost(Vector2 place, float radius)
    {
        Wave(place, Ramp.Pane.Light, radius);
        Petals.Burst(this, place, 14, Ramp.Pane, PetalScale * 1.4f);
    }

    /// <summary>A ring that runs outwards.</summary>
    public void Wave(Vector2 place, Colour colour, float radius)
    {
        // The drawing and the animation share this captured variable, so the ring widens and fades
        // together. With radius 2.4, a share of .5 gives a ring of 1.2 at half opacity.
        float share = 0;
        var ring = Add(new Drawing(painter => painter.Ring(default, radius * share, colour.WithAlpha(1 - share), .14f)));
        ring.Position = place;
        ring.Animate(.7f, eased => share = eased).OnComplete(ring.Destroy);
    }

    /// <summary>
    /// Growth takes the first 60% of seconds; the fade takes half of seconds and is put off by
    /// rest. KnockOut (.5, rest .5) reaches full size at .3 s, fades from .75 s and is destroyed at
    /// 1 s.
    /// </summary>
    Picture Swell(Picture picture, float seconds, float rest = 0)
    {
        Add(picture).Scale = new(.5f);
        picture.ScaleTo(1, seconds * .6f).SetEase(Ease.OutBack);
        picture.FadeTo(0, seconds / 2).SetDelay(seconds / 2 + rest).OnComplete(picture.Destroy);
        return picture;
    }
}
