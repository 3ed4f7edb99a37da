using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

public static class CollectibleLooks
{
    public static readonly EntityLook[] All =
    [
        Treasure<CoinView>("collectibles/coin", Treasures.Coin, CommonVFXType.CoinCollected, 0xFFC652),
        Treasure<HealthOrbView>("collectibles/health-orb", Treasures.Heart, CommonVFXType.HealthOrbCollected, 0x61DC4A),
        Treasure<CollectibleView>("collectibles/energy-orb", Treasures.Energy, CommonVFXType.EnergyOrbCollected, 0x5BBEF6),
        new("collectibles/equipment-orb", EquipmentOrbCollectibleView.Stand),
    ];

    /// <summary>A collectible with a trail in its own colour.</summary>
    private static EntityLook Treasure<TView>(string path, Model model, CommonVFXType effect, uint color)
        where TView : CollectibleView, new() => new(path, root =>
    {
        var contener = new SceneObject("Contener", root);
        contener.Add(new Trail
        {
            Across = new Vector3(0, 0.4f, 0), Lifetime = 0.2f, IsEmitting = false, Colors = [Color.Hex(color, 0.9f), Color.Hex(color, 0)],
        });
        var shape = new SceneObject("Model", contener);
        shape.Add(new MeshRenderer(model));
        root.Add(new TView { CollectibleContener = contener, CollectibleModel = shape, VfxType = effect });
    });
}
