namespace PolygonMarge;

/// <summary>A numbered card. Its natural size is the one that it has under the pointer.</summary>
sealed class PMCard : Picture
{
    public const float OnBoard = .85f, OnFlower = 1.26f, Waiting = .7f;

    const float ScaleSeconds = 1;

    public PMCard(int number) : base(PMArt.Card(number), $"Card {number}")
    {
        Number = number;
        Size = NaturalSize;
    }

    public static Vector2 NaturalSize => PMArt.HexagonSize * 1.08f;

    public int Number { get; }

    protected override PointerCursor Cursor => PointerCursor.Hand;

    public bool Covers(Vector2 designPoint) => IsHitAt(DesignToLocal(designPoint));

    public void PickUp()
    {
        this.KillTweens();
        BringToFront();
        this.ScaleTo(1, ScaleSeconds).SetEase(Ease.OutExpo);
    }

    /// <summary>Moves above the others, in its parent's units, and takes the size that it has there.</summary>
    public void MoveTo(float duration, Vector2 position, float scale, Action? arrived = null)
    {
        this.KillTweens();
        BringToFront();
        this.ScaleTo(scale, ScaleSeconds).SetEase(Ease.OutExpo);
        this.MoveTo(position, duration).SetEase(Ease.Linear).OnComplete(arrived);
    }

    protected override bool IsHitAt(Vector2 point) => PMArt.HexagonHolds(Size.Y / 2, point);
}
