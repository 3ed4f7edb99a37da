using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App;

/// What somebody sees who looks at the screen, from above: x to the right, y ahead. Nothing in it is known to the rules alone.
internal sealed class Sight
{
    /// In units around the hero.
    private const float Screen = 15;

    private static readonly int HeroLayer = GameLayers.Table.IndexOf("Hero");

    public Vector2 Here { get; private set; }

    /// From 0 to 1.
    public float Health { get; private set; }
    public bool IsArcher { get; private set; }
    public float Reach { get; private set; }
    public bool CanDash { get; private set; }

    public List<Vector2> Foes { get; } = [];
    public List<Threat> Threats { get; } = [];
    public List<Vector2> Hearts { get; } = [];

    /// False while there is no living hero.
    public bool Look(Frame frame, PlayerSlot player)
    {
        foreach (var (entity, real, hero) in frame.FilterAlive<RealPlayer, Hero>())
        {
            if (real.Value.playerRef != player)
                continue;
            LookAtHero(frame, entity, hero.Value);
            LookAround(frame);
            return true;
        }
        return false;
    }

    private void LookAtHero(Frame frame, EntityHandle entity, in Hero hero)
    {
        Here = PlaceOf(frame.Get<SimTransform>(entity));
        Health = frame.Get<LivingObject>(entity).CurrentHealthNormalized.ToStage();
        IsArcher = !hero.IsMeleeHero(frame);
        Reach = frame.Get<WeaponComponent>(hero.weaponRef).GetRange(frame).ToStage();
        CanDash = frame.Get<DashAbility>(hero.dashAbilityRef).CanPerformDash(frame);
    }

    private void LookAround(Frame frame)
    {
        var (from, to) = FindShutGates(frame);
        Foes.Clear();
        foreach (var (_, _, transform) in frame.FilterAlive<Npc, SimTransform>().Without<NonTargetableObject>())
        {
            var place = PlaceOf(transform.Value);
            if (place.Y > from && place.Y < to && IsOnScreen(place))
                Foes.Add(place);
        }
        Threats.Clear();
        foreach (var (_, danger, transform) in frame.Each<DangerMarker, SimTransform>())
        {
            var place = PlaceOf(transform.Value);
            if (danger.Value.IsDangerForLayer(frame, HeroLayer) && IsOnScreen(place))
                Threats.Add(Threat.Of(danger.Value, place));
        }
        Hearts.Clear();
        foreach (var (_, thing, transform) in frame.Each<Collectible, SimTransform>())
        {
            var place = PlaceOf(transform.Value);
            if (thing.Value is { collectibleId: CollectibleId.HealthOrb } && !thing.Value.isPicked && place.Y > from && place.Y < to && IsOnScreen(place))
                Hearts.Add(place);
        }
    }

    /// Behind the hero and before him.
    private (float From, float To) FindShutGates(Frame frame)
    {
        var (from, to) = (float.MinValue, float.MaxValue);
        foreach (var (_, gate, transform) in frame.Each<Sim.Gate, SimTransform>())
        {
            var place = PlaceOf(transform.Value).Y;
            if (!gate.Value.locked)
                continue;
            if (place < Here.Y)
                from = MathF.Max(from, place);
            else
                to = MathF.Min(to, place);
        }
        return (from, to);
    }

    private bool IsOnScreen(Vector2 place) => Vector2.Distance(place, Here) < Screen;

    private static Vector2 PlaceOf(in SimTransform transform) => transform.Position.XZ.ToStage();
}

/// Something on the ground or in the air that is about to hurt, and its way in a moment.
internal readonly record struct Threat(Vector2 Place, float Radius, Vector2 Flight)
{
    /// How long a player watches a shot ahead, in seconds.
    private const float Ahead = 0.8f;

    public static Threat Of(in DangerMarker marker, Vector2 place) => new(
        place + marker.offset.XZ.ToStage(), marker.radius.ToStage(), marker.direction.XZ.ToStage() * marker.speed.ToStage() * Ahead);

    /// How deep in it somebody stands, in units; below zero he is safe.
    public float DepthAt(Vector2 place)
    {
        var along = Flight == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(place - Place, Flight) / Flight.LengthSquared(), 0, 1);
        return Radius - Vector2.Distance(place, Place + Flight * along);
    }
}
