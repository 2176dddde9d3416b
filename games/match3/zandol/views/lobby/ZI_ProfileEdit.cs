/*
 * Asks the person for a picture and a name and returns both through a callback. GetEditedProfile
 * opens the panel, builds one button per picture, marks the current one and keeps the callback.
 * Save, or submitting the text field, reports the choice, while Cancel and the back key only
 * close. The choice lives in the buttons' marks and is reported as a place in the row, so the
 * buttons must keep the order of the picture list.
 */
using Tavo.Kit;

namespace ZandolMatch3;

/// <summary>The dialog in which the person chooses a picture and types a name.</summary>
public sealed class ZI_ProfileEdit : SingletonNode<ZI_ProfileEdit>
{
    const int LongestName = 16;

    public float xSpacing;
    public float picWidth = 150;

    readonly ScrollView row;
    readonly Node container = new("Pictures");
    readonly TextField nameInputField = new("Name") { Box = new(44, 410, 532, 68), Limit = LongestName, Placeholder = "Your name" };
    readonly Panel panel;
    Action<int, string>? onSubmitProfilInfo;

    public ZI_ProfileEdit()
    {
        FillsParent = true;
        row = new ScrollView(ScrollAxes.Horizontal) { Box = new(36, 176, 548, 176), Content = container };
        nameInputField.Submitted += _ => OnClickSubmit();
        var stall = new Stall("Profile", Ramp.Blue)
        {
            Size = new(620, 650),
            Children =
            [
                new Label("Picture", TextStyle.Caption(24)) { Box = new(48, 138, 300, 36), Align = TextAlign.Left },
                row,
                new Label("Name", TextStyle.Caption(24)) { Box = new(48, 366, 300, 36), Align = TextAlign.Left },
                nameInputField,
                new Button("Cancel", Ramp.Blue) { Box = new(44, 512, 200, 88), OnClick = OnClickCancel },
                new Button("Save", Ramp.Green, Signs.Tick) { Box = new(264, 512, 312, 88), OnClick = OnClickSubmit },
            ],
        };
        panel = Add(new Panel(PanelClip.Pop, "ProfileEdit") { Content = [stall] });
    }

    public static ZI_ProfileEdit? instance => Instance;

    /// <summary>
    /// Read afresh from the container on each use, so it follows a rebuild of the row.
    /// </summary>
    IEnumerable<PictureButton> Buttons => container.Children.OfType<PictureButton>();

    public void GetEditedProfile(
        IReadOnlyList<Sprite> profilePicList, int defaultProilePicIndex, string defaultName, Action<int, string> onEditingDone)
    {
        panel.Open();
        // The last visit's buttons have to go first, or places in the row would no longer match
        // the new list.
        container.DestroyChildren();
        float step = picWidth + xSpacing;
        container.Size = new(step * profilePicList.Count, row.Size.Y);
        foreach (var (index, picture) in profilePicList.Index())
        {
            var button = container.Add(new PictureButton(picture, picWidth) { Name = $"Picture {index}" });
            // A button is placed by its centre, so half a width is added: with a width of 150 and
            // no spacing, picture 2 is centred at 375.
            button.Place = Place.LeftEdge.Right(picWidth / 2 + step * index).Up(6);
            button.Clicked += () => OnClickPic(button);
        }
        // An index outside the list finds nothing; then no picture is marked and the row is not
        // scrolled.
        if (Buttons.ElementAtOrDefault(defaultProilePicIndex) is { } current)
        {
            OnClickPic(current);
            // Runs from 0 at the first picture to 1 at the last: index 3 of 7 gives .5. The floor
            // of 1 avoids dividing by zero when there is a single picture.
            row.HorizontalPosition = defaultProilePicIndex / MathF.Max(1, profilePicList.Count - 1);
        }
        nameInputField.Text = defaultName;
        onSubmitProfilInfo = onEditingDone;
    }

    public void OnClickPic(Pressable button)
    {
        // Goes through all the buttons, so marking one also clears the one before.
        foreach (var other in Buttons)
            other.IsChosen = other == button;
    }

    public void OnClickSubmit()
    {
        // The index is -1 when no picture is marked, so the callback has to allow for that.
        onSubmitProfilInfo?.Invoke(Buttons.ToList().FindIndex(button => button.IsChosen), nameInputField.Text);
        // Forgotten after use, so that a second submit reports nothing.
        onSubmitProfilInfo = null;
        panel.Close();
    }

    public void OnClickCancel() => panel.Close();

    protected override void OnCreated() => BackKey.Register(panel, BackRank.Dialog, OnClickCancel, () => panel.IsOpen);

    sealed class PictureButton : Pressable
    {
        readonly Portrait face;
        readonly ChosenMark mark = new() { Place = Place.TopRight.Left(30).Down(30), Active = false };

        public PictureButton(Sprite picture, float width)
        {
            (Size, PressScale) = (new(width), .94f);
            Children = [face = new Portrait(picture, width - 14) { Ring = Ramp.Slate }, mark];
        }

        public bool IsChosen
        {
            get => mark.Active;
            // The mark doubles as the stored state, which the getter reads back.
            set => (mark.Active, face.Ring) = (value, value ? Ramp.Gold : Ramp.Slate);
        }
    }
}
