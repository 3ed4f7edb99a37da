namespace Cairnfall.Sim;

/// Leads bodies to the sides of a player's hero. The camera looks from the south and high above: whoever stands south of him covers his
/// legs, and whoever stands north of him seems to grow out of his head.
internal static class Flanks
{
    /// Farther from a hero than this, in units, enemies do not mind where he is.
    public static readonly Fixed Farthest = 5;

    /// How far north and south of him nobody stays, in units. Friends need not be near to fight.
    private static readonly Fixed DepthOfEnemies = Fixed.Ratio(26, 10), DepthOfFriends = Fixed.Ratio(28, 10);

    /// Air between two bodies in the picture, in units.
    private static readonly Fixed Air = Fixed.Ratio(2, 10);

    /// Less is not worth a step. In units.
    private static readonly Fixed Least = Fixed.Ratio(5, 100);

    /// Straight steps along a circle lead out of it, by this share of their length.
    private static readonly Fixed Lean = Fixed.Ratio(3, 100);

    /// The cosine of the widest angle at which a walk still leads straight to him.
    private static readonly Fixed Straight = Fixed.Ratio(8, 10);

    /// The way round him to the nearer side, until both are clear of each other. It keeps the distance, so whoever could strike him still
    /// can. `apart` leads from him to the body, `width` is half of both figures.
    public static FixedVec2 GoRound(EntityHandle self, FixedVec2 apart, Fixed width)
    {
        var missing = Fixed.Min(width + Air - Fixed.Abs(apart.X), Fixed.Abs(apart.Y));
        if (missing < Least || Fixed.Abs(apart.Y) > DepthOfEnemies)
            return FixedVec2.Zero;
        var outwards = apart.Normalized;
        var right = new FixedVec2(Fixed.Abs(outwards.Y), apart.Y > 0 ? -outwards.X : outwards.X);
        return ((IsRight(self, apart) ? right : -right) - outwards * Lean) * missing;
    }

    /// For friends, who need not stay near to him: straight to the nearer side.
    public static FixedVec2 StepOut(EntityHandle self, FixedVec2 apart, Fixed width)
    {
        var missing = Fixed.Min(width + Air - Fixed.Abs(apart.X), Fixed.Abs(apart.Y));
        return missing < Least || Fixed.Abs(apart.Y) > DepthOfFriends ? FixedVec2.Zero : new(IsRight(self, apart) ? missing : -missing, 0);
    }

    /// Whoever comes straight to him walks to the nearer side of him instead.
    public static FixedVec2 TurnAside(EntityHandle self, FixedVec2 apart, Fixed width, FixedVec2 heading)
    {
        var distance = apart.Length;
        return Fixed.Abs(apart.X) >= width || FixedVec2.Dot(heading, apart) > -distance * Straight
            ? heading
            : (heading * distance + new FixedVec2(IsRight(self, apart) ? 2 * width : -2 * width, 0)).Normalized;
    }

    /// Right in line with him, two go to different sides.
    private static bool IsRight(EntityHandle self, FixedVec2 apart) => apart.X == 0 ? self.Index % 2 == 0 : apart.X > 0;
}
