using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of chain lightning: a flickering bolt that grows from one victim to the next, then fades.</summary>
public sealed class ElectricElementalArcView : SimulationView<ElectricElementalArc>
{
    /// <summary>Seconds in which a bolt fades after its jump.</summary>
    public const float Afterglow = 0.5f;

    private readonly Random random = new();

    public required SceneObject Holder { get; init; }
    public required SoundSource Crackle { get; init; }

    public static void Stand(SceneObject root)
    {
        var holder = new SceneObject("Holder", root);
        holder.AddSwarm(Swarms.Tinted(Swarms.Sparks, 0xFFFFFF, 0xFFE14D) with { Spread = 180, Size = (.14f, .24f), Over = 1.4f });
        root.Add(new ElectricElementalArcView { Holder = holder, Crackle = holder.Add(new SoundSource { InWorld = true }) });
    }

    /// <summary>On a slow machine the first jump begins before the view listens.</summary>
    protected override void Initialize(ElectricElementalArc component)
    {
        if (component.timer.IsStarted())
            StartRoutine(Jump(component));
    }

    protected override void SubscribeSimulationListeners() => Listen<EventMoveElectricArc>(_ =>
    {
        if (KelSimulation.Frame is { } frame && frame.TryGet<ElectricElementalArc>(EntityRef, out var arc))
            StartRoutine(Jump(arc.Value));
    });

    /// <summary>Each jump has its own bolt, so a quick chain is seen whole. Places are relative to the view, as the map may move.</summary>
    private IEnumerable<Wait> Jump(ElectricElementalArc arc)
    {
        var bolt = new SceneObject("Bolt", Object).Add(Lightning.Bolt(0.36f));
        var sparks = Holder.GetFirstBelow<ParticleSystem>()!;
        sparks.Play();
        Crackle.PlayOnce(ThingSounds.Zap.Clip, ThingSounds.Zap.Volume);
        var (from, seconds) = (Local(arc.sourcePos), arc.arcJumpTime.ToStage());
        var tip = from;
        for (var elapsed = Show.Clock.Delta; elapsed < seconds + Afterglow; elapsed += Show.Clock.Delta)
        {
            if (elapsed - Show.Clock.Delta < seconds && PlaceOf(arc.target) is { } target)
                Holder.LocalPosition = tip = Vector3.Lerp(from, Local(target), MathF.Min(1, elapsed / seconds));
            else
                sparks.Stop();
            Flicker(bolt, from, tip, alpha: Math.Clamp(1 - (elapsed - seconds) / Afterglow, 0, 1));
            yield return Wait.NextFrame;
        }
        bolt.Object.Destroy();
    }

    private static FixedVec3? PlaceOf(EntityHandle target)
        => KelSimulation.Frame is { } frame && frame.TryGet<SimTransform>(target, out var transform) ? transform.Value.Position : null;

    /// <summary>The place relative to the view, at chest height.</summary>
    private Vector3 Local(FixedVec3 place) => place.ToStage() + Vector3.UnitY - Object.Position;

    private void Flicker(LineRenderer bolt, Vector3 from, Vector3 to, float alpha)
    {
        for (var i = 0; i < bolt.Points.Length; i++)
            bolt.Points[i] = Object.Position + Vector3.Lerp(from, to, i / (bolt.Points.Length - 1f));
        Lightning.Reshape(bolt.OwnMaterial, random);
        bolt.OwnMaterial.Set("_Alpha", alpha);
    }
}
