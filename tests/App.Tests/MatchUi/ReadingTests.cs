using Cairnfall.App.Match;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// A match of many enemies, helpers and a companion can be read in every picture.
public sealed class ReadingTests
{
    [Fact]
    public void Neither_bar_nor_badge_nor_number_ever_lies_on_another()
    {
        using var visit = Visit.ThatPlays(
            "--robot", "--match", "waves", "--tier", "8", "--level", "13", "--hero", "Shaman", "--seed", "15", "--bot");
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        var (heaps, most) = (new List<string>(), 0);
        for (var picture = 0; picture < 2400; picture++)
        {
            Show.Current.Frame(1 / 60.0);
            var marks = Mark.AboveCharacters();
            var all = marks.Concat(Mark.OfScreen()).ToList();
            most = int.Max(most, marks.Select(mark => mark.Owner).Distinct().Count());
            heaps.AddRange(
                from mark in marks
                from other in all
                where mark.LiesOn(other)
                select $"{picture}: {mark.Name} on {other.Name}");
        }
        Assert.Empty(heaps);
        Assert.True(most >= 8, $"At most {most} could be read at once");
    }
}
