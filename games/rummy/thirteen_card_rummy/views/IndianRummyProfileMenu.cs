/*
 * Puts the person's buttons, prompts and score on the table and keeps the chip count in
 * Preferences. The constructor wires the buttons, OnCreated switches them and the glow off, and
 * OnStarted loads the chips; game must be set by then, since player is looked up through it at
 * each use. On the person's turn RealPlayerTurn lights both piles and lets the player update the
 * buttons. Clicks go back to that player, except Drop, which reloads the scene. When the person
 * wins, IndianRummyUIManager calls KeepPot first and ChipsUpdate once the board is due.
 */
using Tavo.Kit;
using VELTO_KIT;

namespace IndianRummy;

/// <summary>The person's side of the table: the four buttons, the call, the glow of the piles, the score and the chips.</summary>
public sealed class IndianRummyProfileMenu : SingletonNode<IndianRummyProfileMenu>
{
    public const string ChipsKey = "indianrummychips";

    const int FirstChips = 100, MostChips = 999_999_999;

    public readonly Button DropButton = ButtonRow.Plain("Drop", Ramp.Red), GroupButton = ButtonRow.Plain("Group", Ramp.Blue);
    public readonly Button DiscardButton = ButtonRow.Plain("Discard", Ramp.Green), ShowButton = ButtonRow.Plain("Show", Ramp.Gold);

    public required CardPile CardGlow0, CardGlow1;
    public IndianRummyGameManager game = null!;

    readonly TallyPlate ScoreText = new("Score", x: 1342);
    readonly TableCall call = new();

    public IndianRummyProfileMenu()
    {
        FillsParent = true;
        Children = [call, new ButtonRow { Children = [DropButton, GroupButton, DiscardButton, ShowButton] }, ScoreText];
        DropButton.RestartsGame = true;
        DropButton.Clicked += DropPass;
        GroupButton.Clicked += GroupPass;
        DiscardButton.Clicked += DiscardPass;
        ShowButton.Clicked += ShowPass;
    }

    public static IndianRummyProfileMenu? instance => Instance;

    public int chips { get; private set; }

    IndianRummyPlayer player => game.Person;

    public void RealPlayerTurn()
    {
        player.ProfileButtonUpdate();
        CardGlowActive(true);
        CommonCardGameAudioClipDB.Play(clips => clips.CLIENT_TURN);
    }

    public void DeactiveAllButton()
    {
        DropButton.Interactable = GroupButton.Interactable = DiscardButton.Interactable = ShowButton.Interactable = false;
        CardGlowActive(false);
    }

    /// <summary>
    /// The first case that fits decides, so the end of the game outranks the turn and no hint to
    /// play shows after it. Once a card is drawn, the heading goes as soon as a card is selected,
    /// while the longer hint stays.
    /// </summary>
    public void SayWhatToDo(IndianRummyPlayer person)
    {
        if (game.isGameOver)
            call.Say(person.HasWon ? "Rummy!" : "");
        else if (!person.isTurn)
            call.Say("", "Drag cards to arrange them, or tap several and press Group");
        else if (!person.HasDrawn)
            call.Say("Take a card", "Tap a pile, or drag its card to a place in your hand");
        else
            call.Say(person.selectCards.Count == 0 ? "Discard a card" : "", "Drag a card to the open pile, or tap it and press Discard");
    }

    public void DiscardActive(bool active) => DiscardButton.Interactable = active;

    public void GroupActive(bool active) => GroupButton.Interactable = active;

    public void ShowActive(bool active) => ShowButton.Interactable = active;

    public void DropActive(bool active) => DropButton.Interactable = active;

    public void CardGlowActive(bool active) => CardGlow0.IsLit = CardGlow1.IsLit = active;

    public void ScoreTextUpdate(int _score) => ScoreText.Value = _score;

    /// <summary>Stores what the person has won, before <see cref="ChipsUpdate"/> counts it in.</summary>
    public void KeepPot(int pot) => Preferences.SetInt(ChipsKey, chips + pot);

    /// <summary>
    /// Adds to the count, so it takes a difference and not a total. With 100 chips and a pot of 40,
    /// KeepPot has already stored 140 but left chips at 100; this call brings chips to 140 and
    /// stores the same number again, so the pot counts once.
    /// </summary>
    public void ChipsUpdate(int _chip)
    {
        chips += _chip;
        Preferences.SetInt(ChipsKey, chips);
        player.Avatar.ScoreText.Text = Numbers.Grouped(chips);
        player.Avatar.ScoreText.Pop(.2f);
    }

    /// <summary>
    /// The glows are set by the object initializer, which runs after the constructor, so they can't
    /// be switched off there.
    /// </summary>
    protected override void OnCreated() => DeactiveAllButton();

    protected override void OnStarted()
    {
        var stored = Preferences.GetInt(ChipsKey, FirstChips);
        player.Avatar.ScoreIcon = Signs.Coin;
        // chips is still 0 here, so adding the stored count loads it. A stored 0 or less becomes
        // 100, and a count above MostChips is cut to it.
        ChipsUpdate(stored < 1 ? FirstChips : Math.Min(stored, MostChips));
    }

    static void DropPass() => GameShell.ReloadScene();

    void GroupPass()
    {
        player.CreateGroup();
        CommonCardGameAudioClipDB.Play(clips => clips.CARD_SORT);
    }

    void DiscardPass() => player.Discard();

    void ShowPass() => player.Discard();
}
