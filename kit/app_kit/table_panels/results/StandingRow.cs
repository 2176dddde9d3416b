using System.Globalization;

namespace Tavo.Kit;

/// <summary>One player or team in the result of a match: place, face, name and score.</summary>
public sealed class StandingRow : PaperRow
{
    /// <summary>From one row to the next.</summary>
    public const float Step = 84;

    const float PieceSize = 36, PieceStep = 42, PieceInset = 84;

    static readonly Ramp[] metals = [Ramp.Gold, Ramp.Slate, Ramp.Wood];

    readonly Medal medal = new() { Place = Place.LeftEdge.Right(40).Up(1) };
    readonly Label plainPlace = new("", TextStyle.Caption(24)) { Place = Place.LeftEdge.Right(40) };
    readonly Portrait face = new(null, 58) { Place = Place.LeftEdge.Right(106).Up(1) };
    readonly Portrait partner = new(null, 58) { Place = Place.LeftEdge.Right(168).Up(1), Active = false };
    readonly Label name = new() { Align = TextAlign.Left };

    // Stands in for the score while it counts up, so that the score itself always reads true.
    readonly Label counter = new() { Align = TextAlign.Right, Active = false };

    public StandingRow(float width, float height = 74)
    {
        Size = new(width, height);
        name.Box = new(150, TextTop, width - 290, 44);
        Score.Box = counter.Box = new Rect(width - 140, TextTop, 112, 44);
        Children = [medal, plainPlace, face, partner, name, Score, counter];
    }

    public Label Score { get; } = new() { Align = TextAlign.Right };

    float TextTop => Size.Y / 2 - 23;

    /// <param name="place">From 1.</param>
    public void Show(int place, string playerName, Sprite? picture, bool gold)
    {
        Gold = gold;
        medal.Text = plainPlace.Text = place.ToString();
        medal.Active = place <= metals.Length;
        medal.Ramp = metals[Math.Min(place, metals.Length) - 1];
        plainPlace.Active = !medal.Active;
        face.Sprite = picture;
        name.Text = playerName;
        name.Style = gold ? TextStyle.OnGold(27) : TextStyle.OnCream(27);
        Score.Style = gold ? TextStyle.OnGold(30) : TextStyle.OnCream(30, FontWeight.ExtraBold);
    }

    /// <summary>Lays pieces beside a score of one digit, from there to the left.</summary>
    public void ShowPieces(IReadOnlyList<Sprite> pieces)
    {
        foreach (var (index, piece) in pieces.Index())
            Add(new Picture(piece) { Size = new(PieceSize), Place = Place.RightEdge.Left(PieceInset + index * PieceStep).Up(2) });
    }

    /// <summary>Makes it a team's row: a second face, and both in the team's colour.</summary>
    public void ShowPartner(Sprite? picture, Ramp team)
    {
        (partner.Active, partner.Sprite) = (true, picture);
        face.Ring = partner.Ring = team;
        name.Box = new(212, TextTop, Size.X - 352, 44);
    }

    /// <summary>After <see cref="Show"/>, in a tall row whose middle is needed: the name goes under place and face.</summary>
    public void StackName()
    {
        medal.Place = plainPlace.Place = Place.LeftEdge.Right(38).Up(18);
        face.Place = Place.LeftEdge.Right(100).Up(18);
        (name.Box, name.Align, name.Style) = (new(8, Size.Y / 2 + 18, 126, 32), TextAlign.Centre, name.Style with { Size = 23 });
    }

    /// <summary>Lets a score that is a number count up to itself.</summary>
    public void CountUp()
    {
        if (!float.TryParse(Score.Text, CultureInfo.InvariantCulture, out float points))
            return;

        counter.KillTweens();
        (counter.Style, counter.Active, Score.Opacity) = (Score.Style, true, 0);
        counter.CountUp(0, (long)points).OnComplete(() => (counter.Active, Score.Opacity) = (false, 1));
    }
}
