/*
 * Scatters grass by random tries and rejection, giving one array of transforms for each strip.
 * Strips are filled near to far from one shared Random, so changing their order changes the
 * meadow. Tufts keep the random order of their tries, which lets a caller draw a prefix of a strip
 * as thinner grass.
 */
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Places grass tufts: dense in some places, thin in others, never on a path, in water or in a clearing.</summary>
internal static class GroundGrowth
{
    public const float StripDepth = 4;

    public static Matrix4x4[][] Plant(GroundPlan plan, GroundFields fields)
    {
        if (plan.Tuft is null)
            return [];
        var random = new Random(plan.Seed + (int)plan.Begins);
        var strips = new Matrix4x4[(int)MathF.Ceiling(plan.Everything.Height / StripDepth)][];
        for (var i = 0; i < strips.Length; i++)
            strips[i] = [.. Strip(plan, fields, i * StripDepth + plan.Everything.Min.Y, random)];
        return strips;
    }

    private static IEnumerable<Matrix4x4> Strip(GroundPlan plan, GroundFields fields, float near, Random random)
    {
        var area = plan.Everything;
        for (var tries = (int)(area.Width * StripDepth * plan.Tufts); tries > 0; tries--)
        {
            var at = new Vector2(area.Min.X + random.NextSingle() * area.Width, near + random.NextSingle() * StripDepth);
            var (turn, size) = (random.NextSingle() * MathF.Tau, 0.75f + 0.55f * random.NextSingle());
            var field = fields.At(at);
            var isBare = field.X > 0.47f || field.Y > 0.42f || field.W is > 0.4f or < 0.125f;
            var isVerge = field.X > 0.3f;
            // A tone of 0.5 keeps 35% of the tries, and 0.3 or 0.7 keeps 91%; a verge starts at
            // 80%. The far edge is tested because the last strip may reach past it.
            if (isBare || at.Y > area.Max.Y || random.NextSingle() > (isVerge ? 0.8f : 0.35f) + 2.8f * MathF.Abs(field.Z - 0.5f))
                continue;
            if (plan.Clearings.Any(clearing => Vector2.Distance(clearing.Middle, at) < clearing.Radius))
                continue;
            yield return Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at.X, 0, at.Y);
        }
    }
}
