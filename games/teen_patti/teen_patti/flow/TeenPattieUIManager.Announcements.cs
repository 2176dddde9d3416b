/*
 * Turns the state of the seats into what the table shows: the dealer's titles, messages, bets, the
 * pot and the look of avatars and cards. Nearly all methods take a seat index and pass the work to
 * that seat's view in Table. Texts about a seat are put together by Title, Message and LastActOf
 * from the avatar's name and the flags of the TeenPattiePlayer, so callers must update the player
 * before they announce the act.
 */
namespace TeenPattie;

// What the table says and how the seats look.
public sealed partial class TeenPattieUIManager
{
    const float TitleSeconds = 3.5f, MessageSeconds = 3, BetSeconds = 1.3f, PotDelaySeconds = 1.1f, CardSizeSeconds = 1;

    /// <summary>
    /// Counts from 1 because the person sits at index 0; five seats give 1 to 4.
    /// </summary>
    IEnumerable<int> Bots => Enumerable.Range(1, Table.Seats.Count - 1);

    /// <summary>The dealer's word on a seat, or on the table for no seat. Without a text he tells the seat's last act.</summary>
    public void ShowDealerTitleOnUI(int pIndex, string? text) => Table.DealerTitle.Say(Title(pIndex, text), TitleSeconds);

    public void ActiveDealerTitle(int pIndex, string? text) => Table.DealerTitle.Say(Title(pIndex, text));

    public void ShowAIPlayerMessage(int pIndex, string text, bool gold = false) =>
        Table.Messages[pIndex].Say(Message(pIndex, text), MessageSeconds, gold);

    public void ActiveAIMessage(int pIndex, string text) => Table.Messages[pIndex].Say(Message(pIndex, text));

    public void ShowAplyerBidOnUI(int pIndex) => Table.Bets[pIndex].Show(Numbers.Grouped(playerList[pIndex].Call), BetSeconds);

    public void ActiveBidHolder(int pIndex) => Table.Bets[pIndex].Show(Numbers.Grouped(playerList[pIndex].Call));

    /// <summary>
    /// Writes the person's remaining chips but the bots' last bets. It sets only the text of the
    /// bet holders and does not make them visible.
    /// </summary>
    public void ShowAllBidInUI()
    {
        ShowChips(Person.PlayerChips);
        foreach (var bot in Bots)
            Table.Bets[bot].Amount.Text = Numbers.Grouped(playerList[bot].Call);
    }

    public void DisableAllAIPLayerBidText()
    {
        foreach (var bot in Bots)
            Table.Bets[bot].Active = false;
    }

    /// <param name="state">The amount, or <see cref="TeenPattieCardAnimate.BootChip"/>.</param>
    public void AnimatePlayerChaal(string state, int pIndex) => Table.SeatMovers[pIndex].StartLoad(state);

    /// <summary>
    /// The callback runs as soon as the animation has been started, not at its end.
    /// </summary>
    public void AnimateTipAmount(int pIndex, Node dealer, Action? callback)
    {
        Table.SeatMovers[pIndex].StartTipAmountAni(dealer);
        callback?.Invoke();
    }

    /// <summary>Without a delay of its own, the sum waits for the chips of a bet to land.</summary>
    public IEnumerable<Wait> UpdateBoardAmount(int amount, float delay) =>
        Pauses.Before(() => SetBoardAmount(amount), delay > 0 ? delay : PotDelaySeconds);

    public void SetBoardAmount(int amount) => Table.Pot.ShowSum(amount);

    public void DestroyCoinObj() => Table.Pot.Clear();

    public void ResizePicOnCall(int i) => AvatarOf(i).Grow();

    public void SetDefaultImageSizeCallEnd(int i) => AvatarOf(i).Rest();

    public void ResetAvatar(int i)
    {
        AvatarOf(i).ClearWord();
        AvatarOf(i).Rest();
    }

    public void ResetingAvatars()
    {
        for (var seat = 0; seat < Table.Seats.Count; seat++)
            ResetAvatar(seat);
    }

    /// <summary>
    /// The seat's IsPacked must be set before this call: the title at the end has no text of its
    /// own, and LastActOf would otherwise announce a bet.
    /// </summary>
    public void PackedAvatar(int i)
    {
        AvatarOf(i).ShowOut("Packed");
        AvatarOf(i).Rest();
        EnableOverlay(i);
        if (i == PersonsSeat)
        {
            // Only the person has a button for looking and a strength meter, and neither has a use
            // once the hand is given up.
            EnableSeeCardBtn(false);
            DisabaleCardStrength();
        }
        ShowDealerTitleOnUI(i, null);
    }

    public void EnableOverlay(int i)
    {
        foreach (var face in Table.Pools[i].FindAll<TeenPattieCardVisual>())
            face.SetDisabledCardOverlay(true);
    }

    public void ResizeCard(int i)
    {
        // Drops calls still waiting on the pool, so that a Gather delayed by SetCardDefaultSize
        // does not close the cards just after they were spread.
        Table.Pools[i].CancelCalls();
        Table.Pools[i].Spread(CardSizeSeconds);
    }

    public void SetCardDefaultSize(int i, float delay = 0) => Table.Pools[i].After(delay, () => Table.Pools[i].Gather(CardSizeSeconds));

    /// <summary>
    /// Leaves out the person's cards and those of packed bots, so it can be called for whichever
    /// seat is at hand.
    /// </summary>
    public void ResizeAIPlayerCardScale(int pIndex)
    {
        if (!playerList[pIndex].IsPerson && !playerList[pIndex].IsPacked)
            ResizeCard(pIndex);
    }

    public void SideShowGlowing(int i, bool isGlow) => AvatarOf(i).Ring.SideShowGlow(isGlow);

    public void ShowAvatarLoad(int i, Action? endCallBack) => AvatarOf(i).Ring.StartLoad(endCallBack);

    public void HideAvatarLoad(int i) => AvatarOf(i).Ring.StopLoad();

    /// <summary>
    /// With isGlow false it plays no sound and passes the false on to the particles and, for the
    /// person, to the table's celebration.
    /// </summary>
    public void ShowWinnerGlow(int i, bool isGlow)
    {
        if (isGlow)
            CommonCardGameAudioClipDB.Play(clips => clips.MATCH_WIN);
        DisableWinParticle(i, isGlow);
        AvatarOf(i).StandAsWinner();
        if (i == PersonsSeat)
            Table.Celebrate(isGlow);
    }

    /// <summary>
    /// Despite its name it sets the particles to the given state, so true switches them on.
    /// </summary>
    public void DisableWinParticle(int winnerIndex, bool state) => AvatarOf(winnerIndex).Ring.WinParticleState(state);

    /// <summary>The dealer's badge goes to the seat before the one that speaks first.</summary>
    public void EnableDealerIcon(int pIndex)
    {
        var seats = Table.Seats.Count;
        // Adding the seat count keeps the index from going negative. With five seats and pIndex 0,
        // seat 3 loses the badge and seat 4 gets it. Only that one seat is cleared, which is
        // enough while the first speaker moves on by one seat per hand.
        AvatarOf((pIndex + seats - 2) % seats).DisableDealerIcon();
        AvatarOf((pIndex + seats - 1) % seats).SetDealerIcon();
    }

    public void EnableNameHolder()
    {
        // The name must be "You" for the sentences to read well, since Conjugate gives the person
        // the verb forms "are" and "play".
        SetAvatar(PersonsSeat, AvatarOf(PersonsSeat).AvatarImage.Sprite, "You");
        foreach (var bot in Bots)
            AvatarOf(bot).SetEnableNameHolder(true);
    }

    public void DisablePlayerCardSeenText()
    {
        foreach (var bot in Bots)
            AvatarOf(bot).DisableBlindText();
    }

    public void SetAvatar(int i, Sprite? sprite, string name) =>
        (AvatarOf(i).AvatarImage.Sprite, AvatarOf(i).AvatarName.Text) = (sprite, name);

    public void SetTurnIndicator(bool state) => AvatarOf(PersonsSeat).Loader.SetIndicator(state);

    public void FadeInPanel(Node target) => target.Active = true;

    public void FadeOutPanel(Node target) => target.Active = false;

    public void HideAllTopScorerIndications()
    {
        foreach (var avatar in Table.Avatars)
            avatar.Loader.ShowTopScorerIndication(false, false);
    }

    TeenPattieAvatarUI AvatarOf(int seat) => (TeenPattieAvatarUI)Table.Avatars[seat];

    /// <summary>
    /// Reads the name off the avatar itself, so what SetAvatar wrote last is what the titles say.
    /// </summary>
    string NameOf(int seat) => AvatarOf(seat).AvatarName.Text;

    string Message(int pIndex, string text) => $"{NameOf(pIndex)} {text}";

    /// <summary>
    /// For NoSeat the text stands alone, and null becomes an empty title. For a seat the name goes
    /// in front, and null is replaced by the last act.
    /// </summary>
    string Title(int pIndex, string? text) =>
        pIndex == TeenPattieGame.NoSeat ? text ?? "" : Message(pIndex, text ?? LastActOf(playerList[pIndex]));

    /// <summary>
    /// Packed outranks any bet. Otherwise a seen person with a doubled Call of 80 gives "You play a
    /// Chaal Double of 80". IsDouble must therefore still hold the value of the bet being told.
    /// </summary>
    static string LastActOf(TeenPattiePlayer seat)
    {
        if (seat.IsPacked)
            return seat.Conjugate("are", "is") + " Packed";

        var bet = (seat.IsBlind ? "Blind" : "Chaal") + (seat.IsDouble ? " Double" : "");
        return $"{seat.Conjugate("play", "plays")} a {bet} of {Numbers.Grouped(seat.Call)}";
    }
}
