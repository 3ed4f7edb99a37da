/*
 * Supplies the named lights that scenery looks refer to, and shifts a light according to how far
 * along the road a place lies. Some presets stand alone, while others are copies of GreenShade or
 * GoldenEvening with a few values changed. After blends a given light towards a later version of
 * itself and back, in a cycle that repeats along the road.
 */
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The light of each landscape, and of places with a mood of their own.</summary>
internal static class Daylights
{
    /// <summary>
    /// Static fields are initialised from top to bottom, so GreenShade and GoldenEvening must stay
    /// above the presets copied from them. A copy keeps what it does not name: MistyShade still has
    /// GreenShade's Direction and Far, so a change to GreenShade reaches it too.
    /// </summary>
    public static readonly Daylight
        LateMorning = new(),
        BlossomMorning = new()
        {
            Direction = new(-0.85f, 1, 0.24f), Sun = new(0.89f, 0.74f, 0.6f), Sky = new(0.36f, 0.35f, 0.49f), Water = new(1, 0.96f, 1),
        },
        Afternoon = new()
        {
            Direction = new(-0.9f, 1, 0.46f), Sun = new(0.94f, 0.75f, 0.48f), Sky = new(0.31f, 0.35f, 0.49f),
            Water = new(0.96f, 0.96f, 0.98f), Vignette = 0.42f,
        },
        GreenShade = new()
        {
            Direction = new(-0.42f, 1, 0.3f), Sun = new(0.92f, 0.82f, 0.5f), Sky = new(0.31f, 0.39f, 0.49f),
            Water = new(0.66f, 0.84f, 0.74f), Far = Color.Hex(0x2C6A5A), Vignette = 0.65f,
        },
        MistyShade = GreenShade with
        {
            Sun = new(0.76f, 0.8f, 0.62f), Sky = new(0.32f, 0.43f, 0.56f), Water = new(0.64f, 0.84f, 0.86f), Vignette = 0.75f,
        },
        RoseShade = GreenShade with { Sun = new(0.95f, 0.76f, 0.54f), Sky = new(0.34f, 0.36f, 0.52f), Water = new(0.74f, 0.8f, 0.84f) },
        AmberShade = GreenShade with { Direction = new(-0.8f, 1, 0.4f), Sun = new(1, 0.8f, 0.44f), Sky = new(0.32f, 0.36f, 0.47f) },
        GoldenEvening = new()
        {
            Direction = new(-1, 1, 0.42f), Sun = new(0.92f, 0.72f, 0.44f), Sky = new(0.29f, 0.3f, 0.5f),
            Water = new(1.3f, 0.95f, 1), Far = Color.Hex(0xF6CFB4), Vignette = 0.5f,
        },
        HighSun = GoldenEvening with { Direction = new(-0.7f, 1, 0.34f), Sun = new(0.94f, 0.78f, 0.52f), Sky = new(0.32f, 0.34f, 0.48f) },
        FirstStar = GoldenEvening with
        {
            Direction = new(-1.1f, 1, 0.5f), Sun = new(0.86f, 0.62f, 0.46f), Sky = new(0.31f, 0.31f, 0.57f), Vignette = 0.65f,
        },
        Embers = GoldenEvening with
        {
            Direction = new(-1, 1, 0.3f), Sun = new(0.98f, 0.58f, 0.36f), Sky = new(0.34f, 0.27f, 0.44f), Far = Color.Hex(0x9A3C3C),
            Vignette = 0.85f,
        },
        Firelight = GreenShade with { Sun = new(1, 0.78f, 0.48f), Sky = new(0.29f, 0.35f, 0.5f), Vignette = 0.9f },
        Moonlight = GreenShade with
        {
            Sun = new(0.6f, 0.64f, 0.7f), Sky = new(0.36f, 0.36f, 0.58f), Water = new(0.66f, 0.74f, 0.95f), Vignette = 0.85f,
        },
        Dusk = new()
        {
            Direction = new(-0.85f, 1, 0.4f), Sun = new(0.82f, 0.64f, 0.48f), Sky = new(0.29f, 0.37f, 0.56f),
            Water = new(0.78f, 0.86f, 0.98f), Far = Color.Hex(0x3C6A9A), Vignette = 0.8f,
        };

    /// <summary>The length of road along which the light grows late and early again, in units.</summary>
    private const float Day = 900;

    /// <summary>
    /// Factors for the latest point of the cycle: After multiplies Sun by warmer and Sky by bluer,
    /// then blends the result in by degrees.
    /// </summary>
    private static readonly Color warmer = new(1.05f, 0.93f, 0.8f), bluer = new(0.97f, 0.97f, 1.12f);

    /// <summary>The light of a place that begins `road` units from the match's start: it grows late on the way, and early again.</summary>
    public static Daylight After(float road, Daylight light)
    {
        // A cosine wave from 0 to 1 and back, so the light changes without a jump where one cycle
        // meets the next. A road of 0 gives 0, 225 gives 0.5, 450 gives 1, and 900 gives 0 again.
        var late = 0.5f - 0.5f * MathF.Cos(road / Day * MathF.Tau);
        // Only X of the direction grows, so the light leans farther to the side it already comes
        // from: -0.8 becomes -1 at full lateness. Water, Far and Vignette are equal in both
        // lights.
        return Daylight.Lerp(light, light with
        {
            Direction = light.Direction with { X = light.Direction.X * 1.25f }, Sun = light.Sun * warmer, Sky = light.Sky * bluer,
        }, late);
    }
}
