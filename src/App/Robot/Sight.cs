using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Robot;

/// <summary>What the robot perceives, in top-down coordinates (x right, y ahead): only what a player could see on screen.</summary>
internal sealed partial class Sight(Attention attention)
{
    /// <summary>Values of Comfort and Room for ranged and melee heroes, in units.</summary>
    private const float ArchersComfort = 5.5f, FightersComfort = 1.6f, ArchersRoom = 4, FightersRoom = 1.2f;

    private const float FoeRadius = 0.5f;

    private readonly Warnings warnings = new(attention);
    private readonly FieldOfView view = new();

    /// <summary>Spike plates and vents, which are harmless most of the time.</summary>
    private readonly List<Vector2> traps = [];

    private float shutBehind, shutAhead;
    private bool isWeaponFull;

    /// <summary>The middle of the room of a boss that is awake.</summary>
    private Vector2? arena;

    public Vector2 Here { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Health { get; private set; }
    public bool CanDash { get; private set; }

    /// <summary>The weapon's range, in units.</summary>
    public float Reach { get; private set; }
    public bool IsMelee { get; private set; }
    public bool HasBeam { get; private set; }

    /// <summary>The beam has run dry.</summary>
    public bool IsWeaponLocked { get; private set; }

    /// <summary>Null while the spell cools down or is being cast.</summary>
    public ReadySpell? Spell { get; private set; }

    /// <summary>The distance that the hero keeps from its target, in units.</summary>
    public float Comfort { get; private set; }

    /// <summary>How near enemies other than the target may come, in units.</summary>
    public float Room { get; private set; }

    /// <summary>Whether the robot backs away from an enemy that is nearer than `Comfort`.</summary>
    public bool BacksAway => IsMelee || attention.MindsDistance;

    public List<Vector2> Foes { get; } = [];
    public List<Vector2> Hearts { get; } = [];
    public List<Vector2> HealthCrates { get; } = [];
    public List<Vector2> Treasures { get; } = [];
    public List<Threat> Threats => warnings.Threats;

    /// <summary>Crates, barrels and chests. They are no part of the navigation mesh, so a path may lead straight into one.</summary>
    public List<Vector2> Props { get; } = [];

    /// <summary>False while there is no living hero.</summary>
    public bool Look(Frame frame, PlayerSlot player)
    {
        foreach (var (entity, real, hero) in frame.FilterAlive<RealPlayer, Hero>())
        {
            if (!real.Value.IsPlayedBy(player))
                continue;
            LookAtHero(frame, entity, hero.Value);
            view.MoveTo(Here);
            LookAtSkills(frame, hero.Value);
            LookAtGates(frame);
            LookAtFoes(frame);
            warnings.Look(frame, Foes.Count);
            LookAtTreasures(frame);
            LookAtProps(frame);
            LookAtTraps(frame);
            return true;
        }
        return false;
    }

    private void LookAtHero(Frame frame, EntityHandle entity, in Hero hero)
    {
        Here = PlaceOf(frame.Get<SimTransform>(entity));
        Health = frame.Get<LivingObject>(entity).CurrentHealthNormalized.ToStage();
        CanDash = frame.Get<DashAbility>(hero.dashAbilityRef).CanPerformDash(frame);
        isWeaponFull = frame.Get<WeaponComponent>(hero.weaponRef).IsMaxEnergyReached;
        Reach = frame.Get<WeaponComponent>(hero.weaponRef).GetRange(frame).ToStage();
        IsMelee = hero.IsMeleeHero(frame);
        (Comfort, Room) = IsMelee ? (FightersComfort, FightersRoom) : (ArchersComfort, BacksAway ? ArchersRoom : FightersRoom);
    }

    private void LookAtSkills(Frame frame, in Hero hero)
    {
        HasBeam = frame.Has<Laser>(hero.weaponRef);
        IsWeaponLocked = frame.Get<WeaponComponent>(hero.weaponRef).isLocked;
        var scroll = frame.Get<SpellScroll>(hero.spellScrollRef);
        Spell = scroll.IsCooldownCompleted(frame) && !scroll.attackDirection.isAvailable
            ? new ReadySpell(scroll.spellId, scroll.GetRange(frame).ToStage(), scroll.GetRadius(frame).ToStage())
            : null;
    }

    /// <summary>Finds the nearest locked gates; the robot ignores what lies beyond them.</summary>
    private void LookAtGates(Frame frame)
    {
        (shutBehind, shutAhead) = (float.MinValue, float.MaxValue);
        foreach (var (_, gate, transform) in frame.Each<Sim.Gate, SimTransform>())
        {
            var place = PlaceOf(transform.Value).Y;
            if (!gate.Value.locked)
                continue;
            if (place < Here.Y)
                shutBehind = MathF.Max(shutBehind, place);
            else
                shutAhead = MathF.Min(shutAhead, place);
        }
    }

    private void LookAtFoes(Frame frame)
    {
        Foes.Clear();
        arena = null;
        foreach (var (entity, _, transform) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            if (frame.Has<BossComponent>(entity) && frame.Has<LockedAreaEnemy>(entity))
                arena = frame.Get<AI>(entity).spawnPoint.XZ.ToStage();
            var place = PlaceOf(transform.Value);
            if (frame.HasNot<AllyNPC>(entity) && frame.TryGet<SimCollider>(entity, out var body) && Knows(entity, place))
                Foes.Add(NearSideOf(place, body.Value.Shape.BoundingRadius.ToStage()));
        }
    }

    /// <summary>A wide enemy counts as one of ordinary size that stands at its near side.</summary>
    private Vector2 NearSideOf(Vector2 middle, float radius) =>
        radius > FoeRadius && middle != Here ? middle + Vector2.Normalize(Here - middle) * (radius - FoeRadius) : middle;

    private void LookAtTreasures(Frame frame)
    {
        Hearts.Clear();
        Treasures.Clear();
        foreach (var (entity, thing, transform) in frame.Each<Collectible, SimTransform>())
        {
            // Skip what is already picked up, and energy that a full weapon cannot take: the robot would wait on it for ever.
            if (thing.Value.isDropped || (thing.Value.collectibleId == CollectibleId.EnergyOrb && isWeaponFull))
                continue;
            if (thing.Value.collectibleId != CollectibleId.HealthOrb)
                Note(Treasures, entity, transform.Value);
            else if (Health < 1)
                Note(Hearts, entity, transform.Value);
        }
    }

    private void LookAtProps(Frame frame)
    {
        Props.Clear();
        HealthCrates.Clear();
        foreach (var (entity, _, collider, transform) in frame.Each<EnviroMechanic, SimCollider, SimTransform>())
        {
            if (frame.TryGet<DestructibleObject>(entity, out var crate) && crate.Value.id == DestructibleId.HealthCrate)
                Note(HealthCrates, entity, transform.Value);
            if (!collider.Value.IsTrigger)
                Note(Props, entity, transform.Value);
        }
    }

    private void LookAtTraps(Frame frame)
    {
        traps.Clear();
        foreach (var (entity, _, transform) in frame.Each<Spikes, SimTransform>())
            Note(traps, entity, transform.Value);
        foreach (var (entity, _, transform) in frame.Each<Lava, SimTransform>())
            Note(traps, entity, transform.Value);
    }

    private void Note(List<Vector2> places, EntityHandle thing, in SimTransform transform)
    {
        if (Knows(thing, PlaceOf(transform)))
            places.Add(PlaceOf(transform));
    }

    private bool Knows(EntityHandle thing, Vector2 place) => place.Y > shutBehind && place.Y < shutAhead && view.Knows(thing, place);

    private static Vector2 PlaceOf(in SimTransform transform) => transform.Position.XZ.ToStage();
}
