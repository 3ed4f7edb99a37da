using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A ground shape that fills until an attack lands, then flares and disappears. It covers the area that is hit.</summary>
public abstract class GroundWarning : Behaviour
{
    /// <summary>Seconds from the attack to its damage: it is requested in one tick and resolved in the next.</summary>
    public const float BlowDelay = 1f / Frame.TicksPerSecond;

    /// <summary>Seconds.</summary>
    private const float Opens = 0.1f, Flares = 0.16f;

    private static readonly Vector3 raised = new(0, 0.01f, 0);

    private float duration, time;

    protected GroundMark Mark => field ??= new GroundMark { Shape = Shape, Edge = Edge, Material = Look };

    public Material Look { get; init; } = MarkLooks.Danger;
    public MarkEdge Edge { get; init; }

    /// <summary>Opacity that it keeps after it is full, until it is switched off; at 0 it disappears by itself.</summary>
    public float Afterglow { get; set; }

    /// <summary>Raised once, when FillFor has run its time.</summary>
    public event Action? Filled;

    /// <summary>From 0 to 1.</summary>
    public float Fill
    {
        get => Mark.Fill;
        set => Mark.Fill = Math.Clamp(value, 0, 1);
    }

    /// <summary>Creates a hidden warning on the ground under the parent.</summary>
    public static T Add<T>(SceneObject parent) where T : GroundWarning, new()
    {
        var warning = new SceneObject(typeof(T).Name, parent) { LocalPosition = raised }.Add<T>();
        warning.SetActive(false);
        return warning;
    }

    /// <summary>Seconds until the damage that a timer of the match sets off: a timer completes in the tick after its time is up.</summary>
    public static float Until(in Sim.Timer timer)
        => (KelSimulation.Frame is { } frame ? timer.GetLeftTime(frame).ToStage() : 0) + BlowDelay;

    public void SetActive(bool active) => Object.Active = active;

    public void SetPosition(Vector3 position) => Object.Position = position + raised;

    /// <summary>Shows the warning and fills it over the seconds until the damage.</summary>
    public void FillFor(float seconds)
    {
        duration = seconds;
        time = 0;
        SetActive(true);
        Step();
    }

    protected abstract MarkShape Shape { get; }

    protected override void OnWake() => Object.Add(Mark);

    protected override void OnUpdate()
    {
        if (duration <= 0)
            return;
        var wasFilling = time < duration;
        time += Show.Clock.Delta;
        if (wasFilling && time >= duration)
            Filled?.Invoke();
        if (time < duration + Flares || Afterglow > 0)
            Step();
        else
            SetActive(false);
    }

    protected override void OnDisabled() => duration = 0;

    private void Step()
    {
        Fill = duration > 0 ? time / duration : 1;
        var left = Math.Clamp(1 - (time - duration) / Flares, Afterglow, 1);
        Mark.OwnMaterial.Set("_Alpha", left * Math.Min(1, time / Opens));
    }
}
