using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>One camera's view and lighting for this frame; each shader program gets it once.</summary>
internal sealed class FrameView
{
    /// <summary>Seconds after which the shaders' waves and scrolling patterns are back where they began, to 0.01 radians.</summary>
    private const double TimeRepeats = 71_000;

    private static readonly Sunlight NoSun = new(new Daylight());

    private readonly Vector4[] lamps = new Vector4[4], lampColors = new Vector4[4];
    private int lampCount;

    /// <summary>The time for shaders, where a float that only grew would become too coarse.</summary>
    public static float Time => (float)(Show.Clock.Now % TimeRepeats);

    public CameraView Camera { get; private set; } = null!;
    public Daylight Light { get; private set; } = NoSun.Light;
    public Matrix4x4 ViewProjection { get; private set; }
    public Frustum Seen { get; private set; }
    public Vector3 Eye { get; private set; }

    /// <summary>The point on the ground in the middle of the view.</summary>
    public Vector3 Middle { get; private set; }
    public Vector3 ToSun { get; private set; }
    public Matrix4x4 SunProjection { get; set; }
    public uint ShadowTexture { get; set; }
    public Vector2 Size { get; private set; }
    private (Vector2 Near, Vector2 Far)? PlayArea { get; set; }

    public void Look(CameraView camera, DrawList list, Vector2 size)
    {
        Camera = camera;
        Size = size;
        Eye = camera.Object.Position;
        ViewProjection = camera.View * camera.Projection;
        Seen = new Frustum(ViewProjection);
        var sun = list.Suns.Count > 0 ? list.Suns[^1] : NoSun;
        Light = camera.Light ?? sun.Light;
        PlayArea = camera.Light is null ? sun.PlayArea : null;
        ToSun = Vector3.Normalize(Light.Direction);
        Middle = camera.Focus ?? GroundInTheMiddle(camera);
        ChooseLamps(list.Lamps);
    }

    public void Tell(ShaderProgram program)
    {
        program.Use();
        program.Set("viewProjection", ViewProjection);
        program.Set("time", Time);
        program.Set("origin", new Vector2(Show.Scenes.Origin.X, Show.Scenes.Origin.Z));
        program.Set("sun", Vector3.Normalize(Light.Brightest));
        program.Set("sunward", ToSun);
        program.Set("sunColor", Linear(Light.Sun));
        program.Set("skyColor", Linear(Light.Sky));
        program.Set("farColor", Squared(Light.Far));
        program.Set("waterTint", Linear(Light.Water));
        program.Set("eye", Eye);
        program.Set("pixelSize", Vector2.One / Size);
        program.Set("vignette", Light.Vignette);
        program.Set("fade", PlayArea is null ? 0f : 0.75f);
        program.Set("play", PlayArea is { } play ? new Vector4(play.Near, play.Far.X, play.Far.Y) : default);
        program.Set("lampCount", lampCount);
        program.Set("lamps", lamps);
        program.Set("lampColors", lampColors);
        program.Set("toSun", SunProjection);
        program.SetTexture("shadowMap", ShadowTexture, 3);
    }

    private Vector3 GroundInTheMiddle(CameraView camera)
        => camera.OnGround(new Vector2(0.5f, 0.5f)) is { } ground && Vector3.Distance(ground, Eye) < camera.Far
            ? ground
            : Eye + camera.Object.Forward * 10;

    /// <summary>Keeps the lamps nearest to the middle, in order of distance.</summary>
    private void ChooseLamps(List<Lamp> all)
    {
        lampCount = 0;
        Array.Fill(lamps, new Vector4(Eye, 1));
        Array.Clear(lampColors);
        foreach (var lamp in all)
        {
            var place = lamp.Object.Position;
            var at = lampCount;
            while (at > 0 && Distance(place) < Distance(lamps[at - 1].AsVector3()))
                at--;
            if (at == lamps.Length || !Seen.Sees(place, lamp.Reach))
                continue;
            Array.Copy(lamps, at, lamps, at + 1, lamps.Length - at - 1);
            Array.Copy(lampColors, at, lampColors, at + 1, lamps.Length - at - 1);
            lamps[at] = new Vector4(place, lamp.Reach);
            lampColors[at] = new Vector4(Squared(lamp.Color) * lamp.Strength, 1);
            lampCount = Math.Min(lampCount + 1, lamps.Length);
        }
    }

    private float Distance(Vector3 place) => Vector3.DistanceSquared(place, Middle);

    /// <summary>For the colours of the sun, the sky and the water, which are linear already.</summary>
    private static Vector3 Linear(Color light) => new(light.R, light.G, light.B);

    /// <summary>For all other colours, which are in gamma space.</summary>
    private static Vector3 Squared(Color paint) => new(paint.R * paint.R, paint.G * paint.G, paint.B * paint.B);
}
