using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// The chest's model, with glowing gold inside. The lid's origin is its hinge.
public static class Chest
{
    public static readonly Vector3 Hinge = new(0, .64f, .46f);

    public static readonly Model Body = new("Chest", s =>
    {
        s.Ink(Wood, WoodShade).At(0, .34f, 0).Box(1.36f, .62f, .92f, .05f);
        s.Ink(0x5A3621, 0x3A2218).At(0, .64f, 0).Box(1.2f, .06f, .76f, .02f);
        s.Glow(Gold, .5f).At(0, .66f, 0).Size(1, .35f, 1).Ball(.42f, 12, 6);
        s.Ink(Gold, GoldShade);
        foreach (var x in new[] { -.52f, .52f })
            s.At(x, .34f, 0).Box(.15f, .67f, .98f, .04f);
        s.At(0, .08f, 0).Box(1.42f, .14f, .98f, .04f);
    });

    public static readonly Model Lid = new("ChestLid", s =>
    {
        s.Ink(0xD09A5C, WoodShade).At(0, 0, -.46f).Turn(0, 0, 90)
            .Lathe(14, (0, -.68f), (.42f, -.68f), (.46f, -.64f), (.46f, .64f), (.42f, .68f), (0, .68f));
        s.Ink(Gold, GoldShade);
        foreach (var x in new[] { -.52f, .52f })
            s.At(x, 0, -.46f).Turn(0, 0, 90).Lathe(14, (.47f, -.08f), (.5f, -.06f), (.5f, .06f), (.47f, .08f));
        s.At(0, .02f, -.93f).Box(.26f, .32f, .1f, .04f);
        s.Ink(Eye, Eye).At(0, .03f, -.985f).Ball(.04f, 7, 5);
    });

    public static SceneObject Stand(SceneObject parent)
    {
        var body = new SceneObject("Chest", parent);
        body.Add(new MeshRenderer(Body));
        new SceneObject("Lid", body) { LocalPosition = Hinge }.Add(new MeshRenderer(Lid));
        return body;
    }
}
