/// <summary>A small cream box with a message, for a table to place. It unfolds to be shown and folds up again.</summary>
public sealed class BasicMessageBox : Node
{
    const float FoldedWidth = .2f, UnfoldSeconds = .2f, TextSeconds = .25f, Radius = 22;

    readonly Label Message;
    Tween? MySequence;

    public BasicMessageBox(string message = "")
    {
        Size = new(520, 84);
        Active = false;
        Message = Add(new Label(message, TextStyle.OnCream(26)) { Wrap = true });
    }

    /// <summary>An empty text leaves the old one.</summary>
    public void SetMessage(string? _txt)
    {
        if (!string.IsNullOrEmpty(_txt))
            Message.Text = _txt;
    }

    public void ShowMessage()
    {
        KillThyTween();
        Scale = new(FoldedWidth, 0);
        Message.Size = Size - new Vector2(40, 16);
        Message.Opacity = 0;
        Active = true;
        MySequence = this.Sequence()
            .Append(this.ScaleYTo(1, UnfoldSeconds))
            .Append(this.ScaleXTo(1, UnfoldSeconds))
            .Append(Message.FadeTo(1, TextSeconds))
            .Keep()
            .OnRewind(EndHiding);
    }

    /// <summary>A box that is still unfolding does so to the end first.</summary>
    public void HideMessage()
    {
        if (MySequence is { IsComplete: true })
            MySequence.PlayBackwards();
        else
            MySequence?.OnComplete(HideMessage);
    }

    public void KillThyTween()
    {
        MySequence?.Kill();
        MySequence = null;
    }

    protected override void Draw(Painter painter) => painter.Kept(
        Area, Radius, Surfaces.PaperBleed, static (painter, box, radius) => painter.Paper(box, radius, lip: 6, innerLine: false));

    void EndHiding()
    {
        Log.Info("Completed");
        Active = false;
        KillThyTween();
    }
}
