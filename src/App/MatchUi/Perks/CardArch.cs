using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The stone arch over the cards. From its feet up, it lights while the cards roll and goes out as the time runs down.</summary>
public sealed class CardArch : Behaviour
{
    /// <summary>Stones on each side of the keystone.</summary>
    private const int Side = 8;

    /// <summary>Canvas units: the arch's reach from its centre between the feet, and a stone's picture.</summary>
    private const float HalfWidth = 826, Height = 770, StoneSize = 205, KeystoneSize = 250;

    /// <summary>Above 2 the ellipse gets shoulders, which leaves room for the outer cards.</summary>
    private const float Squareness = 2.7f;

    private static readonly Vector2[] places = Places();
    private static readonly Color unlit = Color.Hex(0x8C86B4);

    /// <summary>The pictures of the stones, from the left foot over the keystone to the right foot.</summary>
    internal static readonly Still[] Stills =
        [.. places.Select((place, i) => AltarArch.StillOfStone(HeightOf(i), Lean(place), hasRune: i != Side))];

    private readonly Picture[] stones = new Picture[places.Length];
    private readonly bool[] isLit = new bool[places.Length];

    /// <summary>The label of the countdown lies on it.</summary>
    public Rect Keystone => stones[Side].Rect;

    public static CardArch Create(Rect parent, float footHeight)
    {
        var rect = parent.AddRect("Arch").PinCenter(At.Center, 0, footHeight, 0, 0);
        var arch = rect.Object.Add<CardArch>();
        foreach (var i in Enumerable.Range(0, places.Length).OrderBy(HeightOf))
        {
            arch.stones[i] = rect.AddPicture("Stone", Stills[i]);
            arch.stones[i].Rect.PinCenter(At.Center, places[i].X, places[i].Y, SizeOf(i), SizeOf(i));
            arch.Paint(i);
        }
        return arch;
    }

    /// <summary>Lights the stones between two shares of the arch's height: 0 is the feet, 1 the keystone.</summary>
    public void Light(float from, float to)
    {
        for (var i = 0; i < stones.Length; i++)
        {
            var share = (HeightOf(i) + 1f) / (Side + 1);
            if (isLit[i] == (from < share && share <= to))
                continue;
            isLit[i] = !isLit[i];
            Paint(i);
            stones[i].Object.KillTweens(complete: true);
            stones[i].Object.PunchScale(new Vector3(isLit[i] ? 0.16f : -0.08f), 0.3f, vibrato: 4, elasticity: 0.4f).Unscaled();
        }
    }

    internal static float SizeOf(int stone) => stone == Side ? KeystoneSize : StoneSize;

    private static int HeightOf(int stone) => Side - Math.Abs(stone - Side);

    /// <summary>Degrees by which a stone is rolled to point at the arch's centre.</summary>
    private static float Lean(Vector2 place) => -Angles.Degrees(MathF.Atan2(place.X, place.Y));

    /// <summary>Evenly spaced along the curve.</summary>
    private static Vector2[] Places()
    {
        const int steps = 400;
        var points = Enumerable.Range(0, steps + 1).Select(step => PointAt(MathF.PI / 2 * step / steps)).ToList();
        var lengths = new float[points.Count];
        for (var i = 1; i < points.Count; i++)
            lengths[i] = lengths[i - 1] + Vector2.Distance(points[i], points[i - 1]);
        var right = Enumerable.Range(0, Side)
            .Select(stone => points[Array.FindIndex(lengths, length => length >= lengths[^1] * stone / (Side + 0.2f))]).ToList();
        return [.. right.Select(point => point with { X = -point.X }), new(0, Height), .. Enumerable.Reverse(right)];
    }

    private static Vector2 PointAt(float angle) => new(
        HalfWidth * MathF.Pow(MathF.Abs(MathF.Cos(angle)), 2 / Squareness), Height * MathF.Pow(MathF.Sin(angle), 2 / Squareness));

    private void Paint(int stone)
    {
        stones[stone].IsGrey = !isLit[stone];
        stones[stone].Color = isLit[stone] ? Color.White : unlit;
    }
}
