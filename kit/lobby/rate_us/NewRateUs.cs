/*
 * Asks for a rating and sends the player on according to the answer. OnStarted counts the days on
 * which the program was started, and DayCheck opens the panel once enough have passed, so it must
 * run after OnStarted. While the panel is open, StarButton records the choice through ShowStars,
 * and RateSubmit acts on it and raises OnRateUsSubmit. Day, day count and a high rating are kept
 * in Preferences, so they outlast a restart.
 */
using System.Globalization;
using Tavo.Kit;
using TavoKit.Analytics;
using TavoKit.Utility;
using TavoLobbyV2;

/// <summary>Five stars. A happy player is sent to the store, an unhappy one to the feedback form.</summary>
public sealed class NewRateUs : SingletonNode<NewRateUs>
{
    const string DayKey = "NewRateUsDay", DayCountKey = "newRateDayCount", StarKey = "newstarcount";
    /// <summary>
    /// FourStars and FiveStars are indices counted from 0, so four stars are 3 and five are 4.
    /// </summary>
    const int dayLimit = 3, FourStars = 3, FiveStars = 4;

    readonly Texts texts = Records.FromAsset<Texts>("data/lobby/rate_us.json");
    readonly Picture face = new() { Size = new(150), Place = Place.Top.Down(290) };
    readonly Label m_EmojiNameText = new("", TextStyle.Caption(28)) { Place = Place.Top.Down(396) };
    readonly Picture[] stars = [.. Enumerable.Range(0, FiveStars + 1).Select(_ => new Picture { Size = new(84) })];
    readonly Panel rateUsMenu;
    int newRateDayCount;

    /// <summary>The index of the chosen star; -1 while none is.</summary>
    int starCount = -1;

    public NewRateUs()
    {
        FillsParent = true;
        var stall = new Stall(texts.title, Ramp.Green)
        {
            Size = new(600, 690),
            Children =
            [
                new Label(texts.rateMessage, TextStyle.OnCream(32, FontWeight.ExtraBold)) { Place = Place.Top.Down(170) },
                face,
                m_EmojiNameText,
                .. stars.Select((star, index) => new Pressable($"Star {index + 1}")
                {
                    Size = new(96),
                    Place = Place.Top.Down(476).Right((index - 2) * 100),
                    PressScale = .88f,
                    Children = [star],
                    OnClick = () => StarButton(index),
                }),
                new Button(texts.submit, Ramp.Green) { Box = new(110, 552, 380, 92), OnClick = RateSubmit },
            ],
            OnClose = RateClose,
        };
        rateUsMenu = Add(new Panel(PanelClip.Pop, "Rating") { OpenSeconds = .3f, Content = [stall] });
    }

    /// <summary>Raised with the index of the chosen star.</summary>
    public event Action<int>? OnRateUsSubmit;

    public static NewRateUs? instance => Instance;

    /// <summary>Without a store page there is nothing to rate.</summary>
    public static bool IsOffered => storeLink != "";

    static string storeLink => LobbyLinks.Store;

    static string formLink => LobbyLinks.FeedbackForm;

    public void Show()
    {
        // Clears the choice of an earlier opening, so submitting asks for a new one.
        ShowStars(-1);
        rateUsMenu.Open();
    }

    public void Hide() => rateUsMenu.Hide();

    public void RateClose() => Hide();

    public void StarButton(int starIndex)
    {
        ShowStars(starIndex);
        face.Pop(.16f);
        // The range takes in the chosen star: index 2 pops the stars 0, 1 and 2.
        foreach (var star in stars[..(starIndex + 1)])
        {
            star.Pop(.2f);
            ButtonStats.Count("rating", classs: $"{starIndex}");
        }
        Log.Info($"Star {starIndex}");
    }

    public void RateSubmit()
    {
        // The panel stays open until a star is chosen.
        if (starCount < 0)
        {
            ToastNotification.Instance?.Show("Please Choose a Rating", duration: 1);
            return;
        }

        // Only four or five stars are stored. Four stars are index 3, below FiveStars, so they
        // don't end the asking in DayCheck.
        if (starCount >= FourStars)
            Preferences.SetInt(StarKey, starCount);
        string page = starCount >= FourStars ? storeLink : formLink;
        // Where the chosen page has no link, the player is thanked instead.
        if (page != "")
            Links.Open(page);
        else
            ToastNotification.Instance?.Show(texts.thanks, sign: ToastSign.Success);

        Hide();
        // Hiding leaves starCount alone, so it still holds the choice here.
        OnRateUsSubmit?.Invoke(starCount);
    }

    /// <summary>Asks on every fourth day with a start, until five stars have been given.</summary>
    public void DayCheck()
    {
        // The count must exceed 3: starts on days one to three pass, and the fourth opens the
        // panel.
        if (!IsOffered || Preferences.GetInt(StarKey) >= FiveStars || newRateDayCount <= dayLimit)
            return;
        Show();
        // Field and stored value go back to 0 together, so a second call in the same session
        // doesn't ask again.
        Preferences.SetInt(DayCountKey, newRateDayCount = 0);
    }

    protected override void OnCreated() => BackKey.Register(rateUsMenu, BackRank.Dialog, RateClose);

    protected override void OnStarted()
    {
        // The invariant culture keeps the text the same when the device's language changes, as it
        // is compared with the stored one.
        string today = Clock.Now.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);
        // Read before the early return, so that a second start on the same day also has the count
        // for DayCheck.
        newRateDayCount = Preferences.GetInt(DayCountKey);
        if (Preferences.GetString(DayKey) == today)
            return;
        Preferences.SetString(DayKey, today);
        // Rises once for each new day with a start; days without one add nothing.
        Preferences.SetInt(DayCountKey, ++newRateDayCount);
    }

    void ShowStars(int chosen)
    {
        starCount = chosen;
        // With -1 the text is a question mark, the face is neutral and no star is lit, as no index
        // is at or below -1. Otherwise the index picks the text, so emojiTexts needs five entries.
        m_EmojiNameText.Text = chosen < 0 ? "?" : texts.emojiTexts[chosen];
        face.Sprite = chosen switch
        {
            0 => Emotions.Cry[0],
            1 => Emotions.Sad,
            3 => Emotions.Happy,
            4 => Emotions.Laugh[0],
            _ => Emotions.Neutral,
        };
        foreach (var (index, star) in stars.Index())
            (star.Sprite, star.Tint) = index <= chosen ? (Signs.GoldStar, Colour.White) : (Signs.Star, Ramp.Cream.Shade);
    }

    sealed record Texts(string title, string rateMessage, string[] emojiTexts, string submit, string thanks);
}
