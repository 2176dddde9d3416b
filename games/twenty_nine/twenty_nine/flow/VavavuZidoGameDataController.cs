/*
 * Supplies an empty VavavuZidoGameData when the base controller asks for a record.
 */
using VELTO_KIT;

namespace VavavuZido;

public sealed class VavavuZidoGameDataController : GameDataController
{
    public override IGameData PrepareData() => new VavavuZidoGameData();
}
