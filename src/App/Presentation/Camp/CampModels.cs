using System.Numerics;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The things of the camp on its hilltop. Their fronts face -z, where the camera stands.</summary>
public static class CampModels
{
    public const float PedestalHeight = .24f;

    private const uint Stone = 0xB9B4CC, StoneShade = 0x6F6A8C;

    /// <summary>Level for 8 units around its middle in depth and for three times as many to the sides; then it falls away.</summary>
    public static readonly Model Hilltop = new("Hilltop", s => s.Ink(0x5FA648, 0x1E4A48).Size(3, 1, 1)
        .Lathe(48, (13, -2.4f), (11, -1), (9.5f, -.3f), (8.6f, -.06f), (8, 0), (5, 0), (0, 0)))
        { HasOutline = false, CastsShadow = false, HasSpot = false, IsFloor = true };

    /// <summary>Trodden earth, 1 in radius, with a wavy edge.</summary>
    public static readonly Model Earth = new("Earth", s => s.Bent(
        patch => patch.Ink(0x8C6444, 0x8C6444).Lathe(64, (1.04f, .004f), (.9f, .004f))
            .Ink(0xC29563, 0xC29563).Lathe(64, (1, .012f), (.9f, .012f), (0, .012f)),
        Wavy)) { HasOutline = false, CastsShadow = false, HasSpot = false, IsFloor = true };

    public static readonly Model Grass = new("CampGrass", s =>
    {
        for (var i = 0; i < 5; i++)
            s.Ink(0x6FB84E, 0x3F8442).At(i * .035f - .07f, 0, i % 2 * .04f).Turn(0, 0, 36 - i * 18)
                .Spike(.028f, .15f + i * 7 % 4 * .035f, 4);
    }) { HasOutline = false, CastsShadow = false, HasSpot = false, Sway = .25f };

    public static readonly Model Fir = new("Fir", s =>
    {
        s.Ink(0x7A4C34, 0x4A3030).Lathe(8, (.26f, -.6f), (.17f, .2f), (.14f, 1));
        for (var i = 0; i < 4; i++)
        {
            var radius = 1.25f - i * .25f;
            s.Ink(0x3F9258 + 0x060A02u * (uint)i, 0x184A48).At(0, .7f + i * .72f, 0).Turn(0, i * 40, 0).Bent(
                tier => tier.Lathe(18, (0, .2f), (radius * .9f, 0), (radius, .1f), (radius * .5f, .62f), (0, 1.35f)),
                at => at with { Y = at.Y + .07f * new Vector2(at.X, at.Z).Length() * MathF.Sin(MathF.Atan2(at.Z, at.X) * 9) });
        }
    }) { Sway = .008f };

    public static readonly Model Bush = new("Bush", s => s.Ink(0x4FA452, 0x1F5648)
        .At(0, .25f, 0).Ball(.55f, 12, 7).At(.55f, .12f, -.1f).Ball(.4f, 11, 6).At(-.52f, .1f, -.05f).Ball(.36f, 11, 6)) { Sway = .02f };

    public static readonly Model Pedestal = new("Pedestal", s =>
    {
        s.Ink(0x8F8AA8, StoneShade).Carved(foot => foot.Lathe(13, (1.16f, 0), (1.16f, .07f), (1.08f, .11f), (0, .11f)));
        s.Ink(0xCFC9DC, 0x8A84A8)
            .Lathe(32, (.92f, .08f), (.97f, .14f), (.97f, .2f), (.92f, PedestalHeight), (.8f, PedestalHeight), (0, PedestalHeight));
        s.Painted(mark => mark.Ink(0x9C95B8, 0x9C95B8).At(0, PedestalHeight, 0).Size(1, .15f, 1).Ring(.76f, .022f, 32));
        s.Ink(0x4B8C50, 0x2A5C46).At(-.82f, .1f, -.66f).Size(1, .45f, .7f).Ball(.2f, 9, 5)
            .At(-1, .07f, -.5f).Size(1, .5f, 1).Ball(.14f, 9, 5)
            .At(.98f, .09f, -.5f).Size(1, .45f, 1).Ball(.16f, 9, 5);
    });

    /// <summary>A ring of stones around leaning logs on their embers.</summary>
    public static readonly Model Hearth = new("Hearth", s =>
    {
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 10);
            s.Ink(Stone, StoneShade).Carved(stone => stone.At(sine * .58f, .08f, cosine * .58f).Turn(0, i * 36, i % 3 * 8)
                .Size(1.2f, .85f, .9f).Ball(.15f + i % 3 * .015f, 7, 4));
            if (i % 2 == 0)
                s.Ink(0x4A3030, Leather).At(0, 0, 0)
                    .Tube(7, (sine * .44f, .04f, cosine * .44f, .075f), (sine * .08f, .4f, cosine * .08f, .055f));
        }
        s.Painted(embers => embers.Glow(0xD8501E).At(0, .02f, 0).Size(1, .2f, 1).Ball(.44f, 12, 4));
    });

    /// <summary>One tongue of the fire, with its bright core towards the camera.</summary>
    public static readonly Model Flame = new("Flame", s =>
    {
        Tongue(s.Glow(0xF0641E), 1);
        Tongue(s.Glow(0xF5A028).At(0, .02f, -.12f), .74f);
        Tongue(s.Glow(0xFFE890).At(0, .04f, -.22f), .44f);
    }) { HasOutline = false, CastsShadow = false, HasSpot = false };

    /// <summary>A log to sit on, lying along x.</summary>
    public static readonly Model Seat = new("Seat", s => s
        .Ink(0xA86C3E, 0x8E582E).At(0, .22f, 0).Turn(0, 0, 90).Lathe(12, (.2f, -.62f), (.23f, -.56f), (.22f, 0), (.23f, .56f), (.2f, .62f))
        .Ink(0xF0CF98, 0xF0CF98).Lathe(12, (0, -.63f), (.2f, -.62f), (.2f, .62f), (0, .63f)));

    public static readonly Model RedTent = Tent(0xE8604C, 0x9A3040), BlueTent = Tent(0x4D98EC, 0x2A4E96);

    /// <summary>Three stones stand, the upper one already warm with light; two more wait on the ground.</summary>
    public static readonly Model HalfCairn = new("HalfCairn", s =>
    {
        var height = 0f;
        foreach (var (radius, turn) in new[] { (.95f, 10), (.76f, 70), (.58f, 130) })
        {
            s.Ink(0xCFC9DC, 0x7F7AA0).Carved(stone => stone
                .At((turn % 40 - 20) * .004f, height + radius * .36f, 0).Turn(0, turn, 4 - turn / 20f)
                .Size(1, .5f, .88f).Ball(radius, 9, 6));
            height += radius * .74f;
        }
        s.Glow(0xFFC860, .55f).Carved(stone => stone.At(.02f, height + .14f, 0).Turn(0, 20, 5).Size(1, .56f, .88f).Ball(.38f, 8, 6));
        s.Ink(Stone, StoneShade).Carved(stones => stones.At(1.3f, .13f, -.5f).Turn(0, 30, 14).Size(1, .55f, .9f).Ball(.3f, 8, 5)
            .At(.85f, .08f, -1.05f).Size(1, .6f, .9f).Ball(.19f, 7, 5));
        s.Ink(Moss, 0x4F8A4A).At(-.6f, .5f, -.42f).Size(1, .4f, .8f).Ball(.28f, 9, 5);
    });

    public static readonly Model ShortGarland = Garland(reach: 2.8f, height: 3.1f), LongGarland = Garland(reach: 5.6f, height: 4.7f);

    /// <summary>Two poles, each `reach` units from the middle, with a line of coloured lanterns between them.</summary>
    private static Model Garland(float reach, float height) => new("Garland", s =>
    {
        const float apart = .62f;
        uint[] lights = [0xFFC860, 0xF08A60, 0x8FD8C0, 0xFFC860, 0xD890E8];
        s.Both(pole => pole.Ink(Leather, DarkWood)
            .Tube(7, (reach, -.2f, 0, .1f), (reach - .05f, height / 2, 0, .07f), (reach, height + .12f, 0, .06f)));
        s.Painted(line => line.Ink(Socket, Socket).Tube(4, Knot(-reach), Knot(-reach / 2), Knot(0), Knot(reach / 2), Knot(reach)));
        var count = (int)(2 * reach / apart) - 1;
        for (var i = 0; i < count; i++)
        {
            var knot = Knot((i - (count - 1) / 2f) * apart);
            s.Glow(lights[i % lights.Length]).At(knot.X, knot.Y - .13f, 0).Size(1, 1.15f, 1).Ball(.105f, 10, 6);
        }

        (float X, float Y, float Z, float Radius) Knot(float x) => (x, height - .7f * (1 - x * x / (reach * reach)), 0, .015f);
    });

    private static Vector3 Wavy(Vector3 at)
    {
        var angle = MathF.Atan2(at.Z, at.X);
        var reach = 1 + .06f * MathF.Sin(angle * 5) + .035f * MathF.Sin(angle * 9 + 1);
        return new(at.X * reach, at.Y, at.Z * reach);
    }

    private static void Tongue(Sculptor s, float size) => s.Size(size, size, size * .7f)
        .Lathe(12, (0, 0), (.2f, .06f), (.3f, .24f), (.27f, .44f), (.15f, .7f), (.05f, .92f), (0, 1.08f));

    /// <summary>A round tent with a hem, crossed poles and an open door.</summary>
    private static Model Tent(uint cloth, uint shade) => new("Tent", s =>
    {
        s.Ink(Cream, 0xC9AE7C).Lathe(20, (1.42f, 0), (1.02f, .62f), (.55f, 1.45f), (.1f, 2.25f));
        s.Ink(cloth, shade).Lathe(20, (1.46f, 0), (1.2f, .38f)).Lathe(20, (.66f, 1.34f), (.62f, 1.4f), (.12f, 2.28f), (0, 2.3f));
        for (var i = 0; i < 3; i++)
            s.Ink(Wood, WoodShade).At(0, 2.15f, 0).Turn(0, i * 120 + 20, 17).Lathe(6, (.04f, 0), (.035f, .55f), (0, .57f));
        s.Painted(door => door.Glow(0x8A4038, .8f).At(0, 0, 0)
            .Triangle(new(-.48f, .02f, -1.47f), new(0, 1.28f, -.72f), new(.48f, .02f, -1.47f)));
        s.Both(flap => flap.Ink(cloth, shade).Tube(7, (.56f, 0, -1.42f, .11f), (.34f, .55f, -1.12f, .08f), (0, 1.32f, -.7f, .05f)));
    });
}
