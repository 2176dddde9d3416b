using Tavo.Kit;
using VELTO_KIT;

namespace TeenPattie;

/// <summary>A chip mover: it throws a seat's stake from where it stands into the pot, or sweeps the pot to a winner.</summary>
public sealed class TeenPattieCardAnimate(PotHeap coinHolder) : Node
{
    /// <summary>In place of an amount: the one chip of a boot.</summary>
    public const string BootChip = "-1";

    const float TipSeconds = .3f;

    static readonly float[] duration = [.55f, .75f, .95f];
    static readonly float[] movingDuration = [.65f, .85f, 1.05f, 1.25f, 1.45f, 2.05f];

    readonly SoundSource audioSource = new() { Clip = Sounds.Chip };
    readonly List<Sprite> coinSprite = [];
    readonly Picture dummyCoins = new(Pieces.LyingChip(0)) { Size = new(66), Active = false };
    readonly Label chaalAmountText = new("", TextStyle.Outlined(25, Palette.Shadow)) { Position = new(0, -40) };

    /// <summary>When the last sweep of a hand has arrived.</summary>
    public static event Action? OnChipDestroy;

    public void StartLoad(string amount)
    {
        if (amount == BootChip)
            coinSprite.Add(Pieces.LyingChip(0));
        else
            GetNumberOfCoins(int.Parse(amount));

        foreach (var (index, face) in coinSprite.Index())
            coinHolder.Throw(BidCoinManager.Instance!.GetTempCoin(), face, this, duration[index % duration.Length]);
        Clink();
        StopLoad();
    }

    /// <summary>Adds the chips of an amount to those of the stake, and answers how many there are now.</summary>
    public int GetNumberOfCoins(int amount)
    {
        coinSprite.AddRange(Betting.ChipsFor(amount).Select(Pieces.LyingChip));
        return coinSprite.Count;
    }

    public void StopLoad() => coinSprite.Clear();

    /// <summary>Sweeps a share of the heap. The callback does not wait for the chips.</summary>
    public void StartMoving(Node bidHolder, Action? callback, float share = 1)
    {
        Clink();
        coinHolder.Sweep(bidHolder, movingDuration, share, arrived: StopMoving);
        callback?.Invoke();
    }

    public void StopMoving()
    {
        if (!coinHolder.IsSweeping)
            OnChipDestroy?.Invoke();
    }

    public IEnumerable<Wait> Delay(float s, Action? callback) => Pauses.Before(callback, s);

    public void StartTipAmountAni(Node bidHolder)
    {
        dummyCoins.Active = true;
        dummyCoins.MoveDesignTo(bidHolder.DesignPosition, TipSeconds).OnComplete(StopLoadTipAmount);
    }

    public void StopLoadTipAmount() => (dummyCoins.Position, dummyCoins.Active) = (default, false);

    public void SetChaalText(string amount) => chaalAmountText.Text = amount;

    public void GlobalSettingsDataUpdate(GlobalSettingsData data) => audioSource.Volume = data.MusicOn ? 1 : 0;

    protected override void OnCreated()
    {
        AddComponent(audioSource);
        Add(dummyCoins).Add(chaalAmountText);
        GlobalSettings.instance.OnGlobalSettingsDataUpdate += GlobalSettingsDataUpdate;
    }

    protected override void OnDestroyed() => GlobalSettings.instance.OnGlobalSettingsDataUpdate -= GlobalSettingsDataUpdate;

    void Clink()
    {
        if (!GlobalSettings.instance.globalSettingsData.MusicOn)
            return;

        audioSource.Pitch = Chance.Range(.7f, .76f);
        audioSource.Play();
    }
}
