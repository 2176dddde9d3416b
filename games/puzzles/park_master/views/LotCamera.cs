namespace ParkMaster;

sealed class LotCamera : Camera3
{
    const float Pitch = 56, Distance = 46;

    public LotCamera()
    {
        // Leaves the foot of the screen to the undo button and a banner.
        (Shift, Focus) = (new(0, 22), Distance);
        Take(Usual);
    }

    public static CameraData Usual
    {
        get
        {
            var turn = Maths3.Euler(Pitch, 0, 0);
            var pose = new TransformData(-Vector3.UnitZ.Turned(turn) * Distance, Vector3.One, turn);
            return new(pose, orthographic: false, fieldOfView: 21.6f, farClipPlane: 140, nearClipPlane: 10);
        }
    }

    public void Take(CameraData data)
    {
        data.startTransform.ApplyTo(this);
        (IsOrthographic, FieldOfView, Far, Near) = (data.orthographic, data.fieldOfView, data.farClipPlane, data.nearClipPlane);
    }
}

/// <summary>The sun of its view. A light of any other kind than directional shines from where it stands towards the lot's middle.</summary>
sealed class LotLight : Node3
{
    public LightType type;
    public float shadowStrength, intensity;
    public Colour color;

    public static DirectinalLightData Usual =>
        new(new(default, Vector3.One, Maths3.Facing(new(.44f, -.86f, -.2f))), LightType.Directional, .36f, 1, Colour.White);

    public void Take(DirectinalLightData data)
    {
        data.startTransform.ApplyTo(this);
        (type, shadowStrength, intensity, color) = (data.type, data.shadowStrength, data.lightIntensity, data.lightColor);
        if (FindAbove<SolidView>() is not { } view)
            return;
        view.Sun = type == LightType.Directional || WorldPosition == view.Middle ? -Ahead : WorldPosition - view.Middle;
        view.Lighting = view.Lighting with { SunColour = color, SunStrength = intensity, ShadowStrength = shadowStrength };
    }
}
