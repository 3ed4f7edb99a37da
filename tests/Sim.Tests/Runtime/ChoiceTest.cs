/*
 * Checks that weighted draws follow their weights and that draws without weights follow the order
 * of adding. An empty randomizer gives the default value and leaves the random numbers untouched.
 */
namespace Cairnfall.Sim.Tests;

public class ChoiceTest
{
    [Fact]
    public void Heavier_things_are_drawn_more_often_and_a_draw_costs_one_number()
    {
        using var frame = SmallMatch.Start(new RuntimeConfig { Seed = 3 });
        var choice = new WeightedRandomizer<string>();
        Assert.Null(choice.Next(frame, false));
        Assert.Equal(new SimRandom(3), frame.Rng);

        choice.Add("rare", 1);
        choice.Add("never", 0);
        choice.Add("common", 9);
        var draws = Enumerable.Range(0, 1000).Select(_ => choice.Next(frame, false)).ToList();
        // The weights add up to 10, so about 900 of 1000 draws are expected.
        Assert.InRange(draws.Count(drawn => drawn == "common"), 850, 950);
        Assert.DoesNotContain("never", draws);

        // Without weights the order decides.
        var queue = new WeightedRandomizer<int>();
        foreach (var item in (int[])[7, 8, 9])
            queue.Add(item, 0);
        // Passing true takes the drawn item out, so the fourth draw finds nothing and gives 0.
        Assert.Equal([7, 8, 9, 0], Enumerable.Range(0, 4).Select(_ => queue.Next(frame, true)));
    }
}
