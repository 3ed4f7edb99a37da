using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>The light of a scene. Sun and sky add up to about 1 on level ground; much more and everything looks washed out.</summary>
public sealed record Daylight
{
    /// <summary>For a camera that looks along +z at one thing from close by: from the upper left, in front, without dark corners.</summary>
    public static readonly Daylight Portrait = new()
    {
        Direction = new(-0.55f, 0.8f, -0.9f),
        Brightest = new(-0.55f, 0.7f, -0.8f),
        Sun = new(0.74f, 0.67f, 0.54f),
        Sky = new(0.42f, 0.43f, 0.54f),
        Vignette = 0,
    };

    /// <summary>From the ground to the sun: shadows fall the other way.</summary>
    public Vector3 Direction { get; init; } = new(-0.60f, 1, 0.36f);

    /// <summary>The direction of the brightest surfaces. Nearer to the camera than the sun, or all faces would be dark.</summary>
    public Vector3 Brightest { get; init; } = new(-0.42f, 1, -0.60f);
    public Color Sun { get; init; } = new(0.86f, 0.76f, 0.58f);
    public Color Sky { get; init; } = new(0.34f, 0.36f, 0.48f);

    /// <summary>What everything fades into outside the play area, and what is behind it.</summary>
    public Color Far { get; init; } = Color.Hex(0x9AD7F5);

    /// <summary>Multiplies the colour of water, which mirrors what is above it.</summary>
    public Color Water { get; init; } = Color.White;

    /// <summary>Darker towards the corners of the picture, 0 to 1.</summary>
    public float Vignette { get; init; } = 0.35f;

    public static Daylight Lerp(Daylight from, Daylight to, float share) => new()
    {
        Direction = Vector3.Lerp(from.Direction, to.Direction, share),
        Brightest = Vector3.Lerp(from.Brightest, to.Brightest, share),
        Sun = Color.Lerp(from.Sun, to.Sun, share),
        Sky = Color.Lerp(from.Sky, to.Sky, share),
        Far = Color.Lerp(from.Far, to.Far, share),
        Water = Color.Lerp(from.Water, to.Water, share),
        Vignette = float.Lerp(from.Vignette, to.Vignette, share),
    };

    /// <summary>The same light for a camera that is turned by `degrees` about the upright axis.</summary>
    public Daylight Turned(float degrees)
    {
        var turn = Angles.Euler(0, degrees, 0);
        return this with { Direction = Vector3.Transform(Direction, turn), Brightest = Vector3.Transform(Brightest, turn) };
    }
}

/// <summary>Sets the scene's light while it is enabled. The one enabled last wins.</summary>
public sealed class Sunlight(Daylight light) : Behaviour
{
    public Daylight Light { get; set; } = light;

    /// <summary>Nothing fades inside. Corners on the ground: x and z, near and far.</summary>
    public (Vector2 Near, Vector2 Far)? PlayArea { get; set; }

    protected internal override void OnEnabled() => DrawList.Here.Suns.Add(this);
    protected internal override void OnDisabled() => DrawList.Here.Suns.Remove(this);
}

/// <summary>A small light: a lantern, a spell, a fire. The four nearest to the middle of the picture are drawn.</summary>
public sealed class Lamp : Behaviour
{
    public Color Color { get; set; } = Color.Hex(0xFFC652);
    public float Strength { get; set; } = 1;
    public float Reach { get; set; } = 4;

    protected internal override void OnEnabled() => DrawList.Here.Lamps.Add(this);
    protected internal override void OnDisabled() => DrawList.Here.Lamps.Remove(this);
}
