using VELTO_KIT.Patience;

namespace Spider;

/// <summary>One game of spider: its deals, the order of all that follows a move, and its end.</summary>
public sealed class GameManager : PatienceGame
{
    const int LandingPetals = 12;

    // In seconds; each multiplier and factor makes its motion longer.
    public float flipSpeed = .25f;
    public float cardPassSpeed = .25f;
    public float speedUpFactor = 10;
    public float emptyDumpMultiplier = 1;
    public float emptyDumpSinDivider = 50;

    /// <summary>How far a finished run swings on its way.</summary>
    public float localScaleSinMultiplier = 1;

    public SpiderDeal deal = new();

    public readonly SpiderRules rules;
    public readonly InputManager inputManager;
    public readonly HintManager hintManager;
    public readonly UndoManager undoManager;
    public readonly UIManager uiManager;
    public readonly SettingsManager settingsManager = new();
    public readonly SoundManager soundManager = new();

    public GameManager(SpiderRules rules, PatienceScreen screen) : base(screen)
    {
        this.rules = rules;
        uiManager = new(screen.Line);
        inputManager = new(this);
        hintManager = new(this);
        undoManager = new(this);
    }

    public override PatienceInput Input => inputManager;

    public override PatienceHud Hud => uiManager;

    public override PatienceStatistics Statistics => settingsManager;

    protected override PatienceSounds Sounds => soundManager;

    protected override bool CanUndo => undoManager.undoStack.Count > 0;

    public override void CreateGame()
    {
        rules.nowhere.AddRange(deal.Pack(Chance.Source).Select(SpiderCard.Of));
        Begin();

        // All cards leave at once, and only their different times spread them out.
        var dealt = rules.Push54CardsToTableausFromNoWhere();
        soundManager.PlayDealSound();
        foreach (var (count, card) in dealt.Index())
        {
            var seconds = cardPassSpeed * speedUpFactor * (Math.Max(count, 1f) / dealt.Count + .2f);
            Table.Send(card, seconds, card == dealt[^1] ? Push50CardsToDeck : null);
        }
        Table.ShowSides(11 * flipSpeed);
    }

    public void ShowExitWindow() => VELTO_KIT.TableDialogs.AskToExit(gameName: null);

    /// <summary>The cards land face down.</summary>
    public void Push10CardsToTableau(Action then) => PassOneByOne(new(rules.tableaus.Select(pile => (rules.deck, pile))), then);

    /// <summary>Moves top cards from pile to pile, each when the one before has landed.</summary>
    public void PassOneByOne(Queue<(Pile From, Pile To)> passes, Action then)
    {
        if (!passes.TryDequeue(out var pass))
        {
            then();
            return;
        }

        soundManager.PlaySingleCardPassSound();
        pass.From.PassTop(pass.To);
        Table.Follow(cardPassSpeed, () => PassOneByOne(passes, then));
    }

    public void RevealAllTopMostTableauCard(Action then, bool recordFlipToUndoStack = true)
    {
        if (Array.Find(rules.tableaus, pile => pile.Top is { FaceUp: false }) is not { } covered)
        {
            then();
            return;
        }

        if (recordFlipToUndoStack)
            undoManager.PushPlayerEvent(new(PLAYER_EVENTS_TYPE.FLIP, covered.Number, covered.TopIndex));
        covered[^1].FaceUp = true;
        Table.ShowSides(flipSpeed, () => RevealAllTopMostTableauCard(then, recordFlipToUndoStack));
    }

    /// <summary>Collects every finished run, one after the other.</summary>
    public void UpdateMatch(Action then)
    {
        if (rules.FinishedPile() is { } pile)
            Collect13ToEmptyDeck(pile, () => UpdateMatch(then));
        else
            then();
    }

    /// <summary>What follows an action: finished runs leave, uncovered cards turn, and the game may be over.</summary>
    public void Settle() => UpdateMatch(() => RevealAllTopMostTableauCard(Rest));

    public void Rest()
    {
        hintManager.GenerateHintList();
        HandOver();
        if (rules.IsGameWin())
            Win();
        else if (rules.LossReason() is { } reason)
            Lose(reason);
    }

    protected override IEnumerable<Gesture> MovesOnTheTable() => SpiderPlan.Moves(rules) is [_, ..] moves
        ? moves.Select(move => Table.DragOf(move.srcTableau, move.srcChildID, move.dstTableau))
        : [Table.TapOn(rules.deck)];

    void Push50CardsToDeck()
    {
        soundManager.PlayRunLeaving();
        rules.nowhere.Pass(0, rules.deck);
        foreach (var (index, card) in rules.deck.Index())
            Table.Send(card, index / SpiderRules.TableauCount * 2 * cardPassSpeed + .2f);
        Table.Follow(cardPassSpeed);
        Rest();
    }

    void Collect13ToEmptyDeck(Pile pile, Action then)
    {
        soundManager.PlayRunLeaving();
        undoManager.PushPlayerEvent(rules.Collect(pile));
        foreach (var card in rules.emptyDeck[^SpiderRules.RunLength..])
        {
            var cardsUnderIt = PatienceCard.KingRank - card.Rank;
            var seconds = cardPassSpeed * emptyDumpMultiplier + (1 - cardsUnderIt) / emptyDumpSinDivider;
            var face = Table.Claim(card, out var goal);
            face.Slide(face.Position, 0);
            face.Grow(goal.Scale, seconds);
            SinTween.DOSinTween(face, goal.Position, seconds, localScaleSinMultiplier).OnComplete(card.IsKing ? Landed : null);
        }
        Table.Follow(5 * cardPassSpeed);

        void Landed()
        {
            uiManager.Inc101Score();
            soundManager.PlayRunLanded();
            Petals.Burst(Table, Table.FaceOf(rules.emptyDeck[^1]).Position, LandingPetals);
            then();
        }
    }
}
