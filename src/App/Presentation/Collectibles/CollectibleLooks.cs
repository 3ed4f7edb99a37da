using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The looks of collectibles.
public static class CollectibleLooks
{
    public static readonly EntityLook[] All =
    [
        Treasure("collectibles/coin", Treasures.Coin, CommonVFXType.CoinCollected, 0xFFC652),
        Treasure("collectibles/health-orb", Treasures.Heart, CommonVFXType.HealthOrbCollected, 0x61DC4A),
        Treasure("collectibles/energy-orb", Treasures.Energy, CommonVFXType.EnergyOrbCollected, 0x5BBEF6),
        new("collectibles/equipment-orb", EquipmentOrbCollectibleView.Stand),
    ];

    /// A collectible with a trail in its own colour.
    private static EntityLook Treasure(string path, Model model, CommonVFXType effect, uint color) => new(path, root =>
    {
        var contener = new SceneObject("Contener", root);
        contener.Add(new Trail
        {
            Across = new Vector3(0, 0.4f, 0), Lifetime = 0.2f, IsEmitting = false, Colors = [Color.Hex(color, 0.9f), Color.Hex(color, 0)],
        });
        var shape = new SceneObject("Model", contener);
        shape.Add(new MeshRenderer(model));
        root.Add(new CollectibleView { CollectibleContener = contener, CollectibleModel = shape, VfxType = effect });
    });
}
