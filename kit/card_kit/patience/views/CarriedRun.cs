/*
 * Keeps the faces being dragged, and on each frame tilts them and strings them out behind the
 * first. The lead's position is only read here; Take starts a hold, and Release forgets the faces
 * without moving or straightening them.
 */
namespace VELTO_KIT.Patience;

/// <summary>The cards in the player's hand. The first is under the pointer; the others trail it, leaning into the way.</summary>
public sealed class CarriedRun : Component
{
    const float Lift = 1.04f, LiftSeconds = .1f, CatchUpPerFrame = .62f, DegreesPerUnit = .3f, MostDegrees = 7;

    readonly List<PatienceFace> faces = [];
    float step;
    float leadTrail;

    public bool IsHolding => faces.Count > 0;

    public IReadOnlyList<PatienceFace> Faces => faces;

    public PatienceFace? Lead => IsHolding ? faces[0] : null;

    public void Take(IEnumerable<PatienceFace> run)
    {
        faces.AddRange(run);
        step = faces.Count > 1 ? (faces[0].Goal.Position.Y - faces[1].Goal.Position.Y) * Lift : 0;
        leadTrail = faces[0].Position.X;
        foreach (var face in faces)
        {
            face.Lift();
            face.Grow(face.Goal.Scale * Lift, LiftSeconds);
        }
    }

    public void Release() => faces.Clear();

    protected override void OnFrame()
    {
        if (Lead is not { } lead)
            return;

        // The trail closes 31% of the gap per frame: at a steady 10 units a frame it lags about
        // 22, a lean of 6.7 degrees.
        leadTrail = float.Lerp(leadTrail, lead.Position.X, CatchUpPerFrame / 2);
        var lean = Math.Clamp((leadTrail - lead.Position.X) * DegreesPerUnit, -MostDegrees, MostDegrees);
        foreach (var face in faces)
            face.Rotation = lean;
        for (var index = 1; index < faces.Count; index++)
        {
            // The card above has already moved this frame, so sideways lag adds up along the run
            // while the spacing in height stays rigid.
            var above = faces[index - 1].Position;
            faces[index].Position = new(float.Lerp(faces[index].Position.X, above.X, CatchUpPerFrame), above.Y - step);
        }
    }
}
