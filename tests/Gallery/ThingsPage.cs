/*
 * Sets out models in rows on a small ground, so that their shapes and sizes can be compared. There
 * are two separate pages, Build and BuildOddities, and each makes its own camera, light and ground
 * before it places anything. Plain models go through Studio.Thing; the chest, lantern and arch
 * place themselves in an object made for them.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>All props and plants, from the match's angle but nearer.</summary>
internal static class ThingsPage
{
    public static void Build()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.5f), 48);
        Studio.Light();
        Studio.Ground("""
            ............
            ............
            ............
            ,,,,,,,,,,,,
            ............
            ....~~~~....
            ....~~~~....
            ............
            """);
        Studio.Thing(Trees.Apple, -8.6f, 3.6f);
        Studio.Thing(Trees.Green, 8.8f, 3.4f, 70);
        Studio.Thing(Hedges.Meadow.Blooming[0], 6.2f, 4.6f);
        foreach (var part in new[] { Gate.Frame, Gate.Bars, Gate.Lights })
            Studio.Thing(part, -4, 4.4f);
        // This place has the same position as the three gate parts above, so the lantern hangs on
        // that gate; they must be moved together.
        Lantern.Hang(new SceneObject("Place") { Position = new Vector3(-4, 0, 4.4f) }, isRight: true);
        AltarArch.Stand(new SceneObject("Place") { Position = new Vector3(2, 0, 4.4f) });
        Model[] row = [Crates.Basic, Crates.Health, Crates.Powder, Barrels.Powder, Dummy.Model];
        // Five models 2.4 apart reach from x -8 to 1.6, which leaves the chest at 4.4 free.
        for (var i = 0; i < row.Length; i++)
            Studio.Thing(row[i], -8 + i * 2.4f, 0.9f, 14);
        Chest.Stand(new SceneObject("Place") { Position = new Vector3(4.4f, 0, 0.9f), Rotation = Angles.Euler(0, 10, 0) });
        Studio.Thing(Treasures.Coin, 8.2f, 0.8f, 20);
        Studio.Thing(Treasures.Heart, 9.2f, 0.8f);
        Studio.Thing(Treasures.Energy, 10.2f, 0.8f);
        // One pass places a boulder, a small rock, a fence and a flower, so each list needs at
        // least three entries. The growing yaw shows the rocks from different sides.
        for (var i = 0; i < 3; i++)
        {
            Studio.Thing(Rocks.Boulders[i], -9.4f + i * 2.1f, -2.3f, i * 40);
            Studio.Thing(Rocks.Small[i], 5.6f + i * 1.1f, -1.8f, i * 70);
            Studio.Thing(Fence.Model, 6 + i * 2, -3.6f);
            Studio.Thing(new[] { Plants.Daisy, Plants.Clover, Plants.Bluebell }[i], -2.2f + i * 0.7f, -1.6f);
        }
        Studio.Thing(Plants.Mushroom, 0.4f, -1.6f, 0, 1.6f);
    }

    /// <summary>What differs from match to match: the jokes, jars and boxes.</summary>
    public static void BuildOddities()
    {
        Studio.MatchCamera(new Vector3(0, 0.5f, 0.5f), 40);
        Studio.Light();
        Studio.Ground(string.Join('\n', Enumerable.Repeat(new string('.', 12), 8)));
        Model[][] rows = [MeadowModels.Jars, Jokes.All, [.. Crates.Plain, Crates.Health, Crates.Powder]];
        foreach (var (index, row) in rows.Index())
        {
            for (var i = 0; i < row.Length; i++)
                Studio.Thing(row[i], i * 3 - 6, 3.2f - index * 3);
        }
    }
}
