using Cairnfall.Stage;

namespace Cairnfall.App;

public static class Trees
{
    /// A crown of five clouds with red apples in it.
    public static readonly Model Apple = new("AppleTree", s =>
    {
        Trunk(s);
        Crown(s, 0x2C7A4A);
        s.Ink(0xF0503C, 0xA82836);
        foreach (var (x, y, z) in new[]
        {
            (-.62f, 2.2f, -.78f), (.2f, 2.0f, -1.02f), (.92f, 2.3f, -.42f), (-.1f, 2.9f, -.72f),
            (.5f, 2.75f, -.72f), (-1.05f, 2.55f, -.1f), (1.0f, 1.95f, .2f),
        })
            s.At(x, y, z).Ball(.12f, 9, 6);
    }) { Sway = .02f };

    public static readonly Model Green = new("Tree", s =>
    {
        Trunk(s);
        Crown(s, 0x256B45);
    }) { Sway = .02f };

    /// Stands at the edge of a walk and hides nobody.
    public static readonly Model Bush = new("Bush", s =>
    {
        foreach (var (x, y, z, radius, leaves) in new[]
        {
            (0f, .34f, 0f, .52f, 0x55B04Cu), (.46f, .28f, .1f, .38f, 0x49A248u), (-.44f, .3f, -.06f, .4f, 0x5DB950u),
        })
            s.Ink(leaves, 0x2C7A4A).At(x, y, z).Turn(0, x * 90, 0).Size(1, .82f, 1).Ball(radius, 10, 7);
    }) { Sway = .05f };

    private static void Trunk(Sculptor s) => s.Ink(0x9A6238, 0x6B3F2C)
        .Lathe(9, (0, -.1f), (.46f, -.08f), (.28f, .16f), (.21f, .8f), (.18f, 1.7f))
        .At(.1f, 1.1f, -.05f).Turn(0, 0, -46).Lathe(7, (.1f, 0), (.07f, .7f));

    private static void Crown(Sculptor s, uint shade)
    {
        foreach (var (x, y, z, radius, leaves) in new[]
        {
            (0f, 2.3f, 0f, 1.05f, 0x58B84Cu), (.76f, 2.05f, .3f, .7f, 0x4CA849u), (-.74f, 2.1f, .2f, .72f, 0x50B04Bu),
            (.08f, 1.95f, -.62f, .7f, 0x66C353u), (-.06f, 2.05f, .7f, .72f, 0x42A048u), (.12f, 3.02f, .04f, .72f, 0x7DD25Bu),
        })
            s.Ink(leaves, shade).At(x, y, z).Turn(0, x * 90, 0).Size(1, .84f, 1).Ball(radius, 12, 8);
    }
}
