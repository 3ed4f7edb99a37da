/*
 * Plays one match from the choice of hero to its end and labels each stretch, so that the slowest
 * frames can be printed by label. Run joins three scripts for FrameWatch: Enter starts the match
 * and the robot, Everything or Road fills the middle, and Leave closes it. A script sets watch.Act
 * before the work that the label covers, then yields a wait. Everything makes its changes through
 * Stage, which passes helpers such as Meet and Strike to Shoot.ActInTick. Enter has to come first,
 * because the others read the running simulation through Frame and Hero.
 */
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.Gallery.MenuPage;

namespace Cairnfall.Gallery;

/// <summary>
/// Times the first use of everything in a match, in a new process. On the practice map every enemy, thing, perk, element and
/// boss is put before the robot's hero in turn; on any other map the robot simply plays.
/// </summary>
internal sealed class Parade(GalleryOptions options, Show show)
{
    private const int Tier = 8, Tough = 50_000, MiddleOfPractice = 13;

    /// <summary>In seconds.</summary>
    private const double FirstLook = 2, PerEnemy = 1.6, PerBoss = 14, PerEffect = 0.2, PerWindow = 2.5;

    /// <summary>
    /// Everything leaves these out of its loop over the enemies and gives each a longer stage of
    /// its own at the end.
    /// </summary>
    private static readonly NpcId[] bosses = [NpcId.TrollBoss, NpcId.FrogBossContainer];
    private static readonly string[] things = ["barrel", "powder-crate", "health-crate", "chest", "spikes", "vent", "altar"];

    private readonly StartOptions match = StartOptions.Read(options.Match) with { Tier = Tier };
    private readonly FrameWatch watch = new(show);

    /// <summary>
    /// Looked up at each use instead of being kept. This and Hero can be used only once Enter has
    /// seen the hero's entity appear.
    /// </summary>
    private static Frame Frame => KelSimulation.Frame!;
    private static EntityHandle Hero => GameplayAPI.LocalPlayerModel!.HeroEntityRef!.Value;
    private HeroId HeroId => match.HeroId ?? HeroId.Hunter;

    public void Run()
    {
        // The scripts are iterators, so the middle one runs no code until Enter has finished, and
        // Leave none until the middle one has.
        watch.Play(Tier, Enter().Concat(match.Match == "practice" ? Everything() : Road()).Concat(Leave()));
        watch.PrintSlowest($"first-{match.Match}-{HeroId}".ToLowerInvariant());
    }

    private IEnumerable<Wait> Enter()
    {
        Get<HeroModel>().SelectHero(HeroId);
        yield return Wait.RealSeconds(FirstLook);
        var overlay = Get<AsyncLoaderModel>();
        Get<StartNewGameSignal>().Dispatch(DirectMatch.CreateSetup(match));
        // Two conditions have to hold before the timing starts: the hero's entity exists, which
        // Hero needs, and the loading overlay has let go of its lock.
        yield return Wait.Until(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        yield return Wait.Until(() => !overlay.IsLoadingLocked);
        Show.Clock.FrameCap = 0;
        watch.Act = "start";
        var robot = new RobotPlayer(GameplayAPI.InputModel!);
        SimRunner.Callbacks.Subscribe<PollInput>(this, poll => robot.Play(poll.Game.PredictedFrame, poll.Player));
        // The script does not wait for this event, so a tap of Enter is scheduled 2.5 seconds
        // after each one.
        SimRunner.Events.Subscribe<EventPerkRandomizerTriggered>(this, _ => Show.Tweens.After((float)PerWindow, Tap(Key.Enter)));
        Frame.Get<LivingObject>(Hero).Initialize(Frame, Tough);
        yield return Wait.RealSeconds(2 * PerWindow);
    }

    private IEnumerable<Wait> Road()
    {
        // Ends at game over or after options.Seconds of simulation time, whichever comes first.
        while (!KelSimulation.IsGameOver && KelSimulation.SimulationTime < options.Seconds)
        {
            // While there is no module index the old label stays, so those frames count towards
            // the module before.
            if (GameplayAPI.LocalPlayerModel!.ModuleIndex is { } index)
                watch.Act = Frame.RuntimeConfig.proceduralMap.modules[index].GetModuleConfig(Frame).Path;
            yield return Wait.NextFrame;
        }
    }

    private IEnumerable<Wait> Everything()
    {
        // Three kinds are left out: the two in bosses, which are staged below, and FrogBoss, which
        // gets no stage by its own id.
        foreach (var kind in Enum.GetValues<NpcId>().Except([.. bosses, NpcId.FrogBoss]))
        {
            // The plain enemy and its champion appear in the same tick, three units to either
            // side. Their fall is a separate act, so its cost is not mixed with that of their
            // arrival.
            yield return Stage($"{kind}", PerEnemy, () => Meet(kind, 3), () => Meet(kind, -3, isChampion: true));
            yield return Stage($"fall of {kind}", PerEffect, Sweep);
        }
        foreach (var thing in things)
            yield return Stage(thing, thing == "altar" ? 2 * PerWindow : PerEffect, () => Put(thing));
        yield return Stage("blasts", PerWindow, Sweep);
        // These two are not swept before the first boss, so the perks and the elemental hits of 1
        // damage have somebody to act on.
        yield return Stage("sparring", PerEffect, () => Meet(NpcId.Giant, 3), () => Meet(NpcId.Skeleton, -3));
        foreach (var id in Enum.GetValues<HeroPerkId>().Skip(1))
        {
            // A perk without a hero counts as the current hero's: for the Hunter, a perk with no
            // hero id passes and one of another hero is skipped.
            if (Frame.GetHeroPerkConfig(id) is { } perk && (perk.GetHeroId() ?? HeroId) == HeroId)
                yield return Stage($"{id}", PerEffect, () => Frame.Get<HeroPerksComponent>(Hero).ActivatePerk(Frame, id, perk.parameters));
        }
        yield return Stage("lightning", PerEnemy, () => Strike(attack => attack.AddElectricElemental(Frame, 10)));
        yield return Stage("fire", PerEnemy, () => Strike(attack => attack.AddFireElemental(Frame, 10)));
        yield return Stage("ice", PerEnemy, () => Strike(attack => attack.AddIceElemental(Frame, 10)));
        yield return Stage("corruption", PerEnemy, () => Strike(attack => attack.AddCorruptionElemental(Frame, 10)));
        foreach (var boss in bosses)
        {
            // The sweep comes first in the same tick, so that the boss does not share its stage
            // with enemies left from before.
            yield return Stage($"{boss}", PerBoss, Sweep, () => Meet(boss, 0));
            yield return Stage($"fall of {boss}", PerWindow, Sweep);
        }
    }

    private IEnumerable<Wait> Leave()
    {
        // If the match is already over, for example because the robot lost on the road, there is
        // nothing to pause and no hero to fell.
        if (!KelSimulation.IsGameOver)
        {
            yield return Stage("pause", 1, Tap(Key.Escape));
            // The second Escape leaves the pause again before the hero's fall. It still counts as
            // part of the act "pause".
            Tap(Key.Escape)();
            yield return Wait.RealSeconds(1);
            yield return Stage("hero's fall", PerWindow, () => DeathMark.UseDeathMark(Frame, Hero));
            KelSimulation.SendCommand(new HeroReviveTimedOutCommand());
        }
        watch.Act = "end";
        yield return Wait.RealSeconds(2 * PerWindow);
    }

    /// <summary>
    /// Sets the label, hands over the steps to run in order within one tick, and returns the wait,
    /// which the caller must yield for the time to pass. The steps read Frame and Hero when they
    /// run, not when Stage is called.
    /// </summary>
    private Wait Stage(string act, double seconds, params Action[] steps)
    {
        watch.Act = act;
        Shoot.ActInTick(() => Array.ForEach(steps, step => step()));
        return Wait.RealSeconds(seconds);
    }

    /// <summary>In the far half of the practice map, "ahead" is towards its middle; else enemies would appear beyond its end.</summary>
    private static FixedVec3 Beside(int x, int ahead)
    {
        var hero = Frame.Get<SimTransform>(Hero).Position;
        // With ahead = 3, a hero at z = 5 gets z = 8, and one at z = 20 gets z = 17. At exactly 13
        // the offset is still added.
        return hero + new FixedVec3(x, 0, hero.Z > MiddleOfPractice ? -ahead : ahead);
    }

    private static void Meet(NpcId kind, int x, bool isChampion = false)
    {
        // Not each kind has a champion among the configs. Without one, the call does nothing.
        if (isChampion && !SimulationAssets.All.All.OfType<NpcConfig>().Any(config => config.npcId == kind && config.isChampion))
            return;
        var awake = new AggroData { isAggressive = true, aggroTriggerId = -1 };
        var enemy = NpcFactory.CreateNpc(Frame, kind, isChampion, Beside(x, 3), FixedQuat.FromYaw(180), awake, forcedLevel: 1);
        if (Frame.TryGet<LivingObject>(enemy, out var living))
            living.Value.Initialize(Frame, Tough);
    }

    private static void Put(string thing)
    {
        Frame.Get<SimTransform>(Frame.Create(AssetId.Of($"things/{thing}"))).Position = Beside(0, 1);
        new AllEnviroMechanicsSystem().OnInit(Frame);
    }

    /// <summary>
    /// The damage is 500,000, ten times the value that Meet gives to its enemies.
    /// </summary>
    private static void Sweep() => Strike(attack => attack, 10 * Tough);

    /// <summary>Hits everything that lives near the hero and is not on its side.</summary>
    private static void Strike(Func<Attack, Attack> with, int damage = 1)
    {
        foreach (var (entity, _) in Frame.FilterAlive<LivingObject>())
        {
            // Beside(0, 0) is the hero's own position, so the reach is a circle of less than 20
            // units around the hero. Each entity gets an attack of its own, which `with` may
            // extend first.
            if (Frame.HasNot<Hero>(entity) && Frame.HasNot<AllyNPC>(entity)
                && FixedVec3.Distance(Frame.Get<SimTransform>(entity).Position, Beside(0, 0)) < 20)
                with(new Attack(Hero, damage, DamageType.Inevitable | DamageType.Weapon).AddSingleTarget(entity)).Perform(Frame);
        }
    }
}
