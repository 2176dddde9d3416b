/*
 * Guides the player through the lesson by pointing a hand at a node and showing a line of words.
 * Point sets the target and the words, OnLateFrame keeps the hand on the target, and HideHand
 * drops both. The view starts inactive and no method here turns it on, so its owner must.
 */
using Tavo.Kit;

namespace Huntsman2D;

/// <summary>The lesson's pointing hand and its words, with nothing else on the screen but the way back.</summary>
sealed class LessonView : Node
{
    readonly PointingHand handTransform = new(96) { Active = false };
    readonly LessonPill pill = new("") { Place = Place.At(360, 1180), Active = false };

    public LessonView()
    {
        (FillsParent, Active) = (true, false);
        Header.SettingsButton.Active = false;
        Children = [Header, pill, handTransform];
        // Started once and endless; real time keeps the hand beating when game time is slowed.
        handTransform.ScaleTo(.9f, .25f).SetLoops(Tween.Forever, LoopType.BackAndForth).InRealTime();
    }

    public LevelHeader Header { get; } = new("How to hunt");

    public Node? Target { get; private set; }

    public void Point(Node target, string words)
    {
        (Target, pill.Text, handTransform.Active) = (target, words, true);
        pill.PopIn();
    }

    public void HideHand() => (Target, handTransform.Active, pill.Active) = (null, false, false);

    public void Praise() => Add(new Lettering("Well done!", Ramp.Green) { Place = Place.At(360, 300), DropsIn = true });

    protected override void OnLateFrame()
    {
        // Placed anew each frame, so the hand follows a target that moves; the offset (6, -10)
        // sets it slightly aside from the target's own point.
        if (Target != null)
            handTransform.DesignPosition = Target.DesignPosition + new Vector2(6, -10);
    }
}
