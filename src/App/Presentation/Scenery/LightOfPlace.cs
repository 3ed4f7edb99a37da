using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The match's sun. It takes the light of the module that the camera looks at, and blends when that changes.</summary>
public sealed class LightOfPlace : Behaviour
{
    private const float BlendSeconds = 2;
    private const int Steps = 90;

    private readonly Sunlight sun = new(Daylights.LateMorning);
    private Daylight[] blend = [];
    private Daylight? goal;
    private float time;

    /// <summary>The first light is taken at once.</summary>
    public void Follow(Daylight to)
    {
        if (ReferenceEquals(to, goal))
            return;
        var from = goal is null ? to : sun.Light;
        goal = to;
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

/// <summary>Asks for its module's light while the middle of the picture lies in the module.</summary>
internal sealed class ModuleLight : Behaviour
{
    /// <summary>A strip at each end in which the light stays as it is, in units.</summary>
    private const float Threshold = 1;

    private LightOfPlace? light;
    private CameraView? camera;

    public required Daylight Light { get; init; }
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
            light?.Follow(Light);
    }
}
