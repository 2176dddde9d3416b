using NineCardGame;
using VELTO_KIT;

namespace Ruzido;

public sealed class RuzidoDeck : NineCardDeck;

/// <summary>Each finished game holds the totals after it, not its own points.</summary>
public sealed class RuzidoGameData : SessionRecord;

public sealed class RuzidoGameDataController : GameDataController
{
    public override IGameData PrepareData() => new RuzidoGameData();
}
