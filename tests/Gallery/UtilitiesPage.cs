/*
 * Lays out one example of each small helper in a row, with its name on a sign, and adds the
 * shortened numbers and the frame rate counter. Build places everything in one pass. After that
 * the components move by themselves, except for the coin, which removes itself and is put back by
 * DropCoin on a timer.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// The designer's aids, from left to right: a material by quality, a scrolling pattern, a time limit, a change of parent. Above them
/// large numbers as a counter would shorten them, and in the corner the frame rate.
/// </summary>
internal static class UtilitiesPage
{
    private const float CoinSeconds = 2;

    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0), 40);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 12), 6)));
        // The same rock twice, each with its quality set by hand, so both materials show at once.
        // Medium shares the material of High.
        foreach (var quality in (GraphicsQuality[])[GraphicsQuality.Low, GraphicsQuality.High])
        {
            var rock = Studio.Thing(Rocks.Boulders[0], -6.5f, quality == GraphicsQuality.Low ? -1 : 1.6f);
            rock.Add(new QualityMaterialUpdater(rock.Get<MeshRenderer>()!,
                new([GraphicsQuality.Medium, GraphicsQuality.High], Tint(0xFFC652)), new([GraphicsQuality.Low], Tint(0x8FE3F2)))
            {
                Quality = quality,
            });
        }
        var lane = new SceneObject("Lane") { Position = new Vector3(-2.2f, 0, -2) };
        lane.Add(new GroundMark { Shape = MarkShape.Lane, Length = 5, Width = 2, Material = MarkLooks.Friend });
        lane.Add(new UVscroll { ScrollSpeedX = 0, ScrollSpeedY = 1 });
        DropCoin();
        // The stump turns, so that the change of parent can be seen: a crate that belongs to it is
        // carried round.
        var table = Studio.Thing(Wayside.Stump, 6.4f, 0);
        table.Add<Turning>();
        Studio.Thing(Crates.Basic, 6.4f, 1.6f, size: 0.6f).Add(new SetParent(table));
        // The order must match the examples from left to right. Steps of 4.3 from -6.5 give x =
        // -6.5, -2.2, 2.1 and 6.4, which is where they stand.
        string[] names = [nameof(QualityMaterialUpdater), nameof(UVscroll), nameof(DestroyMe), nameof(SetParent)];
        for (var i = 0; i < names.Length; i++)
            Studio.Sign(StringUtils.SplitStringByCapitalLetters(names[i]), -6.5f + i * 4.3f, -3);
        // These have to be long, as seven billion does not fit into an int.
        long[] numbers = [999, 1_500, 20_400_000, 7_000_000_000];
        for (var i = 0; i < numbers.Length; i++)
            Studio.Sign(numbers[i].ToUnitString(), -6.5f + i * 4.3f, 4.4f);
        Show.Device.IsDevelopment = true;
        OnScreenFpsCounter.Create();
    }

    private static void DropCoin()
    {
        Studio.Thing(Treasures.Coin, 2.1f, 0, size: 2).Add(new DestroyMe(CoinSeconds));
        // The coin lasts 2 seconds and the next one falls after 3, so the place is empty for one
        // second and the removal can be seen.
        Show.Tweens.After(CoinSeconds + 1, DropCoin);
    }

    private static Material Tint(uint color)
    {
        var material = new Material();
        material.Set("_Color", Color.Hex(color));
        return material;
    }
}
