/*
 * Puts two sets of controls on the common bar and shows one at a time: picture, search and share
 * for the games, or a back button with a title. ShowTitle switches between them; the settings
 * button belongs to neither set and stays. Picture, search, share and settings pass their clicks
 * to the lobby's controller through MenuButton. The back button gets no handler here, and the back
 * key simply clicks it.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace TavoLobbyV2;

/// <summary>Over the games: picture, search, share and settings. Over any other page: back, a title and settings.</summary>
public sealed class LobbyHeader : HeaderBar
{
    readonly Node overGames;
    readonly Label title = new("", TextStyle.Outlined(46, Colour.Hex(0x06263F)) with { Drop = .07f, Puff = .03f })
    {
        Box = new(108, 18, 504, 72),
    };

    public LobbyHeader()
    {
        // One parent for the three controls, so that a single Active flag hides them together.
        overGames = Add(new Node("Over the games")
        {
            FillsParent = true,
            Children =
            [
                new Pressable("Picture")
                {
                    Box = new(25, 13, 82, 82),
                    PressScale = .92f,
                    Children = [Picture],
                    Components = [new MenuButton(MenuButtonType.PROFILE)],
                },
                new SearchWell { Box = new(124, 25, 422, 60), Components = [new MenuButton(MenuButtonType.SEARCH)] },
                IconButton("Share", Signs.Share, Ramp.Purple, 594, MenuButtonType.SHARE),
            ],
        });
        Add(title);
        Add(BackButton);
        SettingsButton = Add(IconButton("Settings", Signs.Settings, Ramp.Blue, 668, MenuButtonType.SETTING));
        ShowTitle(null);
    }

    /// <summary>The player's picture.</summary>
    public Portrait Picture { get; } = new(Portraits.Default, 82);

    /// <summary>Shown with any title. The back key clicks it.</summary>
    public Button BackButton { get; } = new(Signs.Back, Ramp.Blue) { Name = "Back", Place = Place.At(58, 54) };

    public Button SettingsButton { get; }

    /// <summary>
    /// Gives "Search 1 game" or "Search 24 games"; without a game manager the count is 0.
    /// </summary>
    internal static string SearchHint => $"Search {CountOfGames(GameManager.Instance?.AllGames.Count ?? 0)}";

    /// <summary>None brings back the header of the games.</summary>
    public void ShowTitle(string? text)
    {
        // Only null means the games' header. An empty string still brings the back button, with a
        // blank title.
        overGames.Active = text == null;
        BackButton.Active = title.Active = text != null;
        title.Text = text ?? "";
    }

    internal static string CountOfGames(int count) => count == 1 ? "1 game" : $"{count} games";

    protected override void OnCreated() => BackKey.Register(BackButton, BackRank.Scene, BackButton.Click);

    static Button IconButton(string name, Sprite sign, Ramp ramp, float x, MenuButtonType type) =>
        new(sign, ramp, 60) { Name = name, Place = Place.At(x, 55), TouchMargin = 4, Components = [new MenuButton(type)] };

    /// <summary>Looks like a field, and opens the real one.</summary>
    sealed class SearchWell() : Pressable("Search"), IWorded
    {
        static readonly Colour Ink = Colour.Hex(0xA9EDEA);

        /// <summary>
        /// Read once, when the header is built, so the games have to be known by then for the count
        /// to be right.
        /// </summary>
        readonly string hint = SearchHint;

        protected override float FocusRadius => Size.Y / 2;

        bool IWorded.Reads(string text) => text == hint;

        protected override void Draw(Painter painter)
        {
            painter.Kept(Area, hint, bleed: 3, static (painter, box, hint) =>
            {
                painter.Fill(box, 30, Colour.Hex(0x08304D));
                painter.Line(26, 2.5f, box.Right - 26, 2.5f, Colour.Hex(0x041C33, .8f), 5);
                painter.Stroke(box, 30, Colour.Hex(0x6AD3D6), 3);
                painter.Text(hint, 66, 29, new TextStyle(21, Ink, FontWeight.SemiBold), TextAlign.Left);
                // Colours the sign drawn next; the text above has its colour from its style.
                painter.Tint(Ink);
                painter.Draw(Signs.Search, new Vector2(36, 30), 30);
            });
            // Laid over the kept picture and not made part of it, since the share changes while
            // the pointer comes and goes.
            if (HoverShare > 0)
                painter.Fill(Area, 30, Ink.WithAlpha(.1f * HoverShare));
        }
    }
}
