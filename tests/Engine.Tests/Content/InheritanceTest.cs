/*
 * Checks records that name another file as their base and state only their differences. The tests
 * write short chains of files, mostly with Recipe as the record, and compare the loaded values or
 * the faults. Plain values and lists replace what is inherited, rows are merged field by field,
 * and "add" and "remove" change an inherited list. Faults must point to the file that contains the
 * mistake, even if others inherit it.
 */
namespace Cairnfall.Engine.Tests;

public class InheritanceTest
{
    [Fact]
    public void A_file_says_only_what_differs_from_its_bases()
    {
        // The chain is a-feast, hot/stew, stew. The heir's name sorts before those of its bases,
        // so it must load whatever the order of the files.
        using var folder = new ContentFolder()
            .Add("stew.toml", "type = \"Recipe\"\nstars = 1\nhours = 2\nweights = [1, 2]\nsetting = { degrees = 200, fan = false }")
            .Add("hot/stew.toml", "base = \"stew\"\nstars = 3\nweights = [7]\nsetting.degrees = 250")
            .Add("a-feast.toml", "base = \"hot/stew\"\nservings = 12");
        var assets = folder.Load();

        var feast = assets.Find<Recipe>("a-feast")!;
        Assert.Equal((12, 3, (Fixed)2), (feast.servings, feast.stars, feast.hours));
        // The 250 comes from hot/stew and the fan from stew: the two rows are merged.
        Assert.Equal((250, false), (feast.setting.degrees, (bool)feast.setting.fan));
        // A list given in full replaces the inherited [1, 2] and is not appended to it.
        Assert.Equal([7], feast.weights);
        var stew = assets.Find<Recipe>("stew")!;
        // The base keeps its own values, so heirs do not write into a shared record or row.
        Assert.Equal((4, 1, 200), (stew.servings, stew.stars, stew.setting.degrees));
    }

    [Fact]
    public void A_list_says_only_what_is_new()
    {
        using var folder = new ContentFolder()
            .Add("stew.toml", "type = \"Recipe\"\nweights = [1, 2, 3]\nalsoAs = [\"Main\"]")
            .Add("hot/stew.toml", "base = \"stew\"\nweights.add = [4]\nalsoAs.add = [\"Starter\"]")
            .Add("a-feast.toml", "base = \"hot/stew\"\nweights.remove = [2]\nweights.add = [7, 8]\nalsoAs.remove = [\"Main\"]");
        var assets = folder.Load();
        Assert.Equal([1, 2, 3], assets.Find<Recipe>("stew")!.weights);
        Assert.Equal([1, 2, 3, 4], assets.Find<Recipe>("hot/stew")!.weights);

        var feast = assets.Find<Recipe>("a-feast")!;
        // From [1, 2, 3, 4] the 2 is removed, and 7 and 8 take its place instead of going to the
        // end.
        Assert.Equal([1, 7, 8, 3, 4], feast.weights);
        Assert.Equal([Course.Starter], feast.alsoAs);
    }

    /// <summary>
    /// The column points to the offending entry: of two equal additions the second is refused, at
    /// 26. In the last case stew.toml gives no weights, so there is no list to change and
    /// "weights.add" is read as an ordinary row.
    /// </summary>
    [Theory]
    [InlineData("alsoAs.add = [\"Main\"]", "heir.toml:2:15: \"Main\" is in the list already")]
    [InlineData("alsoAs.add = [\"Dessert\", \"Dessert\"]", "heir.toml:2:26: \"Dessert\" is in the list already")]
    [InlineData("alsoAs.remove = [\"Mian\"]", "heir.toml:2:18: \"Mian\" is not in the inherited list; did you mean \"Main\"?")]
    [InlineData("alsoAs.add = \"Dessert\"", "heir.toml:2:14: expected a list, found \"Dessert\"")]
    [InlineData("weights.add = [3]", "heir.toml:2:1: expected a list, found a row")]
    public void A_change_that_does_not_fit_the_inherited_list_is_refused(string change, string fault)
    {
        using var folder = new ContentFolder()
            .Add("stew.toml", "type = \"Recipe\"\nalsoAs = [\"Main\"]")
            .Add("heir.toml", $"base = \"stew\"\n{change}");
        Assert.Equal(fault, Assert.Single(folder.Faults()));
    }

    /// <summary>
    /// Each text is the content of stew.toml, on which two heirs depend. A circle is shown as the
    /// path that closes it, and a file can be its own base.
    /// </summary>
    [Theory]
    [InlineData("base = \"stwe\"", "stew.toml:1:8: there is no base \"stwe\" in the content")]
    [InlineData("base = \"stew\"", "stew.toml:1:8: the bases form a circle: stew → stew")]
    [InlineData("base = \"heir\"", "stew.toml:1:8: the bases form a circle: heir → stew → heir")]
    [InlineData("type = \"Recipe\"\ntitle = 5", "stew.toml:2:9: expected a text in quotes, found 5")]
    [InlineData("type = \"Recipe\"\nmain = \"nothing\"", "stew.toml:2:8: there is no \"nothing\" in the content")]
    [InlineData("type = \"Recipe\"\nsetting.degrees = 900", "stew.toml:2:19: setting.degrees: the oven melts")]
    [InlineData("stars = 1", "stew.toml:1:1: the first line must say which record this is")]
    public void A_fault_in_a_base_is_reported_once_and_where_it_stands(string stew, string fault)
    {
        using var folder = new ContentFolder()
            .Add("stew.toml", stew)
            .Add("heir.toml", "base = \"stew\"\nsetting.fan = false")
            .Add("younger-heir.toml", "base = \"stew\"");
        // Only the beginning is compared, because a suggestion or an example can follow.
        Assert.StartsWith(fault, Assert.Single(folder.Faults()));
    }
}
