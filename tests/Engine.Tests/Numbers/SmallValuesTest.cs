/*
 * Tests small helpers that gameplay depends on: the random generator, the KelMath functions and
 * the short text that is stored as UTF-8. The generator is a value type, so a test can start
 * several draws from one state and compare what follows. Statistical checks use fixed seeds and
 * generous margins, so they give the same answer in each run.
 */
namespace Cairnfall.Engine.Tests;

public class SmallValuesTest
{
    [Fact]
    public void Every_draw_takes_one_step_whatever_its_bounds()
    {
        // Each function gets its own copy of the generator, draws once and hands the advanced copy
        // back. The bounds are empty, full, reversed and zero on purpose.
        Func<SimRandom, SimRandom>[] draws =
        [
            rng => { rng.Next(); return rng; },
            rng => { rng.NextInt(5, 5); return rng; },
            rng => { rng.NextInt(int.MinValue, int.MaxValue); return rng; },
            rng => { rng.NextIntInclusive(int.MinValue, int.MaxValue); return rng; },
            rng => { rng.NextFixed(3, -3); return rng; },
            rng => { rng.NextFixed(0, 0); return rng; },
        ];
        foreach (var seed in new[] { default, new SimRandom(0), new SimRandom(-2) })
            Assert.Single(draws.Select(draw => draw(seed).Next()).Distinct());
    }

    [Fact]
    public void Draws_fill_their_range_and_neighbouring_seeds_do_not_march_in_step()
    {
        var rng = default(SimRandom);
        var dice = Enumerable.Range(0, 6000).Select(_ => rng.NextIntInclusive(1, 6)).ToArray();
        // About 1000 of 6000 casts are expected for each side, with 150 to spare.
        Assert.All(Enumerable.Range(1, 6), side => Assert.InRange(dice.Count(cast => cast == side), 850, 1150));
        // Reversed bounds are put in order: values lie from -1 up to but not including 2. Their
        // mean is 0.5, so 2000 of them sum to about 1000.
        var fractions = Enumerable.Range(0, 2000).Select(_ => rng.NextFixed(2, -1)).ToArray();
        Assert.All(fractions, fraction => Assert.True(fraction >= -1 && fraction < 2));
        Assert.InRange((int)fractions.Aggregate((a, b) => a + b), 850, 1150);

        // Only the first cast of each neighbouring seed counts, 100 per side expected. Seeds that
        // merely shifted the result together would leave the margins.
        var firstCasts = Enumerable.Range(15623, 600).Select(seed => new SimRandom(seed).NextIntInclusive(1, 6)).ToArray();
        Assert.All(Enumerable.Range(1, 6), side => Assert.InRange(firstCasts.Count(cast => cast == side), 65, 135));
    }

    /// <summary>
    /// Rays include both edges of the cone, so 7 rays over 90 degrees have 6 gaps of 15. A single
    /// ray has no gap and gives 0.
    /// </summary>
    [Theory]
    [InlineData(90, "3", 7, "15")]
    [InlineData(0, "3", 1, "0")]
    [InlineData(90, "0.1", 2, "90")]
    [InlineData(90, "0", 1, "0")]
    [InlineData(360, "30", 20, "18.9473")]
    public void Rays_fan_out_over_a_cone(int angle, string range, int rays, string between)
    {
        var fan = KelMath.CalculateConeRaycastData(angle, Fixed.Parse(range));
        Assert.Equal(rays, fan.RaycastCount);
        // The difference is one-sided because the expected text is cut off: 360 / 19 is
        // 18.94736..., about 5 raw units above 18.9473.
        Assert.InRange((fan.RaycastAngle - Fixed.Parse(between)).Raw, 0, 7);
    }

    [Fact]
    public void Powers_and_angles_come_out_as_a_designer_expects()
    {
        Assert.Equal((1024, Fixed.Ratio(1, 4), 1), (KelMath.Pow(2, 10), KelMath.Pow(Fixed.Half, 2), KelMath.Pow(9, 0)));
        // The shorter way round is taken, so 10 and 350 are 20 apart, across zero.
        Assert.Equal((20, 180, 0), (KelMath.GetAnglesDiff(10, 350), KelMath.GetAnglesDiff(0, 180), KelMath.GetAnglesDiff(90, 90)));
    }

    /// <summary>
    /// The gate stands at the origin. A character at z = -1 passes on entering, one at z = 1 on
    /// leaving; one exactly beside it is refused, but one in the very middle passes.
    /// </summary>
    [Theory]
    [InlineData(0, -1, false, true)]
    [InlineData(0, 1, false, false)]
    [InlineData(0, 1, true, true)]
    [InlineData(1, 0, false, false)]
    [InlineData(0, 0, false, true)]
    public void A_gate_knows_who_passes_it_the_right_way(int x, int z, bool isExit, bool passes)
    {
        var character = new SimTransform { Position = new FixedVec3(x, 5, z) };
        Assert.Equal(passes, KelMath.VerifyCharacterTriggerPassDirection(FixedVec2.Up, character, new SimTransform(), isExit));
    }

    /// <summary>
    /// The limit counts bytes, not characters: 30 fit. After 29 letters é needs two bytes and is
    /// dropped whole; after 28 the bow needs four, and the 9 behind it goes too, although it would
    /// fit.
    /// </summary>
    [Theory]
    [InlineData(null, "")]
    [InlineData("Ünsal", "Ünsal")]
    [InlineData("123456789012345678901234567890", "123456789012345678901234567890")]
    [InlineData("12345678901234567890123456789é", "12345678901234567890123456789")]
    [InlineData("1234567890123456789012345678🏹9", "1234567890123456789012345678")]
    public void A_long_name_ends_before_the_character_that_does_not_fit(string? text, string kept)
    {
        FixedUtf8String32 stored = text;
        Assert.Equal(kept, stored.ToString());
        Assert.True(stored.Equals(kept) && stored == FixedUtf8String32.FromString(kept));
    }
}
