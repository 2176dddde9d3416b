/*
 * Lets the person choose how the hand is laid out, applies the choice to the table and keeps it in
 * the player settings. A press on a sample is passed to the button below it, so both ways end in
 * Choose. The constructor hooks up the buttons and loads the record, and LoadSettingsPanel opens
 * the panel with fresh marks.
 */
using Tavo.Kit;
using TavoKit.Utility;
using VELTO_KIT;

namespace Ruzido;

public sealed class RuzidoSettingsData
{
    /// <summary>
    /// The record is saved and loaded under this key, so a new value would leave earlier choices
    /// unread.
    /// </summary>
    public const string CLASS_NAME = "RuzidoSettingsData";

    /// <summary>One of <see cref="CardViewOptions"/>.</summary>
    public int currentCardSetting = -1;
}

/// <summary>The choice between the split and the round view of the hand, each under a small picture of it.</summary>
public sealed class RuzidoSettingsPanel : TablePanel
{
    const float Left = 44, Right = 396, ChoiceWidth = 320, SampleScale = .48f;

    static readonly Vector2 sampleCard = new(50, 70);

    public readonly Button m_DivisionSettingBtn = Choice("Split", Left), m_RoundSettingBtn = Choice("Round", Right);

    readonly PaperRow split = Sample(Left, RuzidoUtil.GetCardSlots_Division(7), bend: 1);
    /// <summary>
    /// Seven cards make one set of three and one of four. A bend of 4 multiplies heights and
    /// rotations and moves the fan down by 8: a slot at (100, 5) lands at x 48 and y 5 * 4 * .48 +
    /// 8 = 17.6.
    /// </summary>
    readonly PaperRow round = Sample(Right, CardSlots.GetCardSlots_Round(0, 7), bend: 4);
    readonly ArrangingUI table;
    /// <summary>
    /// It is null only until the constructor calls LoadRecord, which assigns it on both of its
    /// paths.
    /// </summary>
    RuzidoSettingsData ruzidoSettingsData = null!;

    public RuzidoSettingsPanel(ArrangingUI table) : base(new Stall("Card view", Ramp.Blue) { Size = new(760, 450) })
    {
        this.table = table;
        foreach (var part in new Node[] { split, round, m_DivisionSettingBtn, m_RoundSettingBtn })
            Stall.Add(part);
        split.Add(new Pressable("Split sample") { FillsParent = true, Silent = true, OnClick = m_DivisionSettingBtn.Click });
        round.Add(new Pressable("Round sample") { FillsParent = true, Silent = true, OnClick = m_RoundSettingBtn.Click });
        AddCloseButton(HideSettingsPanel);
        m_DivisionSettingBtn.Clicked += () => Choose(CardViewOptions.SPLIT, "View option changed to Split!");
        m_RoundSettingBtn.Clicked += () => Choose(CardViewOptions.ROUND, "View option changed to Round!");
        LoadRecord();
    }

    /// <summary>
    /// This is the stored choice, which can differ from the table: a new hand is set to split
    /// without storing that.
    /// </summary>
    public int GetCurrentCardViewSetting() => ruzidoSettingsData.currentCardSetting;

    public void LoadSettingsPanel()
    {
        Present();
        UpdateUI();
    }

    public void HideSettingsPanel() => Close();

    /// <summary>Marks the view on the table, not the stored one: every game starts split.</summary>
    public void UpdateUI()
    {
        var isRound = table.GetCurrentView() == CardViewOptions.ROUND;
        // Only the view that is not in use can be chosen. While round is on, the Split button is
        // open and the round sample is gold; the next line does the reverse.
        m_DivisionSettingBtn.Interactable = round.Gold = isRound;
        m_RoundSettingBtn.Interactable = split.Gold = !isRound;
        (m_DivisionSettingBtn.Sign, m_RoundSettingBtn.Sign) = isRound ? (null, Signs.Tick) : (Signs.Tick, (Sprite?)null);
    }

    static Button Choice(string text, float left) => new(text, Ramp.Blue) { Box = new(left, 312, ChoiceWidth, 88) };

    /// <param name="bend">So small a fan must be rounder than the real one to read as round.</param>
    static PaperRow Sample(float left, CardSlotUI slots, float bend) => new()
    {
        Box = new(left, Stall.ContentTop + 4, ChoiceWidth, 148),
        Children =
        [
            .. slots.Positions.Select((slot, index) => new Picture(CardArt.Face(index < 3 ? Suit.Heart : Suit.Spade, 4 + index))
            {
                Size = sampleCard,
                Position = slot * new Vector2(1, bend) * SampleScale + new Vector2(0, bend * 2),
                Rotation = slots.Rotations[index] * bend,
            }),
        ],
    };

    void LoadRecord()
    {
        // With nothing stored, split is written at once, so there is a record from then on.
        if (PlayerSettings.Load<RuzidoSettingsData>(RuzidoSettingsData.CLASS_NAME) is { } stored)
            ruzidoSettingsData = stored;
        else
            Store(CardViewOptions.SPLIT);
    }

    void Store(CardViewOptions view)
    {
        ruzidoSettingsData = new() { currentCardSetting = (int)view };
        PlayerSettings.Save(RuzidoSettingsData.CLASS_NAME, ruzidoSettingsData);
    }

    void Choose(CardViewOptions view, string news)
    {
        // The table has to change before UpdateUI, which asks the table for its view and would
        // otherwise mark the old one.
        Store(view);
        table.ChangeView(view);
        UpdateUI();
        ToastNotification.Instance?.Show(news);
    }
}
