using VELTO_KIT;

namespace NineCardGame;

public sealed class NineCardSettingsData
{
    public const string CLASS_NAME = "NineCardSettingsData";

    /// <summary>One of <see cref="CardViewOptions"/>.</summary>
    public int currentCardSetting = -1;
}

/// <summary>Keeps the record of the card view. The table neither offers nor applies it: its hand is always split.</summary>
public sealed class NineCardSettingsPanel : Component
{
    public BasicSettingsPanel? m_basicSettingsPanel;

    NineCardSettingsData settings = new() { currentCardSetting = (int)CardViewOptions.SPLIT };

    public int GetCurrentCardViewSetting() => settings.currentCardSetting;

    public void LoadSettingsPanel() => m_basicSettingsPanel?.LoadSettingsPanel();

    public void HideSettingsPanel() => m_basicSettingsPanel?.HideSettingsPanel();

    protected override void OnCreated()
    {
        if (PlayerSettings.Load<NineCardSettingsData>(NineCardSettingsData.CLASS_NAME) is not { } stored)
        {
            PlayerSettings.Save(NineCardSettingsData.CLASS_NAME, settings);
            return;
        }

        settings = stored;
        Log.Info("ninecard settings is initialized " + stored.currentCardSetting);
    }
}
