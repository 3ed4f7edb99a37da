using Cairnfall.App.Match;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

/// <summary>A match of many enemies, helpers and a companion can be read in every picture, whatever the window's shape.</summary>
public sealed class ReadingTests
{
    /// <summary>The most pictures for which a mark may lie on another while it fades away: a twelfth of a second.</summary>
    private const int Fade = 5;

    [Theory]
    [InlineData("waves --tier 8 --level 13 --hero Shaman --seed 15", 1280, 720, 8)]
    [InlineData("cairns --tier 6 --level 9 --hero Warrior --seed 50370", 1024, 768, 4)]
    public void Neither_bar_nor_badge_nor_number_nor_arrow_stays_on_another(string match, int width, int height, int atOnce)
    {
        using var visit = Visit.ThatPlays(["--robot", "--bot", "--match", .. match.Split(' ')]);
        Show.Current.Screen = new Blank(width, height);
        visit.Wait(() => GameplayAPI.LocalPlayerModel?.HeroEntityRef is not null);
        var (heaps, most) = (new List<string>(), 0);
        var lasting = new Dictionary<(object, object), int>();
        for (var picture = 0; picture < 2400; picture++)
        {
            Show.Current.Frame(1 / 60.0);
            List<Mark> marks = [.. Mark.AboveCharacters(), .. Mark.AtEdge()];
            var all = marks.Concat(Mark.OfScreen()).ToList();
            most = int.Max(most, marks.Select(mark => mark.Owner).Distinct().Count());
            var lying = (from mark in marks from other in all where mark.LiesOn(other) select (mark, other))
                .GroupBy(pair => (pair.mark.Owner, pair.other.Owner), pair => $"{picture}: {pair.mark.Name} on {pair.other.Name}").ToList();
            lasting = lying.ToDictionary(pair => pair.Key, pair => lasting.GetValueOrDefault(pair.Key) + 1);
            heaps.AddRange(lying.Where(pair => lasting[pair.Key] > Fade).SelectMany(names => names));
        }
        Assert.Empty(heaps);
        Assert.True(most >= atOnce, $"At most {most} could be read at once");
    }
}
