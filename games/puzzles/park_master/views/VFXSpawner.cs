/*
 * Builds a new effect from the factory that belongs to the requested type, adds it to spawnParent
 * and places it where the camera projects the point. While that factory or spawnParent is unset,
 * Spawn does nothing.
 */
namespace ParkMaster;

enum VFXType { DESTINATIN_EFFECT, SHOCK_EFFECT, COIN_COLLECT_EFFECT, ROAD_DRAW_EFFECT }

/// <summary>Puts flat effects over points of the lot.</summary>
sealed class VFXSpawner : Singleton<VFXSpawner>
{
    public required Camera3 camera;
    public Node? spawnParent;
    public Func<Node>? destinationVFXFab, shockVFXFab, coinCollectVFXFab, roadVFX2Fab;

    public static VFXSpawner? instance => Instance;

    /// <param name="_color">Black leaves the effect its own colours.</param>
    public void Spawn(VFXType _type, Vector3 _postion, Colour _color, float _yRot = 0)
    {
        var template = _type switch
        {
            VFXType.DESTINATIN_EFFECT => destinationVFXFab,
            VFXType.SHOCK_EFFECT => shockVFXFab,
            VFXType.COIN_COLLECT_EFFECT => coinCollectVFXFab,
            _ => roadVFX2Fab,
        };
        if (template == null || spawnParent == null)
            return;

        var effect = spawnParent.Add(template());
        effect.DesignPosition = camera.ToDesign(_postion);
        if (_color != Colour.Black)
        {
            // Reaches the effect itself and its direct children, no deeper. Emitters with the name
            // RisingCoin keep their own colours even when a colour is given.
            foreach (var particles in effect.Children.Prepend(effect).OfType<ParticleEmitter>().Where(part => part.Name != Effects.RisingCoin))
                particles.Colours = [_color];
        }
        // The other types ignore _yRot. The sign is turned for the rotation on screen: 30 becomes
        // -30.
        if (_type == VFXType.ROAD_DRAW_EFFECT)
        {
            effect.Rotation = -_yRot;
            Log.Info($"_yRot: {_yRot}");
        }
    }
}
