/*
 * Sets up a small match for physics tests, with static pieces in the map and entities that a test
 * puts in. Tick runs the systems once, and the contacts that physics reports on the way reach
 * Witness, which lists them and then calls the test's own handler. The list holds the reports of
 * the latest tick, so a test reads it before ticking again.
 */
namespace Cairnfall.Engine.Tests;

/// <summary>Fixture: a place with colliders that records every contact.</summary>
internal sealed class Arena : IDisposable
{
    /// <summary>
    /// Each call to Meets names a layer and those it is paired with: gates with heroes, beasts and
    /// walls, and beasts with crates.
    /// </summary>
    public static readonly PhysicsLayers Layers = new PhysicsLayers("Hero", "Beast", "Gate", "Crate", "Ground", "Wall")
        .Meets("Gate", "Hero", "Beast", "Wall")
        .Meets("Beast", "Crate");

    /// <summary>
    /// Static fields are initialised in the order they are written, so Layers has to stay above
    /// these.
    /// </summary>
    public static readonly int Hero = Layers.IndexOf("Hero"), Beast = Layers.IndexOf("Beast"), Gate = Layers.IndexOf("Gate"),
        Crate = Layers.IndexOf("Crate"), Ground = Layers.IndexOf("Ground"), Wall = Layers.IndexOf("Wall");

    public static readonly SimShape Body = SimShape.Cylinder(Fixed.Half, 2);

    public Arena(params StaticCollider[] pieces)
    {
        var map = new SimMap { Colliders = [.. pieces] };
        var assets = new AssetDatabase();
        assets.Add(map, "arena");
        Frame = Frame.Start(new Match
        {
            Config = new ArenaConfig { Map = map.Id },
            Assets = assets,
            Systems = new SystemList([Witness, new PhysicsSystem()]),
            Layers = Layers,
        });
    }

    public Frame Frame { get; }
    public Witness Witness { get; } = new();
    public FramePhysics Physics => Frame.Physics;

    /// <summary>
    /// Goes in enabled and unturned. A test that needs something else changes the component
    /// afterwards, through Collider or the frame.
    /// </summary>
    public EntityHandle Put(SimShape shape, FixedVec3 position, int layer, bool isTrigger = false)
    {
        var entity = Frame.Create();
        Frame.Set(entity, new SimTransform { Position = position, Rotation = FixedQuat.Identity });
        Frame.Set(entity, new SimCollider { Shape = shape, Layer = layer, Enabled = true, IsTrigger = isTrigger });
        return entity;
    }

    public ref SimCollider Collider(EntityHandle entity) => ref Frame.Get<SimCollider>(entity);

    /// <summary>
    /// Sets the position directly, with no sweep between the old place and the new one.
    /// </summary>
    public void Move(EntityHandle entity, FixedVec3 position) => Frame.Get<SimTransform>(entity).Position = position;

    /// <summary>One tick, with something to do before the physics step.</summary>
    public void Tick(Action? beforeStep = null)
    {
        Frame.Advance();
        // Cleared before the test's action, so reports that the action itself causes are kept.
        Witness.Reports.Clear();
        beforeStep?.Invoke();
        for (var i = 0; i < Frame.Match.Systems.Count; i++)
            (Frame.Match.Systems[i] as TickSystem)?.Update(Frame);
    }

    public void Dispose() => Frame.Dispose();

    private sealed class ArenaConfig : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}

/// <summary>
/// The first three come from triggers; Bump is the start of a collision between solid bodies.
/// </summary>
public enum Report { Enter, Stay, Exit, Bump }

/// <summary>Writes down what physics reports, and can interfere.</summary>
internal sealed class Witness : SignalOnlySystem, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter
{
    public List<(Report Report, Contact Contact)> Reports { get; } = [];
    /// <summary>
    /// Does nothing unless a test sets it. It runs in the middle of the physics step, so a test can
    /// change or remove entities while contacts are still being reported.
    /// </summary>
    public Action<Report, Contact> Interferes { get; set; } = (_, _) => { };

    public void OnTriggerEnter(Frame frame, in Contact contact) => Write(Report.Enter, contact);
    public void OnTriggerStay(Frame frame, in Contact contact) => Write(Report.Stay, contact);
    public void OnTriggerExit(Frame frame, in Contact contact) => Write(Report.Exit, contact);
    public void OnCollisionEnter(Frame frame, in Contact contact) => Write(Report.Bump, contact);

    private void Write(Report report, Contact contact)
    {
        // Recorded before the handler is called, so the handler finds its own report at the end of
        // the list, and it stays there even if the handler throws.
        Reports.Add((report, contact));
        Interferes(report, contact);
    }
}
