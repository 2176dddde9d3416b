using VELTO_KIT;

namespace PokerCardGame;

public sealed class PokerGameDataController : GameDataController
{
    /// <summary>It stays empty: nothing of the table is kept between visits.</summary>
    public sealed class PokerGameData : SessionRecord;

    public override IGameData PrepareData() => new PokerGameData();
}
