namespace Cairnfall.Sim;

/// Keeps bots and allies a step away from a player's hero, and from each other, and enemies out of every hero's body. Figures are wider
/// than their colliders, so two bodies that touch look like one.
public static class ElbowRoom
{
    private delegate FixedVec2 WayFinder(Frame frame, EntityHandle self, FixedVec2 place, Fixed radius);

    /// Between two bodies, in units. An enemy comes nearer, because it wants to strike; a champion is larger than its collider.
    private static readonly Fixed Gap = Fixed.Ratio(75, 100), EnemyGap = Fixed.Ratio(3, 10), ChampionGap = Fixed.Ratio(6, 10);

    /// The camera looks from the south: whoever stands there covers a hero from farther away. In units.
    private static readonly FixedVec2 Covered = new(0, -Fixed.Ratio(3, 10));

    /// Units a second. It is reached when this much of the gap is missing.
    private static readonly Fixed Pace = 3, FullPaceAt = Fixed.Ratio(3, 10);

    /// Moves the body on top of its own walk, which keeps its direction. Dashes, jumps and teleports are left alone.
    public static void StepAside(Frame frame, EntityHandle entity) => StepAside(frame, entity, FindWay);

    /// For enemies: a hero has walked or dashed into them.
    public static void GiveWay(Frame frame, EntityHandle enemy) => StepAside(frame, enemy, FindWayFromHeroes);

    private static void StepAside(Frame frame, EntityHandle entity, WayFinder find)
    {
        if (!frame.TryGet<MovingObject>(entity, out var mover) || mover.Value.movementState != MovementState.Standard
            || !frame.TryGet<SimTransform>(entity, out var transform) || !frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        var way = find(frame, entity, transform.Value.Position.XZ, mover.Value.movementCollision2DRadius);
        if (way == FixedVec2.Zero)
            return;
        var speed = Pace * Fixed.Min(1, way.Length / FullPaceAt) * modifiers.Value.GetCombinedMovementModifierValue(frame);
        transform.Value.Position += MovementSystem.GetFreeWay(
            frame, entity, transform.Value.Position, (way.Normalized * speed * frame.DeltaTime).OnGround);

        // Views show a walk instead of a slide.
        ref var walk = ref mover.Value.standardMovement;
        walk.isMoving = true;
        walk.visibleMovementSpeed = Fixed.Max(walk.visibleMovementSpeed, speed);
    }

    /// For a body that has just appeared on top of somebody.
    public static void MakeRoom(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<SimTransform>(entity, out var transform) || !frame.TryGet<MovingObject>(entity, out var mover))
            return;
        ref var place = ref transform.Value.Position;
        var way = FindWay(frame, entity, place.XZ, mover.Value.movementCollision2DRadius);
        place += MovementSystem.GetFreeWay(frame, entity, place, way.OnGround);
    }

    /// Where a body appears that comes to a hero: beside him, where there is more room on that side than on the other.
    public static FixedVec3 FindPlaceBeside(Frame frame, EntityHandle hero, EntityHandle comer)
    {
        var middle = frame.Get<SimTransform>(hero).Position;
        if (!frame.TryGet<MovingObject>(hero, out var his) || !frame.TryGet<MovingObject>(comer, out var own))
            return middle;
        var side = new FixedVec3(his.Value.movementCollision2DRadius + own.Value.movementCollision2DRadius + Gap, 0, 0);
        var right = MovementSystem.GetFreeWay(frame, comer, middle, side);
        var left = MovementSystem.GetFreeWay(frame, comer, middle, -side);
        // Two that come together go to different sides.
        var goesLeft = right.X == -left.X ? comer.Index % 2 == 0 : right.X < -left.X;
        return middle + (goesLeft ? left : right);
    }

    /// Away from everybody who is too near, each by what is missing of the gap.
    private static FixedVec2 FindWay(Frame frame, EntityHandle self, FixedVec2 place, Fixed radius)
    {
        var way = FixedVec2.Zero;
        foreach (var (hero, _, transform, mover) in frame.FilterAlive<Hero, SimTransform, MovingObject>())
        {
            var middle = transform.Value.Position.XZ + (frame.Has<Bot>(hero) ? FixedVec2.Zero : Covered);
            if (hero != self)
                way += Away(self, place - middle, radius + mover.Value.movementCollision2DRadius + Gap);
        }
        foreach (var (ally, _, transform, mover) in frame.FilterAlive<AllyNPC, SimTransform, MovingObject>())
        {
            if (ally != self)
                way += Away(self, place - transform.Value.Position.XZ, radius + mover.Value.movementCollision2DRadius + Gap);
        }
        if (frame.Has<AllyNPC>(self))
            way += AwayFromChampions(frame, self, place, radius);
        return way;
    }

    private static FixedVec2 FindWayFromHeroes(Frame frame, EntityHandle self, FixedVec2 place, Fixed radius)
    {
        var (way, gap) = (FixedVec2.Zero, frame.Get<Npc>(self).isChampion ? ChampionGap : EnemyGap);
        foreach (var (_, _, transform, mover) in frame.FilterAlive<Hero, SimTransform, MovingObject>())
            way += Away(self, place - transform.Value.Position.XZ, radius + mover.Value.movementCollision2DRadius + gap);
        return way;
    }

    /// Allies fight at arm's length, so a champion would vanish behind a golem.
    private static FixedVec2 AwayFromChampions(Frame frame, EntityHandle self, FixedVec2 place, Fixed radius)
    {
        var way = FixedVec2.Zero;
        foreach (var (_, npc, transform, mover) in frame.FilterAlive<Npc, SimTransform, MovingObject>())
        {
            if (npc.Value.isChampion)
                way += Away(
                    self, place - transform.Value.Position.XZ - Covered, radius + mover.Value.movementCollision2DRadius + Gap);
        }
        return way;
    }

    private static FixedVec2 Away(EntityHandle self, FixedVec2 apart, Fixed room)
    {
        var distance = apart.Length;
        if (distance >= room)
            return FixedVec2.Zero;
        // On the very same spot, two go to different sides.
        return distance == 0 ? new FixedVec2(self.Index % 2 == 0 ? room : -room, 0) : apart / distance * (room - distance);
    }
}
