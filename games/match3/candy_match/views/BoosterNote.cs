/*
 * Shows the picture, name and instruction of the booster handed to Show, and shrinks and fades the
 * note away when Show gets null. It starts inactive at zero scale, so the first Show grows it from
 * nothing.
 */
namespace CandyMatch;

/// <summary>The armed booster, and what to do with it.</summary>
sealed class BoosterNote : Node
{
    readonly Picture icon = new() { Size = new(78), Place = Place.LeftEdge.Right(46) };
    readonly Label title = new("", TextStyle.OnCream(28, FontWeight.ExtraBold)) { Pivot = new(0, .5f), Place = Place.At(100, 36) };
    readonly Label m_BoosterText = new("", TextStyle.Caption(23)) { Pivot = new(0, .5f), Place = Place.At(100, 73) };

    public BoosterNote()
    {
        (Active, Opacity, Scale) = (false, 0, Vector2.Zero);
        Children = [icon, title, m_BoosterText];
    }

    public void Show(BoosterButton? armed)
    {
        // Stops a closing fade, whose OnComplete would otherwise switch off a note that has just
        // been shown again.
        this.KillTweens();
        if (armed == null)
        {
            this.ScaleTo(0, .15f);
            this.FadeTo(0, .15f).OnComplete(() => Active = false);
            return;
        }

        (icon.Sprite, title.Text, m_BoosterText.Text) = (CandyArt.GetSprite(armed.ButtonType), armed.Button.Name, armed.BooserMessage);
        Active = true;
        this.ScaleTo(1, .2f);
        this.FadeTo(1, .2f);
    }
}
