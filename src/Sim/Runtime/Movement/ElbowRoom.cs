namespace Cairnfall.Sim;

/// <summary>
/// Keeps bots and allies a step away from a player's hero, and from each other, and enemies out of every hero's body. Figures are wider
/// than their colliders, so two bodies that touch look like one.
/// </summary>
public static partial class ElbowRoom
{
    private delegate FixedVec2 WayFinder(Frame frame, EntityHandle self, FixedVec2 place, ref MovingObject mover);

    /// <summary>How much wider a figure is than its collider.</summary>
    private static readonly Fixed Figure = Fixed.Ratio(4, 3), Champion = Npc.ChampionSize * Figure;

    /// <summary>The gap that a friend, which is a bot or an ally, keeps between its collider and another character's. In units.</summary>
    private static readonly Fixed Gap = Fixed.Ratio(75, 100);

    /// <summary>
    /// Friends keep the gap to a point this far south of a player's hero or a champion. The camera looks from the south, so a friend who
    /// stands there covers them from farther away. In units.
    /// </summary>
    private static readonly FixedVec2 Covered = new(0, -Fixed.Ratio(3, 10));

    /// <summary>Friends make way for the place where a hero will be after this many ticks, before he runs into them.</summary>
    private const int Foresight = 6;

    /// <summary>How fast friends and enemies step aside, in units a second; slower if less than FullPaceAt of the gap is missing.</summary>
    private static readonly Fixed PaceOfFriends = 5, PaceOfEnemies = 3, FullPaceAt = Fixed.Ratio(3, 10);

    /// <summary>A body that moves more slowly than this is shown standing. In units a second.</summary>
    private static readonly Fixed LeastSpeed = Fixed.Ratio(3, 10);

    /// <summary>How far a heading is turned aside at most, as a share of its length. It is below 1, so that nobody turns back.</summary>
    private static readonly Fixed MostTurn = Fixed.Ratio(7, 10);

    /// <summary>The fastest push against a friend's walk, as a share of its speed: it may have to pass a gate beside the hero.</summary>
    private static readonly Fixed PushAgainstWalk = Fixed.Ratio(8, 10);

    /// <summary>Bends the walk aside, or lets a standing body step. Dashes, jumps and teleports are left alone.</summary>
    public static void StepAside(Frame frame, EntityHandle entity) => StepAside(frame, entity, FindWayAndTurn, PaceOfFriends);

    /// <summary>For enemies: a hero has walked or dashed into them, or they hide him from the camera.</summary>
    public static void GiveWay(Frame frame, EntityHandle enemy) => StepAside(frame, enemy, FindWayFromHeroes, PaceOfEnemies);

    private static void StepAside(Frame frame, EntityHandle entity, WayFinder find, Fixed pace)
    {
        if (!frame.TryGet<MovingObject>(entity, out var mover) || mover.Value.movementState != MovementState.Standard
            || !frame.TryGet<SimTransform>(entity, out var transform) || !frame.TryGet<AllModifiersComponent>(entity, out var modifiers))
            return;
        var way = find(frame, entity, transform.Value.Position.XZ, ref mover.Value);
        if (way == FixedVec2.Zero)
            return;
        ref var walk = ref mover.Value.standardMovement;
        var modifier = modifiers.Value.GetCombinedMovementModifierValue(frame);
        var aside = way.Normalized * pace * Fixed.Min(1, way.Length / FullPaceAt) * modifier;
        var bend = Bend(walk.currentFrameVelocity.XZ, aside, walk.baseSpeed * modifier);
        var step = MovementSystem.GetFreeWay(frame, entity, transform.Value.Position, (bend * frame.DeltaTime).OnGround);
        transform.Value.Position += step;

        // Views show the walk and the step together: nobody slides, or runs on the spot.
        walk.visibleMovementSpeed = (walk.currentFrameVelocity + step / frame.DeltaTime).XZ.Length;
        walk.isMoving = walk.visibleMovementSpeed > LeastSpeed;
    }

    /// <summary>What to add to a walk so that it leads aside but gets no faster than `fastest`, even where something blocks it.</summary>
    private static FixedVec2 Bend(FixedVec2 walk, FixedVec2 aside, Fixed fastest) =>
        Shorten(walk + Shorten(aside, fastest), fastest) - walk;

    private static FixedVec2 Shorten(FixedVec2 way, Fixed longest) => way.Length > longest ? way.Normalized * longest : way;

    /// <summary>Moves a body aside that has just appeared on top of another.</summary>
    public static void MakeRoom(Frame frame, EntityHandle entity)
    {
        if (!frame.TryGet<SimTransform>(entity, out var transform) || !frame.TryGet<MovingObject>(entity, out var mover))
            return;
        ref var place = ref transform.Value.Position;
        var way = FindWay(frame, entity, place.XZ, mover.Value);
        place += MovementSystem.GetFreeWay(frame, entity, place, way.OnGround);
    }

    /// <summary>The place for a body that joins a hero: beside him, on the side with more room.</summary>
    public static FixedVec3 FindPlaceBeside(Frame frame, EntityHandle hero, EntityHandle comer)
    {
        var middle = frame.Get<SimTransform>(hero).Position;
        if (!frame.TryGet<MovingObject>(hero, out var his) || !frame.TryGet<MovingObject>(comer, out var own))
            return middle;
        var side = new FixedVec3(his.Value.movementCollision2DRadius + own.Value.movementCollision2DRadius + Gap, 0, 0);
        var right = MovementSystem.GetFreeWay(frame, comer, middle, side);
        var left = MovementSystem.GetFreeWay(frame, comer, middle, -side);
        // Two bodies that come together go to different sides.
        var goesLeft = right.X == -left.X ? comer.Index % 2 == 0 : right.X < -left.X;
        return middle + (goesLeft ? left : right);
    }

    private static FixedVec2 FindWayAndTurn(Frame frame, EntityHandle self, FixedVec2 place, ref MovingObject mover)
    {
        var way = FindWay(frame, self, place, mover);
        ref var heading = ref mover.standardMovement.inputMovementVector;
        if (way == FixedVec2.Zero || heading == FixedVec2.Zero)
            return way;
        if (FixedVec2.Dot(heading, way) < 0)
            way = way.Normalized * Fixed.Min(way.Length, FullPaceAt * PushAgainstWalk * mover.standardMovement.baseSpeed / PaceOfFriends);
        heading = (heading + way.Normalized * Fixed.Min(way.Length, MostTurn)).Normalized;
        return way;
    }

    /// <summary>
    /// Adds up the ways from all bodies that are too near, each as long as the missing part of the gap, and to the sides of players'
    /// heroes.
    /// </summary>
    private static FixedVec2 FindWay(Frame frame, EntityHandle self, FixedVec2 place, in MovingObject own)
    {
        var (way, radius) = (FixedVec2.Zero, own.movementCollision2DRadius);
        foreach (var (hero, _, transform, mover) in frame.FilterAlive<Hero, SimTransform, MovingObject>())
        {
            if (hero == self)
                continue;
            var apart = place - transform.Value.Position.XZ;
            if (mover.Value.movementState == MovementState.Standard)
                apart += mover.Value.realFrameMovement.XZ * Foresight;
            var isBot = frame.Has<Bot>(hero);
            way += Away(self, isBot ? apart : apart - Covered, radius + mover.Value.movementCollision2DRadius + Gap);
            var width = HalfWidth(frame, self, own) + HalfWidth(frame, hero, mover.Value);
            if (!isBot && Flanks.FindSide(frame, self, apart, width) is { } side)
                way += Flanks.StepOut(side, apart, width);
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

    /// <summary>Half the width of the drawn body, in units.</summary>
    private static Fixed HalfWidth(Frame frame, EntityHandle entity, in MovingObject mover) =>
        mover.movementCollision2DRadius * (frame.TryGet<Npc>(entity, out var npc) && npc.Value.isChampion ? Champion : Figure);

    /// <summary>Allies fight at arm's length, so a champion would vanish behind a golem.</summary>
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
        // Two bodies on the very same spot go to different sides.
        return distance == 0 ? new FixedVec2(self.Index % 2 == 0 ? room : -room, 0) : apart / distance * (room - distance);
    }
}
