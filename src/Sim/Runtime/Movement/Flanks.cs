namespace Cairnfall.Sim;

/// <summary>
/// Leads bodies to the sides of a player's hero. The camera looks from the south and high above: a body south of him covers his legs, and
/// one north of him seems to grow out of his head. A side is -1 for his left or 1 for his right in the picture. `apart` leads from him to
/// the body, `width` is half the width of both figures together.
/// </summary>
internal static class Flanks
{
    /// <summary>A body that is farther north or south of a hero than this may stay there. In units.</summary>
    private static readonly Fixed Farthest = 5;

    /// <summary>Bodies up to this far north or south of a hero go to his sides. In units. Friends need not be near him to fight.</summary>
    private static readonly Fixed DepthOfEnemies = Fixed.Ratio(26, 10), DepthOfFriends = Fixed.Ratio(28, 10);

    /// <summary>Air between two bodies in the picture, in units.</summary>
    private static readonly Fixed Air = Fixed.Ratio(2, 10);

    /// <summary>A shorter way is not worth a step. In units.</summary>
    private static readonly Fixed Least = Fixed.Ratio(5, 100);

    /// <summary>Straight steps along a circle lead out of it, so each is bent inward by this share of its length.</summary>
    private static readonly Fixed Lean = Fixed.Ratio(3, 100);

    /// <summary>The cosine of the widest angle at which a walk still leads straight to the hero.</summary>
    private static readonly Fixed Straight = Fixed.Ratio(8, 10);

    /// <summary>
    /// The side to which a body goes: the nearer one, or the other if a wall or a crate is in the way. Null if the body is beside the hero
    /// or far away, and in a narrow place, where it would only lean against a wall.
    /// </summary>
    public static int? FindSide(Frame frame, EntityHandle self, FixedVec2 apart, Fixed width)
    {
        if (Fixed.Abs(apart.X) >= width + Air || Fixed.Abs(apart.Y) > Farthest)
            return null;
        // Two bodies right in line with the hero go to different sides.
        var nearer = (apart.X == 0 ? self.Index % 2 == 0 : apart.X > 0) ? 1 : -1;
        if (IsFree(nearer))
            return nearer;
        return Fixed.Abs(apart.Y) > Fixed.Abs(apart.X) && IsFree(-nearer) ? -nearer : null;

        bool IsFree(int side) => MovementSystem.IsWayFree(frame, self, new FixedVec2(side * (width + Air), 0) - apart);
    }

    /// <summary>
    /// The way round the hero to that side, until both are clear of each other. It keeps the distance, so an enemy that could strike him
    /// still can.
    /// </summary>
    public static FixedVec2 GoRound(int side, FixedVec2 apart, Fixed width)
    {
        var missing = Fixed.Min(width + Air - side * apart.X, Fixed.Abs(apart.Y));
        if (missing < Least || Fixed.Abs(apart.Y) > DepthOfEnemies)
            return FixedVec2.Zero;
        var outwards = apart.Normalized;
        var right = new FixedVec2(Fixed.Abs(outwards.Y), apart.Y > 0 ? -outwards.X : outwards.X);
        return (side * right - outwards * Lean) * missing;
    }

    /// <summary>For friends, who need not stay near the hero: the way straight to that side.</summary>
    public static FixedVec2 StepOut(int side, FixedVec2 apart, Fixed width)
    {
        var missing = Fixed.Min(width + Air - side * apart.X, Fixed.Abs(apart.Y));
        return missing < Least || Fixed.Abs(apart.Y) > DepthOfFriends ? FixedVec2.Zero : new(side * missing, 0);
    }

    /// <summary>Turns the heading of a body that walks straight to the hero, so that it arrives at that side of him.</summary>
    public static FixedVec2 TurnAside(int side, FixedVec2 apart, Fixed width, FixedVec2 heading)
    {
        var distance = apart.Length;
        return Fixed.Abs(apart.X) >= width || FixedVec2.Dot(heading, apart) > -distance * Straight
            ? heading
            : (heading * distance + new FixedVec2(side * 2 * width, 0)).Normalized;
    }
}
