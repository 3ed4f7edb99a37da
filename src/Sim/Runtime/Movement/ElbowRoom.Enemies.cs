namespace Cairnfall.Sim;

// How enemies make room for heroes. They stay within reach of them, and do not step into each other.
public static partial class ElbowRoom
{
    /// <summary>
    /// How far inside its attack reach an enemy stays when it gives way, in units. At a hero's side it stays nearer: a champion is almost
    /// as wide as its reach, and would lose the hero with his next step.
    /// </summary>
    private static readonly Fixed Slack = Fixed.Ratio(1, 10), SlackAside = Fixed.Ratio(5, 10);

    /// <summary>The way out of every hero's figure, and to a side of each player's hero. Also turns a walking enemy to that side.</summary>
    private static FixedVec2 FindWayFromHeroes(Frame frame, EntityHandle enemy, FixedVec2 place, ref MovingObject own)
    {
        var (way, round) = (FixedVec2.Zero, FixedVec2.Zero);
        ref var heading = ref own.standardMovement.inputMovementVector;
        var reach = ReachOf(frame, enemy);
        foreach (var (hero, _, transform, mover) in frame.FilterAlive<Hero, SimTransform, MovingObject>())
        {
            var apart = place - transform.Value.Position.XZ;
            var width = HalfWidth(frame, enemy, own) + HalfWidth(frame, hero, mover.Value);
            var touch = own.movementCollision2DRadius + mover.Value.movementCollision2DRadius;
            if (apart.Length < width)
                way += Away(enemy, apart, Fixed.Clamp(reach - Slack, touch, width));
            width = Fixed.Clamp(reach - SlackAside, touch, width);
            if (frame.Has<Bot>(hero) || Flanks.FindSide(frame, enemy, apart, width) is not { } side)
                continue;
            round += Flanks.GoRound(side, apart, width);
            if (heading != FixedVec2.Zero)
                heading = Flanks.TurnAside(side, apart, width, heading);
        }
        return round == FixedVec2.Zero || IsTaken(frame, enemy, place, own.movementCollision2DRadius, round) ? way : way + round;
    }

    private static Fixed ReachOf(Frame frame, EntityHandle enemy) => AiConfigAPI.Of(frame, enemy).GetFixedValue(Fighter.AttackReach.Name);

    /// <summary>Whether another enemy stands in the way. Two in one place would look like one.</summary>
    private static bool IsTaken(Frame frame, EntityHandle self, FixedVec2 place, Fixed radius, FixedVec2 way)
    {
        var room = 2 * radius;
        foreach (var (other, _, transform) in frame.FilterAlive<Npc, SimTransform>())
        {
            var apart = transform.Value.Position.XZ - place;
            if (Fixed.Abs(apart.X) < room && Fixed.Abs(apart.Y) < room && other != self
                && FixedVec2.Dot(apart, way) > 0 && apart.Length < room)
                return true;
        }
        return false;
    }
}
