using VELTO_KIT;

namespace TAVO_BlackJack;

public sealed class BlackJackGameDataController : GameDataController
{
    /// <summary>It stays empty: only the balance is kept between visits.</summary>
    public sealed class BlackjackGameData : SessionRecord;

    public override IGameData PrepareData() => new BlackjackGameData();
}
