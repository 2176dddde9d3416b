/*
 * Presents a seat's cards, hand strength, winnings and emotes. The game calls in during the deal,
 * on each new street and at the end of a hand, and most effects run as routines or delayed calls
 * on this player. The rules' state changes at once while the picture follows: AddChipsToPlayer
 * pays the seat first and sends the coins later. ShowWinnerDetails starts the celebration, which
 * ends by itself in ResetFold.
 */
using Tavo.Kit;

namespace PokerCardGame;

// What the seat shows outside its turn: cards, meter, winnings and emotes.
public sealed partial class PokerPlayer
{
    const float PieceSeconds = .2f, FoldedScale = .86f, BeforeWinSeconds = 3.5f, WinSeconds = 9, BeforeCoinsSeconds = 1.5f;
    const float HappySeconds = 7.5f, SadSeconds = 9, AnswerSeconds = 3.5f;

    /// <summary>Two happy ones, then two sad ones.</summary>
    internal static readonly string[] Emotes = ["Laugh", "Wink", "Angry", "Cry"];

    /// <summary>
    /// Kept to tell whether a celebration is still running when the seat wins another pot.
    /// </summary>
    Routine? winnerRoutine;

    PokerCardPool Pool => visual.m_Cardpool;

    /// <summary>
    /// The value is stored even for a seat that has folded, but the meter lights only for one still
    /// playing.
    /// </summary>
    public void SetPlayerHandStrengthMeterValue(float value)
    {
        seat.handPercentage = value;
        if (seat.IsPlayingThisRound)
            EnableHandStrengthPieces(HandEvaluator.PiecesFor(value));
    }

    public void EnableHandStrengthPieces(int value)
    {
        // A hidden meter pops in before it is lit, and a seat whose meter is null is passed over.
        if (visual.HandStrengthMeter is { Active: false } hidden)
            hidden.PopIn();
        visual.HandStrengthMeter?.Light(value, PieceSeconds);
    }

    public void DisableAllHandStrengthPieces()
    {
        // The pieces go out before the meter is hidden, so that none is still lit when it next
        // appears.
        visual.HandStrengthMeter?.Light(0);
        visual.HandStrengthMeter?.Active = false;
    }

    /// <summary>The meter is made with all its pieces, so that only hiding them is left to do.</summary>
    public void GetHandStrengthPieces() => DisableAllHandStrengthPieces();

    public void PlayStopPlayerParticle(bool value) => visual.m_WinEffect.IsShown = value;

    public void RevealCard(int index) => StartRoutine(SendCardsToPlayer(index));

    public void ShowCards()
    {
        // The person's cards were turned over during the deal, so only bots have something to
        // show.
        if (!IsPerson)
            Pool.ShowdownCards();
    }

    /// <summary>Dims the hole cards that are no part of a win.</summary>
    public void DisablePlayerCards(bool won) => Pool.DimAllExcept(won ? seat.WinningPlayerCards : []);

    public void ResetCardPool() => Pool.ResetPokerCardPool();

    public void EnableDealerButton() => visual.ShowDealerButton(true);

    /// <summary>Takes the last action off the seat. That it has folded or is all in stays in sight.</summary>
    public void ResetStatus()
    {
        if (seat is { IsPlayingThisRound: true, IsAllIn: false })
            visual.ClearWord();
    }

    /// <summary>
    /// Clears the seat's look without condition, even the word of a seat that is all in, which
    /// ResetStatus would keep. It serves both a new hand and the end of a celebration.
    /// </summary>
    public void ResetFold()
    {
        visual.ClearWord();
        visual.AvatarHighlight(1);
        PlayStopPlayerParticle(false);
    }

    /// <summary>A seat that wins several pots is celebrated once.</summary>
    public void ShowWinnerDetails()
    {
        if (winnerRoutine is not { IsRunning: true })
            winnerRoutine = StartRoutine(ShowWinner());
    }

    public void ShowWinnerNotification(int value)
    {
        ShowWinningCards();
        // The rank name is used only at a showdown; after folds there is no compared hand to name.
        var how = Betting.State == PlayerGameState.SHOWDOWN ? $" with {seat.winningRankName}" : ": all others folded";
        game.m_PokerRound.ShowPlayerAction($"{PlayerName} won ${Numbers.Grouped(value)}{how}");
    }

    /// <summary>
    /// Writes the winning cards to the log and changes nothing on the table.
    /// </summary>
    public void ShowWinningCards()
    {
        Log.Info($"Player {seat.Index} Winning Board Cards --> {string.Join(" --> ", seat.WinningBoardCards)}");
        Log.Info($"Player {seat.Index} Winning Player Cards --> {string.Join(" --> ", seat.WinningPlayerCards)}");
    }

    /// <summary>
    /// The new total is read right after the payment and passed on, so the delayed display shows
    /// this total even if the chips change meanwhile.
    /// </summary>
    public void AddChipsToPlayer(int value)
    {
        Betting.Pay(seat, value);
        AddChipsToPlayerDelay(value, seat.Chips);
    }

    /// <summary>Gives a bot the chance to show, a little later, that it is "happy", "sad" or just "random".</summary>
    public void EmoteManager(string emo)
    {
        // The upper bound is exclusive, so a bot reacts to "happy" one time in two and to the
        // other moods one time in six. The person's seat never reacts by itself.
        if (IsPerson || Chance.Range(0, emo == "happy" ? 2 : 6) != 1)
            return;

        switch (emo)
        {
            case "happy":
                ShowHappyEmote();
                break;
            case "sad":
                ShowSadEmote();
                break;
            case "random":
                ShowRandomEmote();
                break;
        }
    }

    /// <summary>
    /// Picks index 0 or 1, the happy half of Emotes, and ShowSadEmote picks 2 or 3. Reordering the
    /// array would mix up the moods.
    /// </summary>
    public void ShowHappyEmote() => After(HappySeconds, () => ShowEmote(Chance.Range(0, 2)));

    public void ShowSadEmote() => After(SadSeconds, () => ShowEmote(Chance.Range(2, 4)));

    public void ShowRandomEmote() => After(AnswerSeconds, () => ShowEmote(Chance.Range(0, 4)));

    /// <summary>
    /// The index has to lie between 0 and 3. The previous emote is cleared first, so that two do
    /// not overlap.
    /// </summary>
    public void ShowEmote(int index)
    {
        ClearLastEmote();
        ShowEmoteAnim(Emotes[index]);
    }

    public void ClearLastEmote() => visual.emotes.Clear();

    /// <summary>
    /// Gives the same cards to the seat, where the hand is rated, and to the pool, which shows
    /// them.
    /// </summary>
    protected override void OnCardsSet()
    {
        seat.Cards = distributedCards;
        Pool.AddToPack(distributedCards);
    }

    void ShowEmoteAnim(string emote) => visual.emotes.PlayMessageAnimation(emote, null);

    void AddChipsToPlayerDelay(int won, int total) =>
        After(BeforeCoinsSeconds, () => game.Pot.GiveCoinsToPlayer(visual, won, total, () => visual.ShowChips(total, pops: true)));

    /// <summary>
    /// The card reaches its place before it is turned. A bot's card stays face down until
    /// ShowCards.
    /// </summary>
    IEnumerable<Wait> SendCardsToPlayer(int index)
    {
        Pool.RevealCardFromQueue(index);
        yield return Wait.Seconds(Pool.m_revealDuration);
        Pool.UpdateRevealedCardPosition();
        if (IsPerson)
            Pool.FlipCard(index);
    }

    void ShowFold()
    {
        Sounds.Button.Play();
        visual.ShowOut("Fold");
        visual.AvatarHighlight(FoldedScale);
        // With no win the set of bright cards is empty, so both hole cards are dimmed.
        DisablePlayerCards(won: false);
        DisableAllHandStrengthPieces();
    }

    /// <summary>
    /// Lasts 3.5 + 9 = 12.5 seconds, less than the 14 between a single-pot showdown and the next
    /// hand.
    /// </summary>
    IEnumerable<Wait> ShowWinner()
    {
        yield return Wait.Seconds(BeforeWinSeconds);
        PlayStopPlayerParticle(true);
        visual.ShowWord(seat.winningRankName, Ramp.Gold);
        DisablePlayerCards(won: true);
        CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);
        if (IsPerson)
            game.Table.Celebrate();

        yield return Wait.Seconds(WinSeconds);
        ResetFold();
    }
}
