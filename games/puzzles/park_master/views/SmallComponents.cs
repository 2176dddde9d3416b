using Tavo.Kit;

namespace ParkMaster;

/// <summary>Bounces its node up from a tenth of its size each time it shows.</summary>
sealed class ScaleUp : Component
{
    public float m_Duration = .5f;
    public Ease m_Ease = Ease.OutBounce;

    Tween? growing;

    protected override void OnEnabled()
    {
        growing?.Complete();
        var whole = Node.Scale;
        Node.Scale = new(.1f);
        growing = Node.ScaleTo(whole, m_Duration).SetEase(m_Ease);
    }
}

sealed class ImageRandomizer : Component
{
    public IReadOnlyList<Sprite> images = [];

    protected override void OnStarted()
    {
        if (images.Count > 0 && Node is Picture picture)
            picture.Sprite = Chance.Pick(images);
    }
}

sealed class TextureRandomizer : Component
{
    public IReadOnlyList<Sprite> allTextures = [];

    /// <summary>Takes the texture that was drawn.</summary>
    public Action<Sprite>? material;

    protected override void OnStarted()
    {
        if (allTextures.Count > 0)
            material?.Invoke(Chance.Pick(allTextures));
    }
}

sealed class HappyEmoji(ReactionFace animator) : Component
{
    protected override void OnEnabled() => animator.Play(Chance.Range(0, 100) < 51 ? ReactionFace.Laugh : ReactionFace.Cool);
}

sealed class DestroyMe : Component
{
    public float killDuration = 10;

    protected override void OnStarted() => After(killDuration, Node.Destroy);
}

/// <summary>Laid over a scene, it has each frame finished by a painter's pass.</summary>
sealed class ParkMasterPostProcess : Drawing
{
    public ParkMasterPostProcess(Action<Painter, Rect> material) : base(material) => FillsParent = true;
}

/// <summary>Has a view rendered at another size for as long as it lives.</summary>
sealed class SetCustomRes(SolidView view) : Component
{
    public Vector2 Res = new(340, 620), backupRes;

    protected override void OnStarted()
    {
        backupRes = view.Size;
        Resize(Vector2.Truncate(Res));
    }

    protected override void OnDestroyed() => Resize(backupRes);

    void Resize(Vector2 size) => (view.FillsParent, view.Size, view.Scale) = (false, size, backupRes / size);
}
