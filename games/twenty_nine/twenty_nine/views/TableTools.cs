/*
 * Holds the buttons beside the hand and the glow that draws the eye to the trump button. It starts
 * hidden, without the skip button, and with trump and undo not taking presses; its owner switches
 * them through the public fields and calls Light for the glow.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>Beside the hand: the call for the trump, and below it undo, last trick and skip.</summary>
public sealed class TableTools : Node
{
    const float Left = 1182, GlowSeconds = .6f;

    public readonly Button TrumpButton = new("Call trump", Ramp.Gold) { Box = new(Left, 628, 216, 72), Interactable = false };
    public readonly Button UndoButton = Tool("Undo", Signs.Undo, Ramp.Blue, column: 0);
    public readonly Button LastHandButton = Tool("Last trick", Signs.Cards, Ramp.Blue, column: 1);
    public readonly Button SkipButton = Tool("Skip", Signs.Skip, Ramp.Purple, column: 2);

    readonly Glow TrumpGlow = new(160, Colour.Hex(0xFFE36A, .7f))
    {
        Place = Place.At(Left + 108, 664),
        Scale = new(1, .5f),
        Active = false,
    };

    public TableTools()
    {
        FillsParent = true;
        Active = SkipButton.Active = UndoButton.Interactable = false;
        Children = [TrumpGlow, TrumpButton, UndoButton, LastHandButton, SkipButton];
    }

    public void Light(bool isLit)
    {
        // The tween below loops for ever, so it has to be killed here or it would go on writing
        // the opacity.
        TrumpGlow.KillTweens();
        (TrumpGlow.Active, TrumpGlow.Opacity) = (isLit, 1);
        if (!isLit)
            return;
        TrumpButton.Pop();
        // A loop takes 1.2 seconds: opacity goes from 1 to .5 at the half and back to 1, so it
        // repeats without a jump.
        TrumpGlow.Animate(2 * GlowSeconds, share => TrumpGlow.Opacity = 1 - .5f * float.SinPi(share)).SetLoops(Tween.Forever);
    }

    static Button Tool(string name, Sprite sign, Ramp ramp, int column) =>
        new(sign, ramp, 64) { Name = name, Box = new(Left + 76 * column, 716, 64, 64) };
}
