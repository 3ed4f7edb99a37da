using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The mounds and containers of heaps of coins, gems and tokens. Each stands on the ground and faces -z.</summary>
public static class HeapModels
{
    /// <summary>The upper half of a ball of radius 1; it fills the gaps between the pieces of a heap.</summary>
    public static Model Mound(uint color, uint shade)
        => new("Mound", s => s.Ink(color, shade).Ball(1, 14, 6, from: .5f)) { IsLarge = true };

    /// <summary>Its mouth is 1.2 high.</summary>
    public static Model Pouch(uint cloth, uint shade) => new("Pouch", s => s
        .Ink(cloth, shade)
        .Lathe(18, (0, 0), (.5f, 0), (.74f, .14f), (.8f, .4f), (.7f, .68f), (.46f, .9f), (.42f, .98f),
            (.56f, 1.14f), (.5f, 1.2f), (0, 1.1f))
        .At(0, 1.16f, 0).Ring(.54f, .08f, 18)
        .Ink(0xF7DFA8, 0xD9A85C).At(0, .93f, 0).Ring(.46f, .06f, 18).Stud(-.12f, .92f, -.5f, .09f)
        .At(0, 0, 0).Tube(6, (-.12f, .9f, -.52f, .04f), (-.26f, .76f, -.64f, .04f), (-.3f, .54f, -.74f, .055f))
        .Tube(6, (-.1f, .9f, -.52f, .04f), (.02f, .78f, -.66f, .04f), (.04f, .62f, -.76f, .055f))) { IsLarge = true };

    /// <summary>Its rim is 0.8 high.</summary>
    public static readonly Model Basket = new("Basket", s =>
    {
        s.Ink(0x8A5A2C, 0x8A5A2C).Lathe(18, (0, 0), (.72f, 0), (.95f, .78f), (0, .78f)).Ink(0xF2CB7E, 0xC8924A);
        for (var row = 0; row < 4; row++)
        {
            for (var i = 0; i < 14; i++)
            {
                var (degrees, radius) = ((i + row % 2 * .5f) * 360 / 14, .76f + row * .05f);
                var (sine, cosine) = MathF.SinCos(Angles.Radians(degrees));
                s.At(sine * radius, .16f + row * .16f, cosine * radius).Turn(0, degrees, 0).Size(2.2f, 1, .7f).Ball(.095f, 8, 5);
            }
        }
        s.Ink(0xDDA85C, 0xA8703A).At(0, .05f, 0).Ring(.74f, .07f, 18).At(0, .79f, 0).Ring(.96f, .09f, 20)
            .At(0, 0, 0).Both(handle => handle.Tube(8, (.94f, .8f, -.26f, .06f), (1.08f, 1.06f, -.16f, .06f), (1.08f, 1.06f, .16f, .06f),
                (.94f, .8f, .26f, .06f)));
    }) { IsLarge = true };

    /// <summary>Its rim is 1.2 high.</summary>
    public static readonly Model Cart = new("Cart", s =>
    {
        for (var plank = 0; plank < 3; plank++)
        {
            s.Ink(plank == 1 ? 0xB9783Fu : 0xD09A5Cu, WoodShade).At(0, .55f + plank * .25f, 0)
                .Box(2.1f + plank * .14f, .25f, 1.3f + plank * .08f, .05f, 1.04f);
        }
        s.Ink(0x8C97B2, 0x565E78).Both(band => band.At(.92f, .81f, 0).Turn(0, 0, -13).Box(.15f, .82f, 1.56f, .04f));
        foreach (var z in (float[])[-.84f, .84f])
            s.Both(wheel => Wheel(wheel, .55f, z));
    }) { IsLarge = true };

    /// <summary>Its mouth is 1.55 high.</summary>
    public static readonly Model Jar = new("Jar", s => s
        .Ink(0xC9CCD8, RockShade)
        .Lathe(16, (0, 0), (.55f, 0), (.6f, .1f), (.86f, .45f), (.92f, .8f), (.8f, 1.14f), (.58f, 1.34f), (.6f, 1.46f), (0, 1.46f))
        .At(0, 1.5f, 0).Ring(.63f, .12f, 16).At(0, 0, 0)
        .Both(ear => ear.Tube(8, (.62f, 1.32f, 0, .08f), (.96f, 1.34f, 0, .09f), (1.06f, 1.06f, 0, .09f), (.88f, .8f, 0, .08f)))
        .Ink(0xB58CFF, 0x7B46D6).At(0, 1.14f, 0).Ring(.78f, .055f, 16).At(0, .36f, 0).Ring(.79f, .055f, 16)
        .Ink(0xFFF0A0, Gold).Relief(new(0, .74f, -.92f), .08f, SignModels.Star(.29f), .03f)
        .Ink(0x9ED45E, 0x5E9D3E).At(-.58f, .05f, -.36f).Size(1.4f, .8f, 1).Ball(.22f, from: .4f)) { IsLarge = true };

    /// <summary>Like the hero card's sign, with a sword on blue.</summary>
    public static readonly Model ItemCard = new("Item card", s => s
        .Ink(0xFFF6E2, 0xF2DDB4).Box(.76f, 1, .07f, .035f)
        .Painted(face => face
            .Ink(0x7CC8FF, 0x3D86E8).At(0, 0, -.02f).Box(.62f, .86f, .06f, .03f)
            .Ink(White, Steel).Relief(new(0, .1f, -.055f), .02f, [0, .28f, -.075f, .18f, -.075f, -.2f, .075f, -.2f, .075f, .18f])
            .Ink(Gold, Gold).At(0, -.13f, -.055f).Box(.34f, .07f, .03f).At(0, -.24f, -.055f).Box(.07f, .2f, .03f)));

    private static void Wheel(Sculptor s, float x, float z)
    {
        const float radius = .36f, hub = radius + .07f;
        s.Ink(0xA86A36, DarkWood).At(x, hub, z).Turn(90, 0, 0).Ring(radius, .08f, 16).Ink(0xD09A5C, Wood);
        for (var spoke = 0; spoke < 3; spoke++)
            s.At(x, hub, z).Turn(0, 0, 15 + spoke * 60).Box(.08f, radius * 2, .07f, .02f);
        s.Ink(Gold, GoldShade).Stud(x, hub, z, .12f);
    }
}
