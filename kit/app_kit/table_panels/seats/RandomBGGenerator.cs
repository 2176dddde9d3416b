/// <summary>Gives all the pictures directly below its node one background, chosen by chance, in the stored tint.</summary>
public sealed class RandomBGGenerator : Component
{
    public const string BACKGROUND_COLOR_CODE = "BackgroundColorCode";

    public List<Sprite> AllPics = [];
    public readonly List<Picture> allImageHolders = [];

    protected override void OnStarted()
    {
        allImageHolders.AddRange(Node.Children.OfType<Picture>());
        var tint = Colour.Parse("#" + Preferences.GetString(BACKGROUND_COLOR_CODE, "ffffff").TrimStart('#')) ?? Colour.White;
        var background = Chance.Pick(AllPics);
        foreach (var holder in allImageHolders)
            (holder.Sprite, holder.Tint) = (background, tint);
    }
}
