using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App;

/// What grows in a module, and in which colours.
internal sealed record SceneryLook(Tones Grass, Model[] Trees, Model[] Hedge, Model[] Flowers)
{
    private static readonly SceneryLook meadow = new(new Tones(0x97DA4F, 0x7CC24A, 0x5E9D3E),
        [App.Trees.Green, App.Trees.Apple, App.Trees.Green], [App.Trees.Bush], [Plants.Daisy, Plants.Clover, Plants.Bluebell]);

    private static readonly SceneryLook woods = new(new Tones(0x6FBF62, 0x4F9B58, 0x33704A),
        [App.Trees.Green], [App.Trees.Bush, App.Trees.Bush, Rocks.Small[0]], [Plants.Mushroom, Plants.Bluebell]);

    private static readonly SceneryLook heights = new(new Tones(0xD8C765, 0xB9A552, 0x857640),
        Rocks.Boulders, [Rocks.Small[0], Rocks.Small[1], Rocks.Small[2]], [Plants.Daisy]);

    /// Flowers on a hundred cells.
    public float Blossom { get; init; } = 90;

    public static SceneryLook Of(ModuleLook look) => look switch
    {
        ModuleLook.woods => woods,
        ModuleLook.heights => heights,
        _ => meadow,
    };
}
