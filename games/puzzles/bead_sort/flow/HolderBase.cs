/*
 * Builds a dish on the board and keeps the set of beads of its own colour that lie in it. Stand
 * comes first, as it makes the node that SetBeadHolderProperties then colours and shapes. After
 * that the sensor volume drives everything: a body entering or leaving changes the set, and each
 * real change goes through OnCountChanged to the label and to whatever a subclass adds.
 */
namespace BeadSort;

/// <summary>An open dish with a colour, which knows the beads of that colour inside it and shows their share on a label.</summary>
abstract class HolderBase(BeadHolderType type) : Component
{
    public readonly BeadHolderType beadHolderType = type;

    /// <summary>The point over which the label stands.</summary>
    public readonly Node3 canvas = new("Canvas");

    public readonly PercenCanvasController percenCanvas = new();

    public BeadType beadType;
    public int maxBeadCount;

    protected readonly HashSet<Bead> ownBeads = [];

    readonly Node3 wall = new("Wall");

    HolderForms Form => HolderForms.Of(beadHolderType);

    /// <summary>Gives it a node on the board and its label a place in the view.</summary>
    public void Stand(Node3 board, BeadHolderData place, SolidView view)
    {
        var volume = new Body3(BodyKind.Fixed, Form.Hollow) { IsVolume = true };
        volume.Entered += body => OnBeadEntered(body.Node.Get<Bead>());
        volume.Exited += body => OnBeadLeft(body.Node.Get<Bead>());
        board.Add(new Node3(beadHolderType.ToString())
        {
            Position = place.position,
            Rotation = place.rotation,
            Children = [wall, canvas, new HolderVolume(this) { Tag = Tags.BeadHolder, Components = [volume] }],
            Components = [new Body3(BodyKind.Fixed, Form.Shell) { Friction = .3f }, this],
        });
        // Waits until the canvas hangs below the placed dish, since its pose is given in world
        // terms.
        SetCanvasTransform(place.canvasData.position, place.canvasData.rotation, place.canvasData.scale);
        view.Add(percenCanvas).AddComponent(new StandsOver(view.Camera, canvas));
        percenCanvas.PopIn();
    }

    public void SetBeadHolderProperties(BeadType type, int maxBeadC)
    {
        (beadType, maxBeadCount, percenCanvas.Type) = (type, maxBeadC, type);
        (Node3.Ramp, wall.Solids) = (Utility.GetColorFromBeadType(type), [Form.Wall]);
        // Null from WallColour means no earned colour, and the form's own ramp is used.
        wall.Ramp = BeadRules.WallColour(GameManager.instance.currentLevelNumbr) is { } earned
            ? Utility.GetColorFromBeadType(earned)
            : Form.WallRamp(type);
        Node3.Solids = [Form.Rim, Form.Floor(type, Node3.Rotation.Heading())];
        UpdateFillPercentage();
    }

    public void SetCanvasTransform(Vector3 pos, Quaternion rot, Vector3 scale) =>
        (canvas.WorldPosition, canvas.WorldRotation, canvas.Scale) = (pos, rot, scale);

    public bool Surrounds(Vector3 point) => Form.Surrounds(Node3.ToLocal(point).OnGround());

    public abstract void UpdateFillPercentage();

    /// <summary>
    /// Harmless for null, for a bead of another colour and for one already removed, so a bead
    /// reported twice lowers the count once.
    /// </summary>
    public void OnBeadLeft(Bead? bead)
    {
        if (bead != null && ownBeads.Remove(bead))
            OnCountChanged(-1);
    }

    protected virtual void OnCountChanged(int change) => UpdateFillPercentage();

    /// <summary>
    /// The label hangs in the view and not below the dish, so it has to be destroyed separately.
    /// </summary>
    protected override void OnDisabled() => percenCanvas.Destroy();

    void OnBeadEntered(Bead? bead)
    {
        // A body without a bead gives null, which equals no colour; the set keeps a second entry
        // of the same bead from counting.
        if (bead?.type == beadType && ownBeads.Add(bead))
            OnCountChanged(1);
    }
}

sealed class HolderVolume(HolderBase holder) : Node3
{
    public HolderBase Holder => holder;
}
