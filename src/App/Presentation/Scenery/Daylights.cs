using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The light of each landscape, and of places with a mood of their own.
internal static class Daylights
{
    public static readonly Daylight
        LateMorning = new(),
        GreenShade = new()
        {
            Direction = new(-0.42f, 1, 0.3f), Sun = new(0.92f, 0.82f, 0.5f), Sky = new(0.31f, 0.39f, 0.49f),
            Water = new(0.66f, 0.84f, 0.74f), Far = Color.Hex(0x2C6A5A), Vignette = 0.65f,
        },
        GoldenEvening = new()
        {
            Direction = new(-1, 1, 0.42f), Sun = new(0.92f, 0.72f, 0.44f), Sky = new(0.29f, 0.3f, 0.5f),
            Water = new(1.3f, 0.95f, 1), Far = Color.Hex(0xF6CFB4), Vignette = 0.5f,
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
}
