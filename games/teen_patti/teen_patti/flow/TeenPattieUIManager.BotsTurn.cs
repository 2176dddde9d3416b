/*
 * Plays a bot's turn from opening to bet, pack or show. OpenBotsTurn settles whether the bot stays
 * blind, tops up its chips and starts ExposeBidOfPlayer, which chooses the act, waits for the
 * thinking time and carries it out. The callback ends the turn, and bidExposeRoutine holds the
 * turn that is still waiting.
 */
using static TeenPattie.TeenPattieGame;

namespace TeenPattie;

// A bot's turn.
public sealed partial class TeenPattieUIManager
{
    const int ChaalsPerGift = 10;

    Routine? bidExposeRoutine;

    public IEnumerable<Wait> ExposeBidOfPlayer(float delay, Action callback, int pIndex)
    {
        var turn = BettingOf(pIndex);
        // The act and its prices are fixed before the wait, from the table as it stands when the
        // turn opens.
        var action = TeenPattieBot.Act(Enum.Parse<ChaalMode>(teenPattieGame.TeenPattiAIPlay(pIndex)), turn);
        yield return Wait.Seconds(delay);

        // The turn that follows must not stop the routine which starts it.
        bidExposeRoutine = null;
        if (action == ChaalMode.sideShow)
        {
            SideShowChaal(pIndex);
            AskForShow(pIndex, delay, callback);
            // AskForShow has taken over the callback; going on would run it a second time.
            yield break;
        }

        if (action == ChaalMode.pack)
            PackAsBot(pIndex);
        else
            BetAsBot(pIndex, turn, doubles: action == ChaalMode.doubleChaal);
        callback();
    }

    void OpenBotsTurn(int pIndex, Action callback, bool isSteady)
    {
        var bot = playerList[pIndex];
        // Once seen, a bot stays seen for the hand. With a blindLimit of 4, a counter of 4 fails
        // the test and the fifth turn is played seen.
        bot.IsBlind = bot.IsBlind && bot.BlindCounter < teenPattieGame.blindLimit && TeenPattieBot.StaysBlind(Chance.Source);
        if (bot.IsBlind)
            bot.BlindCounter++;
        // Sets the chips rather than adding to them, so a bot can cover a double of the current
        // bid if playerCoins is large enough.
        if (bot.PlayerChips <= 2 * bidPanel.playerBid)
            bot.PlayerChips = playerCoins;

        AvatarOf(pIndex).SetBlindText(bot.IsBlind ? TeenPattieAvatarUI.Blind : TeenPattieAvatarUI.Seen);
        ShowAvatarLoad(pIndex, null);
        ResizePicOnCall(pIndex);
        bidExposeRoutine?.Stop();
        bidExposeRoutine = StartRoutine(
            ExposeBidOfPlayer(TeenPattieBot.ThinkingSeconds(bot.IsBlind, isSteady, Chance.Source), callback, pIndex));
    }

    void BetAsBot(int pIndex, Betting turn, bool doubles)
    {
        // Set before the title below, which reads it to say "Double".
        playerList[pIndex].IsDouble = doubles && turn.CanDouble;
        PlaceBet(pIndex, turn.Bet(doubles));
        ShowDealerTitleOnUI(pIndex, null);
        SetDefaultImageSizeCallEnd(pIndex);
        if (!doubles && Chance.Range(0, ChaalsPerGift) == 0)
            SendBotsGift(Chance.Range(0, playerList.Count), Chance.Range(1, 6));
    }

    void PackAsBot(int pIndex)
    {
        Pack(pIndex);
        if (!IsDownToTwo)
            ShowAIPlayerMessage(pIndex, "is observing the game");
        SendBotsGift(pIndex, Chance.Range(1, 5));
    }

    void SendBotsGift(int receiver, int gift) => Gifts.SetGiftImage(receiver, gift, Chance.Range(1, playerList.Count), false, null);
}
