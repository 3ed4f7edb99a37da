using Cairnfall.App.Match;
using Cairnfall.App.Robot;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Bench;

/// <summary>What came of a TierMatch. Times are in seconds, and health is counted in full health bars.</summary>
public sealed class MatchOutcome
{
    /// <summary>What the camera shows around the hero, in units.</summary>
    private const float Aside = 10.5f, Ahead = 8, Behind = 6;

    /// <summary>Seconds from a ring on the ground until half of the enemy has climbed out of it.</summary>
    private const float Climb = 0.5f;

    private readonly List<(FixedVec3 Place, double From, double Until)> climbers = [];
    private EntityHandle hero;

    /// <summary>Watches a match that has not begun.</summary>
    public MatchOutcome(TierMatch plan, RobotMatch match)
    {
        Plan = plan;
        var frame = match.Game.VerifiedFrame;
        match.Game.Events.Subscribe<EventHeroSpawned>(this, spawn => hero = spawn.objectRef);
        match.Game.Events.Subscribe<EventObjectDealDamage>(this, hit => CountWound(frame, hit));
        match.Game.Events.Subscribe<EventPreSpawn>(this, spawn =>
            climbers.Add((spawn.position, match.Time + Climb, match.Time + spawn.delay.ToStage())));
        match.Game.Callbacks.Subscribe<PollInput>(this, _ => CountQuiet(frame, match.Time));
    }

    public TierMatch Plan { get; }
    public WorldPerkId WorldPerk { get; private set; }
    public bool IsOver { get; private set; }

    /// <summary>Without a revive. An endless run is also won by a hero that falls after the first fight.</summary>
    public bool IsWon { get; private set; }
    public double Time { get; private set; }
    public double FightTime { get; private set; }

    /// <summary>The map's modules up to the one in which the match ended.</summary>
    public List<string> Modules { get; private set; } = [];

    /// <summary>
    /// By module, all ticks, those in which nobody to fight was in the picture, and how many of these showed enemies climbing out.
    /// </summary>
    public Dictionary<string, (int All, int Quiet, int Climbing)> Ticks { get; } = [];

    public List<Wound> Wounds { get; } = [];
    public double Hurt => Wounds.Sum(wound => wound.Bars);

    /// <summary>The health that is missing at the end, plus one bar for each revive. Below 1 the hero has not fallen.</summary>
    public double HealthSpent { get; private set; }
    public bool HasFallen => HealthSpent >= 1;
    public List<string> Errors { get; } = [];

    public void Finish(RobotMatch match, IEnumerable<string> errors)
    {
        var frame = match.Game.VerifiedFrame;
        WorldPerk = frame.Global.currentWorldPerk;
        IsOver = match.IsOver;
        IsWon = match.IsWon && match.Revives == 0;
        Time = match.Time;
        FightTime = match.FightTime;
        HealthSpent = match.Revives + 1 - frame.Get<LivingObject>(hero).CurrentHealthNormalized.ToStage();
        Modules = [.. frame.RuntimeConfig.proceduralMap.modules.Take(ModuleIndex(frame) + 1).Select(module => $"{module.moduleName}")];
        Errors.AddRange(errors);
    }

    private void CountQuiet(Frame frame, double now)
    {
        if (!frame.TryGet<SimTransform>(hero, out var here))
            return;
        var isQuiet = true;
        foreach (var (enemy, _, there) in frame.FilterAlive<Npc, SimTransform>())
            isQuiet &= frame.Has<AllyNPC>(enemy) || !IsInPicture(there.Value.Position - here.Value.Position);
        climbers.RemoveAll(climber => climber.Until < now);
        var isClimbing = isQuiet && climbers.Exists(climber =>
            climber.From <= now && IsInPicture(climber.Place - here.Value.Position));
        var (all, quiet, climbing) = Ticks.GetValueOrDefault(ModuleName(frame));
        Ticks[ModuleName(frame)] = (all + 1, quiet + (isQuiet ? 1 : 0), climbing + (isClimbing ? 1 : 0));
    }

    private static bool IsInPicture(FixedVec3 fromHero)
    {
        var way = fromHero.ToStage();
        return MathF.Abs(way.X) <= Aside && way.Z is >= -Behind and <= Ahead;
    }

    private void CountWound(Frame frame, EventObjectDealDamage hit)
    {
        if (hit.objectRef != hero)
            return;
        var source = frame.TryGet<Npc>(hit.aggressor, out var npc) ? $"{frame.Find(npc.Value.npcConfig)!.npcId}"
            : frame.TryGet<EnviroMechanic>(hit.aggressor, out var trap) ? $"{trap.Value.enviroMechanicId}"
            : hit.details.damageType.IsElemental() ? "elements" : "blasts";
        Wounds.Add(new Wound(source, ModuleName(frame), (hit.damageAmount / frame.Get<LivingObject>(hero).MaxHealth).ToStage()));
    }

    private string ModuleName(Frame frame) => $"{frame.RuntimeConfig.proceduralMap.modules[ModuleIndex(frame)].moduleName}";

    private int ModuleIndex(Frame frame) =>
        frame.TryGetGlobalMapModuleIndex(frame.Get<SimTransform>(hero).Position, out var module) ? module : 0;
}

/// <summary>One hit that the hero took.</summary>
public sealed record Wound(string Source, string Module, double Bars);
