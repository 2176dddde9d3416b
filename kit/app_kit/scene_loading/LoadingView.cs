namespace TavoKit.Utility;

/// <summary>What a loading screen shows.</summary>
sealed class LoadingView : Node
{
    readonly Label caption;

    public LoadingView()
    {
        FillsParent = true;
        CatchesTouches = true;
        caption = Add(new Label("", TextStyle.Plain(36, FontWeight.ExtraBold)) { Place = Place.Centre.Down(250) });
    }

    public string Caption
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    public float Progress { get; set; }

    public bool ShowsBar { get; set; }

    public bool ShowsPicture { get; set; } = true;

    protected override void OnCreated() => BackKey.Register(this, BackRank.Dialog, () => { });
}
