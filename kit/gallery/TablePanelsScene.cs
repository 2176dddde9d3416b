/*
 * Lays out four seats and the shared table panels, with rows of buttons that fill the panels with
 * sample values, so each can be tried without a game running. Build ties the seats to the
 * profiles, gifts and bubbles, and then returns the whole tree; the button handlers work on the
 * same panel fields afterwards. Seats go by index throughout, and seat 0 is the player's own.
 * Scores pile up from press to press, while the final boards get fresh values each time.
 */
using VELTO_KIT;

namespace Tavo.Kit.Gallery;

/// <summary>A card table without a game: its seats, and a button for each of the panels that tables share.</summary>
public sealed class TablePanelsScene : Scene
{
    const string Heading = "<b>How to play</b>\n";
    const string Paragraph = "Follow the suit that was led if you can. The highest card of that suit takes the trick, unless a " +
        "spade was played: <color=#C01C3E>spades are always trump</color>. Whoever takes a trick leads the next.\n\n";

    /// <summary>
    /// The order matters, as other arrays pair with it by index: 0 is at the lower left, 1 right, 2
    /// top, 3 left.
    /// </summary>
    readonly Node[] seats = [Seat(118, 732), Seat(1484, 346), Seat(800, 72), Seat(116, 346)];
    readonly ChatVisual[] bubbles = [new(), new(new(-102, 54)), new(new(-114, -6)), new()];
    readonly ProfileLoader profiles = new();
    readonly GiftManager gifts = new();
    readonly BidPanel bids = new();
    readonly BasicScoreBoard scores = new();
    readonly BasicFinalScoreBoard result = new();
    readonly BasicFinalScoreBoard teamResult = new(teams: true);
    readonly BasicScoreBoard scoresOfThree = new(seats: 3) { Heading = "Round 1/6" };
    readonly MessagePanel news = new();
    readonly BasicMessageBox note = new("The first game has no bids.") { Place = Place.At(800, 690) };
    /// <summary>
    /// Six copies make a long text; Trim takes off the blank lines that would end the last one.
    /// </summary>
    readonly RulesPanel rules = new(string.Concat(Enumerable.Repeat(Heading + Paragraph, 6)).Trim());

    public override Orientation? Orientation => Platform.Orientation.Landscape;

    protected override Node Build()
    {
        // The slots follow the order of the seats, so index 2 in the profiles is the top seat.
        profiles.ProfileSlots = [new(seats[0]), new(seats[1]), new(seats[2], ProfileViewOptions.SIDE_BY_SIDE), new(seats[3])];
        gifts.avatars = [.. seats];
        gifts.SetEmojiAmount(300);
        foreach (var (bubble, seat) in bubbles.Zip(seats))
            bubble.Place = seat.Place;
        bids.Init(0, 13);
        // Subscribed here, once, and not in TellNews, where each press would add another handler.
        // The note is handed over as the callback of hiding.
        news.OkBtn.Clicked += () => news.HidePanel(note.ShowMessage);

        var settings = new BasicSettingsPanel(rules);
        // Later children lie over earlier ones, so bubbles and panels come after the seats and
        // buttons.
        return new Node("TablePanels")
        {
            Components = [profiles],
            Children =
            [
                new Background(),
                new Picture(Grounds.Table(Felt.Emerald)),
                .. seats,
                Choices(270, ("Seats", DecorateSeats), ("Chat", Chat), ("Gifts", OfferGifts), ("Bids", AskBid)),
                Choices(370, ("Scores", AddGame), ("Won", () => End(won: true)), ("Lost", () => End(won: false))),
                Choices(470, ("Settings", settings.LoadSettingsPanel), ("Three seats", AddGameOfThree), ("News", TellNews)),
                Choices(570, ("Team won", () => EndForTeams(won: true)), ("Team lost", () => EndForTeams(won: false))),
                .. bubbles,
                new Node("Gifts") { FillsParent = true, Components = [gifts] },
                new EmojiPanel(),
                bids,
                note,
                news,
                scores,
                scoresOfThree,
                result,
                teamResult,
                settings,
                rules,
            ],
        };
    }

    static Node Seat(float x, float y) => new("Seat") { Place = Place.At(x, y) };

    static Row Choices(float y, params (string Text, Action Show)[] choices) => new()
    {
        Gap = 20,
        Place = Place.At(800, y),
        Children = [.. choices.Select(choice => new Button(choice.Text, Ramp.Blue) { OnClick = choice.Show })],
    };

    /// <summary>
    /// Opening and hint both lie within the 0 to 13 given to Init; the answer is dropped.
    /// </summary>
    void AskBid() => bids.Ask(opening: 0, hint: 3, _ => { });

    void DecorateSeats()
    {
        // Each seat shows a different mark, but all four get points, and every press adds more.
        var loaders = profiles.allAvatarUIs.ConvertAll(seat => seat.Loader);
        loaders[0].StartLoad();
        loaders[0].ShowGlow(true);
        loaders[1].ShowTopScorerIndication(true, isOnRight: true);
        loaders[2].ShowDealer(true);
        loaders[3].SetIndicator(true);
        for (int seat = 0; seat < seats.Length; seat++)
            profiles.AddToScore(seat, Chance.Range(1, 20));
    }

    void Chat()
    {
        // Pairs by index: seat 0 laughs, 1 is angry, 2 cries, 3 winks.
        foreach (var (bubble, emotion) in bubbles.Zip(["Laugh", "Angry", "Cry", "Wink"]))
            bubble.PlayMessageAnimation(emotion, null);
    }

    void TellNews()
    {
        // Features the right seat; OK then runs the handler from Build.
        news.Feature(profiles.allAvatarUIs[1], celebrates: true);
        news.Showpanel("Shot the moon", "All the hearts and the queen went to one seat.", ["OK"]);
    }

    void OfferGifts()
    {
        // The draw starts at 1, so the player's own seat is never picked.
        gifts.SetAvatarIndex(Chance.Range(1, seats.Length));
        gifts.FadeInGiftPanel();
    }

    void AddGame()
    {
        // Seat 0 is left out: its picture and name are passed as null below.
        var (right, top, left) = (profiles.allAvatarUIs[1], profiles.allAvatarUIs[2], profiles.allAvatarUIs[3]);
        scores.SetPlayerAvatars(null, right.AvatarImage.Sprite, top.AvatarImage.Sprite, left.AvatarImage.Sprite);
        scores.SetPlayerNames(null, right.AvatarName, top.AvatarName, left.AvatarName);
        scores.SetScoreinUI("3.0", "2.0", "-4.0", "5.0");
        // Every game has the same scores, so a total is the score times the rows: two rows give
        // 6.0, 4.0, -8.0 and 10.0.
        int games = scores.Rows.Count();
        scores.SetTotalScores($"{3 * games}.0", $"{2 * games}.0", $"-{4 * games}.0", $"{5 * games}.0");
        scores.ScoreBtnCallback(scores.HidePanel);
    }

    void AddGameOfThree()
    {
        scoresOfThree.SetScoreinUI("5", "0", "2", "3");
        scoresOfThree.ScoreBtnCallback(scoresOfThree.HidePanel);
    }

    void End(bool won)
    {
        // Only the first score changes: 18.2 beats the best rival's 14.6, while 11 falls behind
        // it.
        result.SetScores(won ? 18.2f : 11, 14.6f, 9.1f, -3);
        Show(result, won);
    }

    void EndForTeams(bool won)
    {
        var (own, other) = won ? (512.3f, 380.6f) : (440.1f, 503);
        // Partners share a total, so each side's figure is passed twice, the own side first.
        teamResult.SetScores(own, own, other, other);
        Show(teamResult, won);
    }

    /// <summary>
    /// Expects the scores to be set already; any button on the board then switches it off.
    /// </summary>
    static void Show(BasicFinalScoreBoard board, bool won)
    {
        board.Show(won ? 1 : 0);
        foreach (var button in board.FindAll<Button>())
            button.Clicked += () => board.Active = false;
    }
}
