/*
 * Holds the fixed-point angle functions, vector directions and rotations against double arithmetic
 * or known exact results. Sweeps over many raw values demand an error of at most one raw unit,
 * while quarter turns, zero vectors and inputs out of range have to come out exactly. Random
 * directions come from fixed seeds, so failures repeat.
 */
namespace Cairnfall.Engine.Tests;

public class AnglesTest
{
    /// <summary>In raw units. Half a turn of the match is raw 205887, the true one 0.416 more.</summary>
    private const double Error = 1.0;

    private static double Real(Fixed value) => value.Raw / 65536.0;

    [Fact]
    public void Sine_and_cosine_stay_within_a_raw_unit()
    {
        for (var raw = -3 * 205887L; raw <= 3 * 205887; raw += 7)
        {
            // Scaled so that raw 205887 is exactly half a turn. Dividing by 65536 instead would
            // blame the functions for the rounding of Pi, 0.416 raw units for each half turn.
            var angle = raw * Math.PI / 205887;
            Assert.InRange(Fixed.Sin(Fixed.FromRaw(raw)).Raw - Math.Sin(angle) * 65536, -Error, Error);
            Assert.InRange(Fixed.Cos(Fixed.FromRaw(raw)).Raw - Math.Cos(angle) * 65536, -Error, Error);
        }
    }

    [Fact]
    public void Arcsine_and_arctangent_stay_within_a_raw_unit()
    {
        // Covers the whole domain from -1 to 1, one raw unit at a time.
        for (var raw = -65536L; raw <= 65536; raw++)
            Assert.InRange(Fixed.Asin(Fixed.FromRaw(raw)).Raw - Math.Asin(raw / 65536.0) * 65536, -Error, Error);
        // Steps are single units up to 63 and then grow by about a 64th, which reaches 2^62 in few
        // rounds without overflowing.
        for (var raw = 1L; raw < 1L << 62; raw += raw / 64 + 1)
            Assert.InRange(Fixed.Atan(Fixed.FromRaw(-raw)).Raw + Math.Atan(raw / 65536.0) * 65536, -Error, Error);
    }

    [Fact]
    public void Quarters_of_a_turn_are_exact_after_any_number_of_turns()
    {
        foreach (var turns in new[] { -1000, -1, 0, 1, 1000 })
        {
            // Whole turns are multiples of the rounded Pi. Reduction with the true one would be
            // off by 832 raw units after 1000 turns, and the exact values below would be lost.
            var full = turns * 2 * Fixed.Pi;
            Assert.Equal((0, 1), (Fixed.Sin(full), Fixed.Cos(full)));
            Assert.Equal((1, 0), (Fixed.Sin(full + Fixed.Pi / 2), Fixed.Cos(full + Fixed.Pi / 2)));
            Assert.Equal((0, -1), (Fixed.Sin(full + Fixed.Pi), Fixed.Cos(full + Fixed.Pi)));
            Assert.Equal((-1, 0), (Fixed.Sin(full - Fixed.Pi / 2), Fixed.Cos(full - Fixed.Pi / 2)));
        }
        // Arguments beyond 1 are clamped, so 5 gives a quarter turn. Atan2 of two zeros is defined
        // as 0.
        Assert.Equal((Fixed.Pi / 2, -Fixed.Pi / 2, 0), (Fixed.Asin(5), Fixed.Asin(-1), Fixed.Asin(0)));
        Assert.Equal((-Fixed.Pi / 2, Fixed.Pi, 0), (Fixed.Atan2(-2, 0), Fixed.Atan2(0, -3), Fixed.Atan2(0, 0)));
    }

    /// <summary>
    /// From (0, 1), the left is negative x, so (-5, 0) is at +90. Lengths do not matter, and a zero
    /// vector has an angle of 0 to everything tried here.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 1, 0)]
    [InlineData(0, 1, -5, 0, 90)]
    [InlineData(0, 1, 5, 0, -90)]
    [InlineData(0, 1, 0, -7, 180)]
    [InlineData(3, 3, -100, 100, 90)]
    [InlineData(0, 0, 1, 0, 0)]
    public void Turns_on_the_ground_are_positive_toward_the_left(int fromX, int fromY, int toX, int toY, int degrees)
    {
        var (from, to) = (new FixedVec2(fromX, fromY), new FixedVec2(toX, toY));
        // Multiplied before dividing, since Pi / 180 alone would round first and the loss would
        // grow with the degrees.
        Assert.Equal(degrees * Fixed.Pi / 180, FixedVec2.SignedRadians(from, to));
        Assert.Equal(Math.Abs(degrees), FixedVec2.Angle(from, to));
        Assert.Equal(Math.Abs(degrees), FixedVec3.Angle(from.OnGround, to.OnGround));
        // A zero vector has no direction that could be turned into the other one.
        if (from != FixedVec2.Zero)
            Assert.Equal(to.Normalized, from.Normalized.Rotated(degrees * Fixed.Pi / 180));
    }

    [Fact]
    public void Directions_keep_their_length_whatever_the_size_of_the_vector()
    {
        var random = new SimRandom(7);
        for (var i = 0; i < 5000; i++)
        {
            // The shift binds last, so it is i % 40 + 3: reaches run from raw 8 to raw 2^42, where
            // squares of raw values no longer fit 64 bits. The expected length is therefore
            // computed in double.
            var reach = Fixed.FromRaw(1L << i % 40 + 3);
            var v = new FixedVec3(random.NextFixed(-reach, reach), random.NextFixed(-reach, reach), random.NextFixed(-reach, reach));
            var unit = v.Normalized;
            var length = Math.Sqrt((double)v.X.Raw * v.X.Raw + (double)v.Y.Raw * v.Y.Raw + (double)v.Z.Raw * v.Z.Raw);
            // Small reaches can draw the zero vector, which has no direction to compare; it is
            // checked on its own below.
            if (length == 0)
                continue;
            Assert.InRange(unit.X.Raw - v.X.Raw / length * 65536, -Error, Error);
            Assert.InRange(unit.Z.Raw - v.Z.Raw / length * 65536, -Error, Error);
        }
        // The shortest vector there is, one raw unit long, still becomes a full unit.
        Assert.Equal(FixedVec3.Forward, new FixedVec3(0, 0, Fixed.FromRaw(1)).Normalized);
        Assert.Equal(FixedVec3.Zero, FixedVec3.Zero.Normalized);
    }

    [Fact]
    public void A_yaw_turns_forward_to_the_right_and_reads_back()
    {
        Assert.Equal(new FixedVec3(1, 0, 0), FixedQuat.FromYaw(90).Forward);
        // The remainder of a negative number is negative in C#, so -45 is brought to 315 by adding
        // 360. A yaw just below 360 rounds to 360, hence the last remainder on the other side.
        for (var degrees = -720; degrees <= 720; degrees += 45)
            Assert.Equal((degrees % 360 + 360) % 360, (int)Fixed.Round(FixedQuat.FromYaw(degrees).Yaw) % 360);
        foreach (var quarter in new[] { 0, 90, 180, 270 })
            Assert.Equal(quarter, FixedQuat.FromYaw(quarter).Yaw);
        // A quaternion with all fields zero, as in a fresh component, must turn nothing.
        Assert.Equal(new FixedVec3(1, 2, 3), default(FixedQuat) * new FixedVec3(1, 2, 3));
    }

    [Fact]
    public void A_look_rotation_leads_forward_along_the_direction_and_keeps_right_level()
    {
        var random = new SimRandom(3);
        for (var i = 0; i < 2000; i++)
        {
            var direction = new FixedVec3(random.NextFixed(-9, 9), random.NextFixed(-9, 9), random.NextFixed(-9, 9)).Normalized;
            var turn = FixedQuat.LookRotation(direction);
            // At most 256 raw units, 1/256 of a unit, away from the direction.
            Assert.InRange(FixedVec3.Distance(turn.Forward, direction).Raw, 0, 256);
            // The right-hand axis must have no height beyond rounding, so a look up or down brings
            // no roll.
            Assert.InRange((turn * new FixedVec3(1, 0, 0)).Y.Raw, -8, 8);
        }
        Assert.Equal(FixedQuat.Identity, FixedQuat.LookRotation(FixedVec3.Zero));
    }
}
