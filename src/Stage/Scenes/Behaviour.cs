using System.Numerics;

namespace Cairnfall.Stage;

/// A component of a scene object, attached with SceneObject.Add. Its life cycle: wake (when the object is first active), enabled,
/// start, an update every frame, disabled, destroyed.
public abstract class Behaviour : IEnds
{
    private bool enabled = true;

    /// Null only before Add has attached the behaviour.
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

    /// Runs at once up to its first wait; ends with this behaviour.
    public Routine StartRoutine(IEnumerable<Wait> steps) => Show.Routines.Start(this, steps);

    public void StopRoutines() => Show.Routines.StopAll(this);

    protected internal virtual void OnWake() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    /// The objects have been moved by SceneStore.ShiftWorld. A behaviour that stores world positions adds the shift to them.
    protected internal virtual void OnWorldShifted(Vector3 shift) { }
}
