namespace Tavo.Platform;

// Everything goes in by the same door as a person's input. Points are design units, like Node.DesignPosition.
public sealed partial class Driver
{
    /// <summary>Taps what has this name or shows this text. Fails when nothing of the kind can be reached.</summary>
    public void Tap(string nameOrText) => TapInTime(() => PointOn(nameOrText) ?? throw NotFound(nameOrText));

    public void Tap(Node node) => TapInTime(() => PointOn(node) ?? throw NotFound(node.ToString()));

    /// <summary>Right now, as a hand does, even if the tap passes for the second half of a double click.</summary>
    public void Tap(Vector2 point) => Perform(Gesture.Tap(point));

    public bool CanTap(string nameOrText) => PointOn(nameOrText) != null;

    /// <summary>Whether an active node shows this text, covered or not.</summary>
    public bool Shows(string text) => SceneManager.FindAll<IWorded>().Any(node => node.Reads(text));

    /// <summary>Waits until a press at the point no longer passes for the second half of a double click.</summary>
    public void WaitOutDoubleClick(Vector2 point)
    {
        while (DoubleClick.HasSecondHalfAt(Screen.FromDesign(point)))
            Frames();
    }

    public void Drag(Vector2 from, Vector2 to) => Perform(Gesture.Drag(from, to));

    public void Perform(Gesture gesture)
    {
        if (gesture.Hover > 0)
        {
            Move(gesture.From);
            Wait(gesture.Hover);
        }
        Press(gesture.From);
        foreach (var point in gesture.PointsByFrame(Clock.FrameRate))
            Move(point);
        Wait(gesture.Hold);
        Release(gesture.To);
    }

    public void Press(Vector2 point)
    {
        Input.PressPointer(Screen.FromDesign(point));
        Frames();
    }

    public void Move(Vector2 point)
    {
        Input.MovePointer(Screen.FromDesign(point));
        Frames();
    }

    public void Release(Vector2 point)
    {
        Input.ReleasePointer(Screen.FromDesign(point));
        Frames();
    }

    /// <summary>Where the pointer is; up is positive.</summary>
    public void Wheel(float notches)
    {
        Input.TurnWheel(new(0, notches));
        Frames();
    }

    public void Key(Key key)
    {
        Input.PressKey(key);
        Frames();
        Input.ReleaseKey(key);
    }

    public void Type(string text)
    {
        Input.TypeText(text);
        Frames();
    }

    /// <summary>Saves what a person would see as a PNG file, by default at the scene's design size.</summary>
    public void Picture(string path, Vector2? pixels = null)
    {
        using var picture = SceneRenderer.Photograph(pixels);
        picture.SavePng(path);
    }

    void TapInTime(Func<Vector2> find)
    {
        WaitOutDoubleClick(find());
        Tap(find());
    }

    static Vector2? PointOn(string nameOrText) => HitTest.Reachable()
        .Where(node => node.Name == nameOrText || (node is IWorded worded && worded.Reads(nameOrText)))
        .Reverse()
        .Select(PointOn)
        .FirstOrDefault(point => point != null);

    /// <summary>A label or picture is reached through whatever above it takes the touch.</summary>
    static Vector2? PointOn(Node node)
    {
        if (HitTest.FindPointOn(node) is { } own)
            return Screen.ToDesign(own);
        var middle = Gesture.Tap(node).From;
        var hit = HitTest.At(Screen.FromDesign(middle));
        return hit != null && (node.IsWithin(hit) || hit.IsWithin(node)) ? middle : null;
    }

    static InvalidOperationException NotFound(string wanted) => new(
        $"\"{wanted}\" can't be tapped. These can: {string.Join(", ", HitTest.Tappable().Select(one => one.Node.Name).Distinct())}");
}
