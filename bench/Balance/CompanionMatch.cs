using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Robot;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using static Cairnfall.Sim.SimulationDevCommand;

namespace Cairnfall.Bench;

/// <summary>A match of the robot beside a bot, with the figures that tell whether the bot is good company. Times are in seconds.</summary>
public sealed class CompanionMatch : IDisposable
{
    private const double Tick = 1.0 / Frame.TicksPerSecond;
    private const int TicksBetweenFalls = 60 * Frame.TicksPerSecond;

    /// <summary>An awake enemy this near to the player calls the bot to help. In units.</summary>
    private const int Beset = 10;

    /// <summary>How long the player leaves the enemies on the road to the bot, in each match.</summary>
    private const int TicksOfRest = 15 * Frame.TicksPerSecond;

    private static readonly HeroId[] Heroes = [HeroId.Hunter, HeroId.Warrior, HeroId.Wizard, HeroId.Shaman];

    /// <summary>Every mode in every tier that offers it.</summary>
    private static readonly (int Number, TrophiesTierConfig Tier, GameModeId Mode)[] Offers =
    [
        .. AllTrophiesTiersConfig.From(AppContent.All).RegularTiers.Index().Reverse().SelectMany(tier =>
            tier.Item.gameModes.Select(mode => (tier.Index + 1, tier.Item, mode))),
    ];

    private readonly HashSet<EntityHandle> entrances = [];
    private EntityHandle bot, player;
    private FixedVec2 restingPlace, lastWay;
    private double idleTime;
    private int lastTurn;
    private bool isCounted;
    private int ticksRested;

    /// <summary>
    /// Successive numbers go through the modes and heroes of the last tier, then of the tiers before it. The heroes are on their
    /// enemies' level; in every third match they are on level 1, so that the bot has a hard time.
    /// </summary>
    public CompanionMatch(int number)
    {
        var (tierNumber, tier, mode) = Offers[number % Offers.Length];
        var hero = Heroes[(number + number / Offers.Length) % Heroes.Length];
        var level = number % 3 == 2 ? 1 : tier.difficulty.baseLevel;
        Options = $"--match {mode} --hero {hero} --tier {tierNumber} --level {level} --seed {number + 1} --bot".Split(' ');
        var options = StartOptions.Read(Options);
        var setup = RobotMatch.HeroOf(options);
        setup.heroItemEffects = Wardrobe.Of(tier, hero, number);
        Match = new RobotMatch(RobotMatch.Configure(options, setup), setup);
        var events = Match.Game.Events;
        events.Subscribe<EventHeroSpawned>(this, spawn => (Frame.Has<Bot>(spawn.objectRef) ? ref bot : ref player) = spawn.objectRef);
        events.Subscribe<EventObjectDealDamage>(this, CountDamage);
        events.Subscribe<EventGateTraversedByHero>(this, CountEntrance);
        events.Subscribe<EventHeroForcedTeleport>(this, teleport => Teleports += teleport.objectRef == bot ? 1 : 0);
        events.Subscribe<EventHeroKilled>(this, death => CountDeath(death.objectRef));
    }

    public string[] Options { get; }
    public RobotMatch Match { get; }
    public EntityHandle Bot => bot;
    public HeroId BotHero => Frame.RuntimeConfig.bots[0].heroId;

    public double BotDamage { get; private set; }
    public double AllDamage { get; private set; }
    public int Entrances => entrances.Count;
    public int Teleports { get; private set; }
    public int BotDeaths { get; private set; }

    /// <summary>The player's deaths while the bot lived.</summary>
    public int Falls { get; private set; }

    /// <summary>Those of the falls in which the bot came into the revive field.</summary>
    public int Helps { get; private set; }

    /// <summary>The longest time for which the bot neither left its place nor attacked, while there was something to do.</summary>
    public double LongestIdleTime { get; private set; }

    /// <summary>The time for which the bot walked without getting anywhere.</summary>
    public double TimeOnTheSpot { get; private set; }

    /// <summary>How often the bot turned right round twice within a third of a second.</summary>
    public int Trembles { get; private set; }

    private Frame Frame => Match.Game.VerifiedFrame;

    public void Play(double longest = 900, Action? afterTick = null)
    {
        while (!Match.IsOver && Match.Time < longest)
        {
            Match.Game.Tick();
            if (bot.IsValid && player.IsValid && Frame.HasNot<DeadObject>(bot))
                Watch(Frame.Get<SimTransform>(bot).Position.XZ, Frame.Get<MovingObject>(bot));
            KnockPlayerDownIfDue();
            RestOnTheRoad();
            afterTick?.Invoke();
        }
    }

    public void Dispose() => Match.Dispose();

    /// <summary>The robot falls too seldom by itself for a count of the bot's help.</summary>
    private void KnockPlayerDownIfDue()
    {
        if (Frame.Number % TicksBetweenFalls == 0 && Frame.Global.activeLockedArea >= 0 && Frame.HasNot<DeadObject>(bot))
            Match.Game.SendCommand(Match.Game.LocalPlayers[0], new SimulationDevCommand { devCommand = DevCommandType.KillYourself });
    }

    /// <summary>The robot beats the few enemies of the road so fast that a bot which only looks on would go unnoticed.</summary>
    private void RestOnTheRoad()
    {
        Match.IsResting = ticksRested < TicksOfRest && player.IsValid && Frame.Global.activeLockedArea < 0
            && IsBeset(Frame.Get<SimTransform>(player).Position);
        ticksRested += Match.IsResting ? 1 : 0;
    }

    private void Watch(FixedVec2 place, in MovingObject mover)
    {
        var isBusy = FixedVec2.Distance(place, restingPlace) > 1 || Frame.Get<Bot>(bot).botInput.IsAttackingActive;
        if (isBusy || !IsNeeded(place))
            (restingPlace, idleTime) = (place, 0);
        LongestIdleTime = double.Max(LongestIdleTime, idleTime += Tick);

        var way = mover.standardMovement.inputMovementVector;
        if (mover.currentFrameMovement.XZ.Length > Fixed.Ratio(1, 20) && mover.realFrameMovement.XZ.Length < Fixed.Ratio(1, 50))
            TimeOnTheSpot += Tick;
        if (FixedVec2.Dot(way.Normalized, lastWay.Normalized) < -Fixed.Half)
        {
            Trembles += Frame.Number - lastTurn <= Frame.TicksPerSecond / 3 ? 1 : 0;
            lastTurn = Frame.Number;
        }
        lastWay = way;

        foreach (var field in Frame.Each<RespawnComponent>())
        {
            // A fall counts once the bot has come, or has let the field nearly fill up by itself.
            if (isCounted || (field.Value.closeHeroesCount == 0 && field.Value.progress < Fixed.Ratio(9, 10)))
                continue;
            isCounted = true;
            Falls++;
            Helps += field.Value.closeHeroesCount;
        }
    }

    /// <summary>
    /// Whether the bot has work: an enemy of the room lives, one is near the player on the road, or the player is far ahead. A bot that
    /// stands on a capture point is at work already.
    /// </summary>
    private bool IsNeeded(FixedVec2 place)
    {
        var cairn = CaptureTheObjectiveGameMode.GetClosestCapturePoint(Frame, place.OnGround);
        if (Frame.TryGet<CapturePoint>(cairn.entityRef, out var point))
            return cairn.distance > point.Value.radius;
        foreach (var enemy in Frame.FilterAlive<LockedAreaEnemy>().Without<NonTargetableObject>())
        {
            if (enemy.Value.lockedAreaId == Frame.Global.activeLockedArea && enemy.Value.lockedAreaId >= 0)
                return true;
        }
        var there = Frame.Get<SimTransform>(player).Position;
        return there.Z > place.Y + 5 || IsBeset(there);
    }

    /// <summary>Whether an awake enemy is near the place, and not beyond a shut gate.</summary>
    private bool IsBeset(FixedVec3 place)
    {
        foreach (var (enemy, npc, transform) in Frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (npc.Value.aggroData.isAggressive && Frame.HasNot<AllyNPC>(enemy)
                && FixedVec3.Distance(transform.Value.Position, place) < Beset
                && !GateSystem.IsShutBetween(Frame, transform.Value.Position, place))
                return true;
        }
        return false;
    }

    private void CountDamage(EventObjectDealDamage hit)
    {
        if (Frame.HasNot<Npc>(hit.objectRef) || Frame.Has<AllyNPC>(hit.objectRef))
            return;
        var hero = Frame.TryGet<AllyNPC>(hit.aggressor, out var ally) ? ally.Value.owner : hit.aggressor;
        BotDamage += hero == bot ? hit.damageAmount.ToStage() : 0;
        AllDamage += Frame.Has<Hero>(hero) ? hit.damageAmount.ToStage() : 0;
    }

    private void CountEntrance(EventGateTraversedByHero passage)
    {
        if (Frame.TryGet<Gate>(passage.objectRef, out var gate) && gate.Value.gateFunction == SimGateFunction.Entrance)
            entrances.Add(passage.objectRef);
    }

    private void CountDeath(EntityHandle hero)
    {
        BotDeaths += hero == bot ? 1 : 0;
        isCounted = false;
    }
}
