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
        s.Glow(0xFFD070).At(.5f, 1.45f, 0).Box(.26f, .3f, .26f, .07f);
        s.Ink(0x5A5470, 0x3A3450).At(.5f, 1.64f, 0).Lathe(7, (.22f, 0), (.08f, .14f), (0, .16f))
            .At(.5f, 1.27f, 0).Lathe(7, (0, -.03f), (.17f, -.02f), (.15f, .05f));
    });

    public static SceneObject Stand(SceneObject parent)
    {
        var post = new SceneObject("Lantern", parent);
        post.Add(new MeshRenderer(Model));
        new SceneObject("Light", post) { LocalPosition = new(.5f, 1.2f, -.2f) }
            .Add(new Lamp { Color = Color.Hex(0xFFB347), Reach = 4.5f, Strength = .8f });
        return post;
    }
}
