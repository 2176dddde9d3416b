using NineCardGame;

namespace VELTO_KIT;

/// <summary>A seat that plays its arranged hand from the front, a set in each round.</summary>
public abstract class ArrangingPlayer(ArrangingUI uiManager) : Player
{
    /// <summary>The cards still to be played.</summary>
    public List<NineCard> myCards = [];

    protected override void OnCardsSet()
    {
        myCards = [.. distributedCards.Cast<NineCard>()];
        ArrangingUtil.RefreshIndexPerHand(myCards);
    }

    protected override void GetPlayingCards(List<RoundData> previousRounds, RoundData currentRound, Action<List<ICard>> play)
    {
        ModifyCards();
        if (!IsPerson)
        {
            PlayCards(play);
            return;
        }

        if (!uiManager.IsAutoDealOn())
        {
            VibrationSystem.Instance?.Vibrate(VibrationSystem.DurationType.MEDIUM_SHORT);
            CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
        }
        AskPerson(() => PlayCards(play));
    }

    protected override void OnCardsPlayed(List<ICard> playedCards, Action finishCallback) =>
        uiManager.PlayCards(indexInPlayerPool, [.. playedCards.Cast<NineCard>()], finishCallback);

    /// <summary>Lets the screen decide when the person's set goes out.</summary>
    protected abstract void AskPerson(Action deal);

    /// <summary>A last chance to rearrange before each set.</summary>
    protected virtual void ModifyCards() { }

    void PlayCards(Action<List<ICard>> play)
    {
        var set = ArrangingUtil.SetsOf(myCards)[0];
        myCards.RemoveRange(0, set.Count);
        play([.. set]);
    }
}
