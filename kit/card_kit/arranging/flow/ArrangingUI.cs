using NineCardGame;
using Tavo.Kit;

namespace VELTO_KIT;

/// <summary>The screen of a game that is arranged and then played set by set: it joins hand, buttons and middle to the game.</summary>
public abstract partial class ArrangingUI : Component
{
    public const float SCOREBOARD_SHOW_DELAY = 1;

    public required SeatedTable Table;
    public required ArrangingHand Hand;
    public required PlayedSets Middle;
    public required ArrangingControls Controls;

    public List<ArrangingPlayer> PlayerList = [];

    /// <summary>The sets in the middle, by seat.</summary>
    readonly Dictionary<int, List<NineCard>> playedSets = [];

    Action? onPlay, onSort, waitingDeal;

    public static void GoBackToMainMenu() => GameShell.CloseGame();

    public void RegisterPlayers(IEnumerable<Player> listOfPlayers)
    {
        PlayerList = [.. listOfPlayers.Cast<ArrangingPlayer>()];
        foreach (var player in PlayerList)
            ProfileLoader.instance?.UpdateScore(player.indexInPlayerPool, 0);
    }

    /// <summary>Deals the person's cards in. A bot's get their faces only when they are played.</summary>
    public virtual void BringCardsToUI() => Hand.RevealCards(PlayerList[0].myCards, BeginArranging);

    public void ShowPlayButton(Action _onPlayBtnClick) => onPlay = _onPlayBtnClick;

    public void ShowSortButton(Action _onSortBtnClick) => onSort = _onSortBtnClick;

    public void ChangeView(CardViewOptions view) => Hand.ChangeView(view);

    public CardViewOptions GetCurrentView() => Hand.SelectedCardView;

    public bool IsUILocked() => Hand.IsLocked;

    public bool IsAutoDealOn() => Controls.autoDealToggle.IsOn;

    /// <summary>Where things come from a seat, and go to it.</summary>
    public IReadOnlyList<Node> GetPlayerPosListInUI() => Table.Seats;

    public void PlayCards(int seat, List<NineCard> cards, Action done)
    {
        var set = playedSets[seat] = cards.OrderBy(card => card.IndexPerHand).ToList();
        if (seat == 0)
            Middle.Play(seat, Hand.Release(set), CloseUp);
        else
            Middle.Play(seat, set, done);

        void CloseUp()
        {
            Hand.RepositionToCenter();
            done();
        }
    }

    public void ShowWinnerOfCurrentRound(int winner, float delay, Action done)
    {
        var seat = Table.Seats[winner];
        Middle.ShowWinner(winner, Hand.NameOfSet(playedSets[winner]), seat, delay, Gathered, done);

        void Gathered()
        {
            GainNote.Show(Table.Air, seat, playedSets.Values.Sum(ArrangingUtil.GetScoreFromCardList), lift: -42);
            OnCardsGathered(winner);
        }
    }

    protected override void OnCreated()
    {
        Controls.PlayBtn.Clicked += Play;
        Controls.SortBtn.Clicked += Sort;
        Controls.UndoBtn.Clicked += Undo;
        Controls.DealBtn.Clicked += Deal;
        Controls.autoDealToggle.Changed += OnAutoDealToggle;
        Hand.Moved += () => Progress++;
        Hand.Tapped += Controls.PointAtLesson;
    }

    protected virtual void BeginArranging()
    {
        Controls.ShowAllButton();
        ShowTurn(true);
    }

    /// <summary>The arrangement is final, and the first round has begun.</summary>
    protected abstract void OnCommitted();

    protected virtual void OnCardsGathered(int winner) { }

    /// <summary>The person's next set waits for the Deal button, or for auto deal to be switched on.</summary>
    protected void WaitForDealButton(Action deal)
    {
        waitingDeal = deal;
        Controls.DealBtn.Interactable = true;
        ShowTurn(true);
    }

    /// <summary>Lets the game give the person's cards new slots, and moves them there.</summary>
    protected void Rearrange(Action? change)
    {
        change?.Invoke();
        Hand.RepositionFixedCards();
        Controls.ShowUndoButton(Hand.CanUndo);
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
        Progress++;
    }

    void Play()
    {
        ShowTurn(false);
        Controls.HideAllButton();
        Hand.Lock();
        onPlay?.Invoke();
        Hand.RepositionFixedCards();
        Progress++;
        OnCommitted();
    }

    void Sort()
    {
        Hand.SaveCardArrangement();
        Rearrange(onSort);
    }

    void Undo() => Rearrange(Hand.RedoCardArrangement);

    void Deal()
    {
        if (waitingDeal is not { } deal)
            return;

        waitingDeal = null;
        Controls.DealBtn.Interactable = false;
        ShowTurn(false);
        Progress++;
        deal();
    }

    void OnAutoDealToggle(bool on)
    {
        if (on)
            Deal();
    }

    void ShowTurn(bool isPersons) => Table.Avatars[0].Loader.ShowGlow(isPersons);
}
