/*
 * Plays the deal as a coroutine: after a pause it goes round the seats from the starter, reveals
 * each pool's queued cards, waits that out, then has the pool place them and tells the player. The
 * callback runs last, after one more wait.
 */
namespace VELTO_KIT;

/// <summary>The deal as it is seen, after the seats have put their cards into their pools.</summary>
static class DealAnimation
{
    const float PauseSeconds = .5f;

    public static IEnumerable<Wait> Run(List<Player> players, int starter, bool turnPersonsCards, Action done)
    {
        yield return Wait.Seconds(PauseSeconds);

        for (var turn = 0; turn < players.Count; turn++)
        {
            // The remainder wraps round the table: with 4 players and starter 2, the order is 2,
            // 3, 0, 1.
            var player = players[(starter + turn) % players.Count];
            var pool = player.cardPool;
            if (pool.HasQueuedCards)
                CommonCardGameAudioClipDB.Play(clips => clips.CARD_DEALONEBYONE);
            pool.RevealAllCardsFromQueue();
            yield return Wait.Seconds(pool.RevealDuration);

            pool.UpdateRevealedCardPosition(makeSound: turn == 0);
            player.OnCardsArrived(turnPersonsCards);
        }

        yield return Wait.Seconds(players[starter].cardPool.UpdatePosMoveDuration);
        done();
    }
}
