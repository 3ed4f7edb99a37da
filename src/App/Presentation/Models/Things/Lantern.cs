using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>A leaning lantern that lights the grass around it.</summary>
public static class Lantern
{
    public static readonly Model Model = new("Lantern", s =>
    {
        s.Ink(0x8A5A38, DarkWood).Turn(0, 0, 4).Lathe(8, (.15f, 0), (.09f, .16f), (.075f, 1.9f), (0, 1.93f));
        s.At(.14f, 1.82f, 0).Turn(0, 0, 90).Lathe(7, (0, -.46f), (.055f, -.45f), (.055f, .3f), (0, .31f));
        s.Placed(.5f, 1.24f, 0, 1, Glass);
    });

    /// <summary>A lantern on an iron arm that grows out of a gate's right post and reaches over the wall. In the gate's space.</summary>
    private static readonly Model OnGate = new("GateLantern", s =>
    {
        s.Ink(Iron, IronShade).At(2.77f, .86f, 0).Box(.12f, .42f, .34f, .04f).At(0, 0, 0)
            .Tube(6, (2.76f, .98f, 0, .06f), (2.98f, 1.08f, 0, .055f), (3.16f, 1.6f, 0, .05f), (3.44f, 1.72f, 0, .05f),
                (3.56f, 1.5f, 0, .04f));
        s.Placed(3.56f, .74f, 0, 1.4f, glass => Glass(glass, 0xFFC858, GoldShade));
        s.Ink(0xFFD870, GoldShade).At(3.56f, 1.3f, 0).Lathe(8, (.26f, 0), (.21f, .08f), (.07f, .2f), (0, .27f));
    }) { HasSpot = false };

    /// <summary>Round glass between iron ribs, wider than its roof, so that its light shows from above. Half a unit tall.</summary>
    internal static void Glass(Sculptor s) => Glass(s, 0x6A6284, 0x3A3450);

    private static void Glass(Sculptor s, uint rib, uint shade)
    {
        s.Glow(0xFFDC80).At(0, 0, 0).Lathe(10, (.15f, .05f), (.25f, .15f), (.25f, .27f), (.14f, .42f));
        s.Ink(rib, shade).Lathe(10, (0, -.03f), (.19f, -.02f), (.19f, .06f), (0, .06f))
            .Lathe(8, (.17f, .4f), (.06f, .52f), (0, .53f));
        for (var i = 0; i < 4; i++)
            s.At(0, 0, 0).Turn(0, 45 + i * 90, 0)
                .Tube(4, (.17f, .05f, 0, .028f), (.26f, .15f, 0, .028f), (.26f, .27f, 0, .028f), (.14f, .43f, 0, .028f));
    }

    /// <summary>Hangs a lantern beside a gate, from the right post or from the left one.</summary>
    public static SceneObject Hang(SceneObject gate, bool isRight)
    {
        var arm = new SceneObject("Lantern", gate) { LocalRotation = Angles.Euler(0, isRight ? 0 : 180, 0) };
        arm.Add(new MeshRenderer(OnGate));
        new SceneObject("Light", arm) { LocalPosition = new(3.5f, 1.2f, 0) }
            .Add(new Lamp { Color = Color.Hex(0xFFB347), Reach = 4.5f, Strength = .8f });
        return arm;
    }
}
