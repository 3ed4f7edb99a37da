using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// A component of a scene object, attached with SceneObject.Add. Its life cycle: wake (when the object is first active), enabled,
/// start, an update every frame, disabled, destroyed.
/// </summary>
public abstract class Behaviour : IEnds
{
    private bool enabled = true;

    /// <summary>Null only before Add has attached the behaviour.</summary>
    public SceneObject Object { get; internal set; } = null!;

    internal bool HasWoken { get; set; }
    internal bool HasStarted { get; set; }
    internal bool IsOn { get; set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            Object?.Refresh(this);
        }
    }

    public bool IsDestroyed => Object is null || Object.IsDestroyed;

    /// <summary>Runs at once up to its first wait; ends with this behaviour.</summary>
    public Routine StartRoutine(IEnumerable<Wait> steps) => Show.Routines.Start(this, steps);

    public void StopRoutines() => Show.Routines.StopAll(this);

    protected internal virtual void OnWake() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// <summary>SceneStore.ShiftWorld has moved the objects. A behaviour that stores world positions adds the shift to them.</summary>
    protected internal virtual void OnWorldShifted(Vector3 shift) { }
}
