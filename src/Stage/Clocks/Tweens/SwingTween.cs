using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A shake or punch around the start value, where it ends. `offset` maps the share of time to an offset, 0 at both ends.</summary>
internal sealed class SwingTween(object? owner, Log log, Func<Vector3> get, Action<Vector3> set, float seconds, Func<float, Vector3> offset)
    : Tween(owner, log), IEased
{
    private Vector3 rest;

    public Ease Ease { private get; set; } = Eases.Linear;

    private protected override double Seconds => seconds;

    private protected override void TakeStart() => rest = get();

    private protected override void Show(double time, bool back)
    {
        var share = Ease((float)(time / RoundLength));
        set(share is <= 0 or >= 1 ? rest : rest + offset(share));
    }

    /// <summary>Moves through random points, each roughly opposite the last, give or take `randomness` degrees.</summary>
    public static Func<float, Vector3> Shaking(float seconds, Vector3 strength, int vibrato, float randomness, bool fadeOut, Random random)
    {
        var swings = Math.Max(1, (int)MathF.Round(seconds * vibrato));
        var points = new Vector3[swings + 2];
        var angle = random.NextSingle() * 360;
        for (var i = 1; i <= swings; i++)
        {
            angle += 180 + (random.NextSingle() * 2 - 1) * randomness;
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            var weaker = fadeOut ? 1 - (i - 1f) / swings : 1;
            points[i] = strength * new Vector3(cos, sin, (random.NextSingle() * 2 - 1) * randomness / 180) * weaker;
        }
        return share =>
        {
            var at = share * (swings + 1);
            var point = Math.Min((int)at, swings);
            return Vector3.Lerp(points[point], points[point + 1], at - point);
        };
    }

    /// <summary>Swings out by `amount`, back past the start by the elasticity's share, and so on, weaker each time.</summary>
    public static Func<float, Vector3> Punching(float seconds, Vector3 amount, int vibrato, float elasticity)
    {
        var swings = Math.Max(1, (int)MathF.Round(seconds * vibrato));
        return share =>
        {
            var wave = MathF.Sin(share * swings * MathF.PI) * (1 - (int)(share * swings) / (float)swings);
            return amount * (wave < 0 ? wave * elasticity : wave);
        };
    }
}
