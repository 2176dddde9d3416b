namespace TavoUI;

/// <summary>One further choice before a match, such as a colour or a size. It stands in the place of the menu's two buttons.</summary>
public class MenuQuestion : Panel
{
    const float Width = 624, Foot = 1240;

    readonly Stall stall;
    readonly List<Button> answers = [];

    public MenuQuestion(string title, float height)
    {
        Modal = false;
        stall = Body.Add(new Stall(title, Ramp.Green) { Box = new(48, Foot - height, Width, height), OnClose = Decline });
    }

    /// <summary>For the close button and the back key.</summary>
    public Action? OnDeclined { get; set; }

    public IEnumerable<Button> Answers => answers;

    protected void AddAnswer(Button answer) => answers.Add(stall.Add(answer));

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, Decline, () => IsOpen);

    void Decline() => OnDeclined?.Invoke();
}
