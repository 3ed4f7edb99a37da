using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>Reads coming attacks as a player who knows the enemies would: from marks, poses and shots, after a reaction time.</summary>
internal sealed partial class Warnings(Attention attention)
{
    /// <summary>Seconds for which the path of a moving danger is predicted.</summary>
    private const float Ahead = 0.8f;

    /// <summary>The radius of a circle that covers most of a trap's square cell, in units.</summary>
    private const float TrapRadius = 1.2f;

    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero");

    private static readonly NodeParameter<Fixed> WarningDuration = new AISetting<Fixed>("AttackWarningDuration");

    /// <summary>The sources of danger at the last look and at this one.</summary>
    private Dictionary<EntityHandle, Sighting> known = [], seen = [];
    private readonly List<Threat> read = [];
    private int foesInView;

    public List<Threat> Threats { get; } = [];

    public void Look(Frame frame, int foes)
    {
        foesInView = foes;
        Threats.Clear();
        (known, seen) = (seen, known);
        seen.Clear();
        foreach (var (entity, npc, _) in frame.FilterAlive<Npc, StateMachineAgent>().Without<AllyNPC>())
        {
            ReadEnemy(frame, entity, npc.Value);
            Notice(frame, entity, entity, read.Count > 0 ? TimeToBlow(frame, entity) : 0);
        }
        foreach (var (entity, danger, _) in frame.Each<DangerMarker, SimTransform>().Without<Npc>())
        {
            if (danger.Value.IsDangerForLayer(frame, HeroLayer))
                ReadMark(frame, entity, danger.Value);
            var announcer = frame.TryGet<ProjectileComponent>(entity, out var shot) ? shot.Value.invoker : entity;
            Notice(frame, entity, announcer, TimeToImpact(frame, entity));
        }
        ReadTraps(frame);
    }

    /// <summary>Vents from their first glow, and spike plates from the step that arms them. Saws carry a DangerMarker.</summary>
    private void ReadTraps(Frame frame)
    {
        foreach (var (entity, vent, _) in frame.Each<Lava, SimTransform>())
        {
            if (vent.Value.state != LavaState.Cooldown)
                read.Add(Threat.Circle(PlaceOf(frame, entity), TrapRadius));
            Notice(frame, entity, entity, vent.Value.state == LavaState.PreWarm ? vent.Value.stateTimer.GetLeftTime(frame).ToStage() : 0);
        }
        foreach (var (entity, plate, _) in frame.Each<Spikes, SimTransform>())
        {
            if (!plate.Value.damageDelayTimer.IsStarted())
                continue;
            read.Add(Threat.Circle(PlaceOf(frame, entity), TrapRadius));
            Notice(frame, entity, entity, plate.Value.damageDelayTimer.GetLeftTime(frame).ToStage());
        }
    }

    /// <summary>The threats that were just read count once their source has been dangerous for the reaction time.</summary>
    private void Notice(Frame frame, EntityHandle source, EntityHandle announcer, float timeLeft)
    {
        if (read.Count == 0)
            return;
        seen[source] = known.TryGetValue(source, out var sighting) ? sighting : FirstSighting(frame, announcer);
        if (frame.Number >= seen[source].Noticed)
        {
            foreach (var threat in read)
                Threats.Add(threat with { TimeLeft = timeLeft });
        }
        read.Clear();
    }

    /// <summary>A shot is no surprise when the robot has noticed its shooter's warning.</summary>
    private Sighting FirstSighting(Frame frame, EntityHandle announcer)
    {
        var noticed = frame.Number + attention.DrawDelay(foesInView);
        return new Sighting(frame.Number, known.TryGetValue(announcer, out var warning) ? int.Min(warning.Noticed, noticed) : noticed);
    }

    /// <summary>The seconds until the enemy's blow. A player reads them from its pose and from how full the mark is.</summary>
    private float TimeToBlow(Frame frame, EntityHandle enemy)
    {
        var warning = frame.Has<BossComponent>(enemy)
            ? BlackboardUtils.Get(frame, enemy, BlackboardUtils.AttackWarningDuration)
            : WarningDuration.Of(frame, enemy);
        var ticks = known.TryGetValue(enemy, out var sighting) ? frame.Number - sighting.Began : 0;
        return MathF.Max(0, warning.ToStage() - (float)ticks / Frame.TicksPerSecond);
    }

    private static float TimeToImpact(Frame frame, EntityHandle mark) =>
        frame.TryGet<InstantDamageAOE>(mark, out var area) ? area.Value.cooldownTimer.GetLeftTime(frame).ToStage()
        : frame.TryGet<BallisticProjectile>(mark, out var pot) ? pot.Value.fallDurationTimer.GetLeftTime(frame).ToStage()
        : frame.TryGet<TreantRootsSpellEffect>(mark, out var roots) ? roots.Value.delayTimer.GetLeftTime(frame).ToStage()
        : 0;

    private void ReadMark(Frame frame, EntityHandle entity, in DangerMarker marker)
    {
        if (frame.TryGet<TreantRootsSpellEffect>(entity, out var roots) && roots.Value.rootTimer.IsStarted())
            return;
        var place = PlaceOf(frame, entity) + marker.offset.XZ.ToStage();
        read.Add(new Threat(place, place + marker.direction.XZ.ToStage() * marker.speed.ToStage() * Ahead, marker.radius.ToStage()));
    }

    private static Vector2 PlaceOf(Frame frame, EntityHandle entity) => frame.Get<SimTransform>(entity).Position.XZ.ToStage();

    /// <summary>The ticks in which a danger appeared and in which the robot answers it.</summary>
    private readonly record struct Sighting(int Began, int Noticed);
}
