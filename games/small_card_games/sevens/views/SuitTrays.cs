using Tavo.Kit;
using VELTO_KIT;

namespace Sevens;

/// <summary>The spots of one suit: for its seven, for the cards above it and for those below.</summary>
public readonly record struct TargetUITransform(SuitSpot m_Target, SuitSpot m_UpTarget, SuitSpot m_DownTarget, CardType m_CardType)
{
    public SuitSpot SpotOf(SevenCard card) => card.Side == 0 ? m_Target : card.Side > 0 ? m_UpTarget : m_DownTarget;
}

/// <summary>The middle of the table: clubs and diamonds above, hearts and spades below.</summary>
public sealed class SuitTrays : Node
{
    const float SpotStep = 119;

    readonly Node trays = new("Trays") { FillsParent = true };
    readonly Node spots = new("Spots") { FillsParent = true };

    public SuitTrays()
    {
        FillsParent = true;
        Children = [trays, spots];
        Targets = [.. Card.Suits.Select(AddTray)];
        CardBuilder.WarmFaces(SuitSpot.CardWidth);
    }

    /// <summary>By suit.</summary>
    public IReadOnlyList<TargetUITransform> Targets { get; }

    /// <summary>Lights the spots that would take these cards. A click on one of them chooses its card.</summary>
    public void Invite(IEnumerable<ICard> cards, Action<ICard> chosen)
    {
        foreach (var card in cards)
            Targets[(int)card.CardType].SpotOf((SevenCard)card).Invite(() => chosen(card));
    }

    public void EndInvitations()
    {
        foreach (var spot in spots.Children.Cast<SuitSpot>())
            spot.EndInvitation();
    }

    TargetUITransform AddTray(CardType suit)
    {
        var middle = Place.At(577 + (int)suit % 2 * 446, 302 + (int)suit / 2 * 196);
        trays.Add(new Picture(SevensArt.Tray) { Place = middle });
        return new TargetUITransform(Spot(0), Spot(1), Spot(-1), suit);

        SuitSpot Spot(int side) => spots.Add(new SuitSpot((Suit)suit, side) { Place = middle.Right(side * SpotStep) });
    }
}
