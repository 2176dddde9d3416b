/*
 * Runs the game from the first two cards to the end screen. Place assigns the current card to a
 * cell and sends it there; on arrival SearchMatch asks the board for a merge, and each merge
 * schedules another search at the same cell. When none is found, input is unlocked or, on a full
 * board, the game ends. PickUp, ReturnCard and Place don't look at InputLocked themselves: a
 * caller has to check it first.
 */
using Tavo.Kit;
using TavoKit.AdsSystem;
using TavoKit.Analytics;
using static TavoKit.Analytics.AnalyticsEventsExtras;

namespace PolygonMarge;

/// <summary>Supplies the cards, carries a placed one through its chain of merges, keeps the score and ends the game.</summary>
sealed class PMGameManager : Singleton<PMGameManager>
{
    public const string HighScoreKey = "pmhighscore";

    /// <summary>A game for points is neither won nor lost: as a level it stays off the leaderboard.</summary>
    const int ReportedLevel = 0;

    /// <summary>
    /// Limits only the sprites prepared at the start. The rules set no highest card.
    /// </summary>
    const int LikelyHighestCard = 12;
    const float AdvanceSeconds = .4f, PlaceSeconds = .2f, ReturnSeconds = .05f, MergeSeconds = .2f, ChainDelay = .3f;

    public SoundClip Select = Clip("select"), Matched = Clip("matched");

    public required PMBoard Board;
    public required PMBoardView view;
    public required PMCardStand CardParent;
    public required PMUIManager screens;

    /// <summary>The current card and the next.</summary>
    readonly List<PMCard> CardList = [];

    /// <summary>The merges that the card placed last has made so far.</summary>
    int chainLength;

    bool isRecord;

    public static PMGameManager? instance => Instance;

    public int Score { get; private set; }

    public int HighScore { get; private set; }

    /// <summary>From the start until the title has gone, and from a placement until its chain has ended.</summary>
    public bool InputLocked { get; private set; } = true;

    public bool IsOver { get; private set; }

    public int CardsPlaced { get; private set; }

    /// <summary>
    /// Throws on an empty list, so it may be called only once OnStarted has supplied the cards.
    /// </summary>
    public PMCard GetLatestCard() => CardList[0];

    public void PickUp()
    {
        Select.Play();
        GetLatestCard().PickUp();
    }

    public void ReturnCard()
    {
        // Locked during the flight, so that the card can't be grabbed or placed before it is back
        // on its spot.
        InputLocked = true;
        GetLatestCard().MoveTo(ReturnSeconds, PMCardStand.CurrentSpot, PMCard.OnFlower, arrived: () => InputLocked = false);
    }

    /// <summary>Sends the current card to an empty cell.</summary>
    public void Place(PMCell cell)
    {
        InputLocked = true;
        CardsPlaced++;
        chainLength = 0;

        // Must be read before SpawnCard, which drops this card from the list and makes the waiting
        // one current.
        var card = GetLatestCard();
        (cell.Card, cell.Number) = (card, card.Number);
        SpawnCard();
        card.CatchesTouches = false;
        card.Scale = Vector2.One;
        // The card is still a child of the stand while it flies, so the target is converted to the
        // stand's coordinates.
        card.MoveTo(PlaceSeconds, CardParent.DesignToLocal(cell.Hollow.DesignPosition), PMCard.OnBoard, arrived: () => OnPlaceCard(cell));
    }

    public bool CheckGameOver() => Board.IsFull;

    protected override void OnStarted()
    {
        // A negative saved value counts as 0, and the corrected value is written back.
        HighScore = Math.Max(0, Preferences.GetInt(HighScoreKey));
        Preferences.SetInt(HighScoreKey, HighScore);
        SystemAnalyticsHandler.OnGameStarted(GameModes.GMODE_1P, ReportedLevel);
        // The first call leaves a single card, still waiting. The second adds its successor and
        // thereby moves the first to the current spot.
        SpawnCard();
        SpawnCard();
        Sprite.Warm(Enumerable.Range(1, LikelyHighestCard).Select(PMArt.Card), PMCard.NaturalSize);
        screens.RunStartingAnimation(ended: () => InputLocked = false);
    }

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/polygon_merge/sounds/polygon_merge.sound", name);

    /// <summary>
    /// Adds a waiting card and moves the queue up: [A, B] becomes [B, C], and B grows to full
    /// opacity and advances. A leaves the list only, not the scene, since Place still holds it and
    /// is sending it to its cell.
    /// </summary>
    void SpawnCard()
    {
        var next = CardParent.Add(new PMCard(Board.DrawNumber(Chance.Source)) { Position = PMCardStand.NextSpot, Opacity = .5f });
        next.Scale = Vector2.Zero;
        next.ScaleTo(PMCard.Waiting, AdvanceSeconds).SetEase(Ease.OutBack);
        if (CardList.Count == 2)
            CardList.RemoveAt(0);
        CardList.Add(next);
        if (CardList is not [var current, _])
            return;

        current.Opacity = 1;
        current.CatchesTouches = true;
        current.MoveTo(AdvanceSeconds, PMCardStand.CurrentSpot, PMCard.OnFlower);
    }

    void OnPlaceCard(PMCell cell)
    {
        // From here on the card belongs to the board's layer, where positions are those of the
        // hollows. The moves in OnMatchFound rely on that.
        cell.Card!.SetParent(view.Cards);
        cell.Card.Pop();
        Sounds.PieceDown.Play();
        SearchMatch(cell);
    }

    /// <summary>
    /// A merge is sought before the board is tested for being full, so a card that fills the last
    /// cell can still save the game by merging.
    /// </summary>
    void SearchMatch(PMCell cell)
    {
        if (Board.MergeAt(cell) is { } merge)
            OnMatchFound(cell, merge);
        else if (CheckGameOver())
            OnDead();
        else
            InputLocked = false;
    }

    /// <summary>
    /// MergeAt has already changed the numbers: the merged cells are at 0 and `cell` has the new
    /// number. What remains is to bring cards, score and sound into line.
    /// </summary>
    void OnMatchFound(PMCell cell, PMMerge merge)
    {
        VibrationSystem.instance?.Vibrate(VibrationSystem.DurationType.MINIMAL);
        Matched.Play();
        // The first merge of a chain plays Matched alone. The second raises chainLength to 2 and
        // adds Pop(2), the third Pop(3).
        if (chainLength++ > 0)
            Sounds.Pop(chainLength).Play();
        screens.lesson.Dismiss();
        foreach (var member in merge.Group)
        {
            var card = member.Card!;
            // Cleared at once, though the card is destroyed only on arrival. This loop has to run
            // before SpawnCardAtPosition, or it would clear the new card from the cell as well.
            member.Card = null;
            card.MoveTo(MergeSeconds, cell.Hollow.Position, PMCard.Waiting, arrived: card.Destroy);
        }

        SpawnCardAtPosition(cell);
        view.ShowPoints(cell, merge.Points, chainLength);
        UpdateScore(merge.Points);
        // The next search comes .2 + .3 = .5 seconds later, and input stays locked until then.
        After(MergeSeconds + ChainDelay, () => SearchMatch(cell));
    }

    void SpawnCardAtPosition(PMCell cell)
    {
        cell.Card = view.Cards.Add(new PMCard(cell.Number) { Position = cell.Hollow.Position, Scale = new(PMCard.OnBoard) });
        cell.Card.PunchScale(.2f, 2 * MergeSeconds);
        view.RunMatchingEffect(cell.Hollow.Position, PMArt.RampOf(cell.Number));
    }

    void UpdateScore(int points)
    {
        Score += points;
        AdManager.Instance?.LoadInterstitialAd();
        // Equalling the high score is no record. Once true it stays true, since HighScore follows
        // Score and a merge adds at least 3 * 2 = 6 points. With 50 saved, a step from 48 to 54
        // sets it.
        isRecord = Score > HighScore;
        if (isRecord)
            Preferences.SetInt(HighScoreKey, HighScore = Score);
        screens.ShowScore(Score);
    }

    /// <summary>
    /// InputLocked is still true from the last placement and is not cleared here, so no card can be
    /// placed during the ending.
    /// </summary>
    void OnDead()
    {
        IsOver = true;
        SystemAnalyticsHandler.OnGameComplete(1, GameModes.GMODE_1P, ReportedLevel);
        Sounds.MatchLost.Play();
        screens.ShowEnd(Score, HighScore, isRecord);
    }
}
