using NineCardGame;

namespace VELTO_KIT;

/// <summary>
/// The person's cards on the rack, each in the slot that its <see cref="NineCard.IndexPerHand"/> names, with the name of
/// each set below. A drag and an undo change the slots; who else changes them calls <see cref="RepositionFixedCards"/>.
/// </summary>
public sealed partial class ArrangingHand : Node
{
    /// <summary>From the units of the slots to those of the screen.</summary>
    public const float HolderScale = 1.25f;

    const float CardWidth = 150, MoveSeconds = .4f, RailSeconds = .2f;

    /// <summary>The ends of a fan hang low, and must clear the buttons.</summary>
    const float FanRise = 16;

    /// <summary>The slots of the split view for a number of cards.</summary>
    public required Func<int, CardSlotUI> SplitSlots;

    public required Func<IReadOnlyList<NineCard>, string> NameOfSet;

    public CardViewOptions SelectedCardView = CardViewOptions.SPLIT;

    readonly Rack rack = new(new RackSteps(CardWidth));
    readonly Dictionary<NineCard, LooseCard> faces = [];
    CardSlotUI slots = new([]);
    List<NineCard>? lastSavedCardArrangement;

    public ArrangingHand()
    {
        FillsParent = true;
        Add(rack);
    }

    /// <summary>From the end of the deal until <see cref="Lock"/>.</summary>
    public bool IsArranging { get; private set; }

    /// <summary>From <see cref="Lock"/> until the next deal.</summary>
    public bool IsLocked { get; private set; }

    public bool CanUndo => lastSavedCardArrangement != null;

    /// <summary>From the left.</summary>
    public List<NineCard> Cards => [.. faces.Keys.OrderBy(card => card.IndexPerHand)];

    public LooseCard FaceOf(NineCard card) => faces[card];

    /// <summary>A hand that is not being arranged takes the view when it is next laid out.</summary>
    public void ChangeView(CardViewOptions view)
    {
        SelectedCardView = view;
        if (IsArranging)
            RepositionToCenter();
    }

    /// <summary>Lays out the cards that are left, in the chosen view.</summary>
    public void RepositionToCenter()
    {
        FitRack(MoveSeconds);
        RepositionFixedCards();
    }

    /// <summary>Moves every card but a dragged one to its slot.</summary>
    public void RepositionFixedCards() => MoveToSlots(MoveSeconds);

    /// <summary>Ends the arranging, also in the middle of a drag.</summary>
    public void Lock()
    {
        DragEndCard();
        (IsArranging, IsLocked) = (false, true);
        RemoveSavedCardArrangement();
    }

    /// <summary>Gives up the faces of a set that is played. The others keep their places until they are laid out again.</summary>
    public List<LooseCard> Release(List<NineCard> set)
    {
        var released = set.ConvertAll(FaceOf);
        set.ForEach(card => faces.Remove(card));
        return released;
    }

    /// <summary>An arrangement that is already kept stays: undo goes back to before the first sort.</summary>
    public void SaveCardArrangement() => lastSavedCardArrangement ??= Cards;

    public void RedoCardArrangement()
    {
        ArrangingUtil.RefreshIndexPerHand(lastSavedCardArrangement ?? []);
        RemoveSavedCardArrangement();
    }

    public void RemoveSavedCardArrangement() => lastSavedCardArrangement = null;

    protected override void OnCreated() => rack.ShowRail(false, 0);

    CardSlotUI GetPlayerCardSlotsBySettings() => SelectedCardView switch
    {
        CardViewOptions.SPLIT => SplitSlots(faces.Count),
        CardViewOptions.ROUND => CardSlots.GetCardSlots_Round(0, faces.Count),
        _ => CardSlots.GetCardSlots_Normal(0, faces.Count),
    };

    void FitRack(float seconds)
    {
        var isFan = SelectedCardView == CardViewOptions.ROUND;
        var (offsets, rise) = (GetPlayerCardSlotsBySettings(), new Vector2(0, isFan ? FanRise : 0));
        slots = offsets with { Positions = [.. offsets.Positions.Select(slot => slot * HolderScale + rise)] };

        rack.ShowRail(!isFan && faces.Count > 0, RailSeconds);
        if (slots.Positions.Select(slot => slot.X).ToList() is [var left, .., var right] row)
            rack.Fit(new RackLayout(row, ArrangingUtil.SetsOf(Cards).Select(set => set.Count), CardWidth), seconds, (left + right) / 2);
    }

    void MoveToSlots(float seconds)
    {
        foreach (var (slot, card) in Cards.Index().Where(entry => entry.Item != dragged))
            AdjustToPosition(faces[card], slot, seconds);
        ShowComboHint();
    }

    void AdjustToPosition(LooseCard face, int slot, float seconds)
    {
        face.SetParent(rack.Cards);
        face.Slide(slots.Positions[slot], seconds);
        face.Tilt(slots.Rotations[slot], seconds);
        face.GrowTo(CardWidth, seconds);
    }

    void ShowComboHint()
    {
        if (IsArranging && SelectedCardView == CardViewOptions.SPLIT)
            rack.ShowPlates([.. ArrangingUtil.SetsOf(Cards).Select(set => GroupTag.Named(NameOfSet(set)))]);
        else
            HideComboHints();
    }

    void HideComboHints() => rack.HidePlates();
}
