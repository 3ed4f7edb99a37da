using System.Numerics;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// The match's sun. It takes the light of the module that the camera looks at, and blends when that changes.
public sealed class LightOfPlace : Behaviour
{
    private const float BlendSeconds = 2;
    private const int Steps = 90;

    private static readonly Daylight
        lateMorning = new(),
        greenShade = new()
        {
            Direction = new(-0.42f, 1, 0.3f), Sun = new(0.8f, 0.78f, 0.46f), Sky = new(0.27f, 0.39f, 0.47f),
            Water = new(0.62f, 0.8f, 0.66f), Far = Color.Hex(0x2C6A5A), Vignette = 0.8f,
        },
        goldenEvening = new()
        {
            Direction = new(-1, 1, 0.42f), Sun = new(0.92f, 0.7f, 0.44f), Sky = new(0.38f, 0.35f, 0.54f),
            Water = new(1.3f, 0.95f, 1), Far = Color.Hex(0xF6CFB4), Vignette = 0.3f,
        };

    private readonly Sunlight sun = new(lateMorning);
    private Daylight[] blend = [];
    private ModuleLook? look;
    private float time;

    /// The first look is taken at once.
    public void Follow(ModuleLook next)
    {
        if (next == look)
            return;
        var to = next switch { ModuleLook.woods => greenShade, ModuleLook.heights => goldenEvening, _ => lateMorning };
        var from = look is null ? to : sun.Light;
        look = next;
        time = 0;
        // PERF: all steps are made now, so that the frames of the blend leave no garbage.
        blend = new Daylight[Steps + 1];
        for (var step = 0; step <= Steps; step++)
            blend[step] = Daylight.Lerp(from, to, Eases.InOutSine(step / (float)Steps));
    }

    protected override void OnWake() => Object.Add(sun);

    protected override void OnLateUpdate()
    {
        time = MathF.Min(time + Show.Clock.Delta, BlendSeconds);
        if (blend.Length > 0)
            sun.Light = blend[(int)(time / BlendSeconds * Steps)];
    }
}

/// Asks for its module's light while the middle of the picture lies in the module.
internal sealed class ModuleLight : Behaviour
{
    /// A strip at each end in which the light stays as it is, in units.
    private const float Threshold = 1;

    private LightOfPlace? light;
    private CameraView? camera;

    public required ModuleLook Look { get; init; }
    public required float Length { get; init; }

    protected override void OnStart()
    {
        light = Show.Scenes.Find<LightOfPlace>();
        camera = CameraView.Main;
    }

    protected override void OnUpdate()
    {
        if (camera?.OnGround(new Vector2(0.5f))?.Z - Object.Position.Z is { } along
            && along > Threshold && along < Length - Threshold)
            light?.Follow(Look);
    }
}
