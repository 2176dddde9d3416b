using Tavo.Kit;

namespace VavavuZido;

/// <summary>A decision between trick and hand. It has no veil and no way out but an answer, of which each opening takes one.</summary>
public abstract class QuestionPanel<TAnswer> : TablePanel
{
    Action<TAnswer>? answered;

    protected QuestionPanel(string title, Vector2 size, float middleY)
        : base(new Stall(title, Ramp.Green) { Size = size, Place = Place.At(800, middleY) }) => Modal = false;

    protected void Ask(Action<TAnswer> onAnswer)
    {
        answered = onAnswer;
        Sounds.YourTurn.Play();
        Present();
    }

    protected void Answer(TAnswer answer)
    {
        var asked = answered;
        Withdraw();
        asked?.Invoke(answer);
    }

    protected virtual void Withdraw()
    {
        answered = null;
        Close();
    }
}
