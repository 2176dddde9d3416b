using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>A seat at a table for chips. Its face grows and shrinks above the plate, and can wear a word such as "Call".</summary>
public class ChipSeat : AvatarUI
{
    /// <summary>The picture with all that lies round it. It stands on the plate.</summary>
    public readonly Node Face = new("Face");

    public readonly Pill Word = new() { Size = new(80, 38), Active = false };

    /// <inheritdoc/>
    public ChipSeat(float radius = 56, AvatarLoader? loader = null) : base(radius, loader)
    {
        ScoreIcon = Signs.Coin;
        Add(Face).Position = new(0, -radius);
        Face.Add(AvatarImage).Position = Face.Add(Loader).Position = new(0, radius);

        // Behind the plate, so that no glow lies over the name.
        Face.SendToBack();
        Add(Word).Position = new(0, 12 - radius);
    }

    /// <summary>The seat has left the hand.</summary>
    public bool IsOut => AvatarImage.Veiled;

    public void ShowWord(string word, Ramp ramp)
    {
        (Word.Text, Word.Ramp) = (word, ramp);
        Word.KillTweens();
        Word.PopIn();
    }

    /// <summary>Veils the face under a slate word.</summary>
    public void ShowOut(string word)
    {
        AvatarImage.Veiled = true;
        ShowWord(word, Ramp.Slate);
    }

    /// <summary>Takes word and veil away.</summary>
    public void ClearWord() => AvatarImage.Veiled = Word.Active = false;

    /// <summary>Replaces the last order of its kind.</summary>
    public void ScaleFace(float scale, float seconds)
    {
        Face.KillTweens();
        Face.ScaleTo(scale, seconds);
    }
}
