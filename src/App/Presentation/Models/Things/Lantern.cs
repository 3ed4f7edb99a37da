using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// A leaning lantern that lights the grass around it.
public static class Lantern
{
    public static readonly Model Model = new("Lantern", s =>
    {
        s.Ink(0x8A5A38, DarkWood).Turn(0, 0, 4).Lathe(8, (.15f, 0), (.09f, .16f), (.075f, 1.9f), (0, 1.93f));
        s.At(.14f, 1.82f, 0).Turn(0, 0, 90).Lathe(7, (0, -.46f), (.055f, -.45f), (.055f, .3f), (0, .31f));
        s.Placed(.5f, 1.24f, 0, 1, Glass);
    });

    /// Round glass between iron ribs, wider than its roof, so that its light shows from above. Half a unit tall.
    internal static void Glass(Sculptor s)
    {
        s.Glow(0xFFDC80).At(0, 0, 0).Lathe(10, (.15f, .05f), (.25f, .15f), (.25f, .27f), (.14f, .42f));
        s.Ink(0x6A6284, 0x3A3450).Lathe(10, (0, -.03f), (.19f, -.02f), (.19f, .06f), (0, .06f))
            .Lathe(8, (.17f, .4f), (.06f, .52f), (0, .53f));
        for (var i = 0; i < 4; i++)
            s.At(0, 0, 0).Turn(0, 45 + i * 90, 0)
                .Tube(4, (.17f, .05f, 0, .028f), (.26f, .15f, 0, .028f), (.26f, .27f, 0, .028f), (.14f, .43f, 0, .028f));
    }

    public static SceneObject Stand(SceneObject parent)
    {
        var post = new SceneObject("Lantern", parent);
        post.Add(new MeshRenderer(Model));
        new SceneObject("Light", post) { LocalPosition = new(.5f, 1.2f, -.2f) }
            .Add(new Lamp { Color = Color.Hex(0xFFB347), Reach = 4.5f, Strength = .8f });
        return post;
    }
}
