using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>A colour in screen (gamma) space: red, green, blue and alpha from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From a hexadecimal value such as 0xFFBE3C.</summary>
    public static Color Hex(uint rgb, float alpha = 1)
        => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public Color ToGrey()
    {
        var level = R * 0.3f + G * 0.59f + B * 0.11f;
        return new(level, level, level, A);
    }

    public static Color Lerp(Color from, Color to, float share)
        => new(float.Lerp(from.R, to.R, share), float.Lerp(from.G, to.G, share),
            float.Lerp(from.B, to.B, share), float.Lerp(from.A, to.A, share));

    public static Color operator *(Color one, Color other) => new(one.R * other.R, one.G * other.G, one.B * other.B, one.A * other.A);

    /// <summary>The contrast ratio, from 1 (none) to 21. Text needs 4.5.</summary>
    public static float Contrast(Color one, Color other)
    {
        var (dark, light) = (MathF.Min(one.Luminance, other.Luminance), MathF.Max(one.Luminance, other.Luminance));
        return (light + 0.05f) / (dark + 0.05f);
    }

    private float Luminance => Vector3.Dot(new(Linear(R), Linear(G), Linear(B)), new(0.2126f, 0.7152f, 0.0722f));

    private static float Linear(float part) => part <= 0.04045f ? part / 12.92f : MathF.Pow((part + 0.055f) / 1.055f, 2.4f);
}
