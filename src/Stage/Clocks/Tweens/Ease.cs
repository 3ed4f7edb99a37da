namespace Cairnfall.Stage;

/// <summary>An easing function from the share of time to the share of distance. It may leave 0..1.</summary>
public delegate float Ease(float t);

/// <summary>The standard eases. In starts slowly; Out ends slowly.</summary>
public static class Eases
{
    private const float Overshoot = 1.70158f;

    public static readonly Ease Linear = t => t;
    public static readonly Ease InSine = t => 1 - MathF.Cos(t * MathF.PI / 2);
    public static readonly Ease InQuad = t => t * t;
    public static readonly Ease InCubic = t => t * t * t;
    public static readonly Ease InQuart = t => t * t * t * t;
    public static readonly Ease InExpo = t => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static readonly Ease InCirc = t => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t));
    public static readonly Ease InBack = InBackBy(Overshoot);

    public static readonly Ease OutSine = Reverse(InSine);
    public static readonly Ease OutQuad = Reverse(InQuad);
    public static readonly Ease OutCubic = Reverse(InCubic);
    public static readonly Ease OutQuart = Reverse(InQuart);
    public static readonly Ease OutQuint = t => 1 - MathF.Pow(1 - t, 5);
    public static readonly Ease OutExpo = Reverse(InExpo);
    public static readonly Ease OutCirc = Reverse(InCirc);
    public static readonly Ease OutBack = Reverse(InBack);
    public static readonly Ease OutBounce = Bounce;

    public static readonly Ease InOutSine = Both(InSine);
    public static readonly Ease InOutQuad = Both(InQuad);

    public static Ease InBackBy(float overshoot) => t => t * t * ((overshoot + 1) * t - overshoot);
    public static Ease OutBackBy(float overshoot) => Reverse(InBackBy(overshoot));

    /// <summary>
    /// Goes between the two ends `count` times; an even count ends where it began.
    /// `power` is the share by which the flashes weaken over time; below 0 they start weak.
    /// </summary>
    public static Ease Flash(int count, float power = 0) => t =>
    {
        var flash = Math.Min((int)(t * count), count - 1);
        var within = t * count - flash;
        var strength = power >= 0 ? 1 - power * t : 1 + power * (1 - t);
        return strength * (flash % 2 == 0 ? within : 1 - within);
    };

    private static Ease Reverse(Ease ease) => t => 1 - ease(1 - t);

    private static Ease Both(Ease ease) => t => t < 0.5f ? ease(2 * t) / 2 : 1 - ease(2 - 2 * t) / 2;

    /// <summary>Four falls, each bounce a quarter as high as the one before.</summary>
    private static float Bounce(float t)
    {
        const float fall = 1 / 2.75f;
        if (t < fall)
            return t * t / (fall * fall);
        var (middle, height) = t < 2 * fall ? (1.5f * fall, 0.75f) : t < 2.5f * fall ? (2.25f * fall, 0.9375f) : (2.625f * fall, 0.984375f);
        var away = (t - middle) / fall;
        return away * away + height;
    }
}
