/*
 * Checks how content files become records and how their mistakes are reported. Each test writes
 * files into a ContentFolder, then either loads them and looks at the records, or takes the list
 * of faults and compares it with exact messages. The records are those of Larder, apart from
 * AIConfig. The expected places are line and column, both counted from one, so a change to a
 * test's text moves them.
 */
namespace Cairnfall.Engine.Tests;

public class ContentTest
{
    /// <summary>
    /// The order matters in TOML: a key after a header such as [setting] belongs to that table, so
    /// the recipe's own fields must come before it. Servings, the oven's fan and the second step's
    /// minutes are left out on purpose of the defaults checked below.
    /// </summary>
    private const string Stew = """
        type = "Recipe"                 # every form that a field can have
        stars = 5
        secret = true
        vegetarian = true
        hours = 36.125
        title = "Stew of the \"Old Troll\""
        course = "Main"
        tastes = "Sweet | Bitter"
        aftertaste = ["Sour", "Sweet"]
        onShelf = [1, -0.5]
        inCellar = [0, 1, 0.6]
        label = 90
        related = "herbs/mint"
        main = "herbs/mint"
        oven = 0.53
        weights = [1.5, 2, 1_000]
        alsoAs = ["Dessert", "Starter"]
        salt = "3 pinches"
        spices = { pepper = 2, "long pepper" = "1 pinches" }
        shelf = "top"
        otherShelves = ["middle", "floor"]
        prices.Main = 12.5

        [setting]
        degrees = 220

        [[steps]]
        what = "cut"
        minutes = 5

        [[steps]]
        what = "boil"
        """;

    [Fact]
    public void A_file_fills_a_record_with_every_kind_of_field()
    {
        using var folder = new ContentFolder().Add("stews/troll.toml", Stew).Add("herbs/mint.toml", "type = \"Ingredient\"\nprice = 1");
        var assets = folder.Load();
        var stew = assets.Find<Recipe>("stews/troll")!;

        Assert.Equal("stews/troll", stew.Path);
        // The file does not name servings; 4 is the initial value in Recipe.
        Assert.Equal((4, 5, true, true), (stew.servings, stew.stars, stew.secret, (bool)stew.vegetarian));
        // Fixed keeps 16 bits of fraction: 36 is 36 << 16, and 0.125, an eighth of 1 << 16, is 1
        // << 13.
        Assert.Equal((36 << 16) + (1 << 13), stew.hours.Raw);
        Assert.Equal("Stew of the \"Old Troll\"", stew.title);
        Assert.Equal((Course.Main, Taste.Sweet | Taste.Bitter, Taste.Sweet | Taste.Sour), (stew.course, stew.tastes, stew.aftertaste));
        Assert.Equal(new FixedVec2(1, -Fixed.Half), stew.onShelf);
        // 0.6 has no exact binary form, so the reader has to round it just as Fixed.Ratio does;
        // the same goes for 0.53 below.
        Assert.Equal(new FixedVec3(0, 1, Fixed.Ratio(3, 5)), stew.inCellar);
        Assert.Equal(90, stew.label.Yaw);
        Assert.Same(assets.Find<Ingredient>("herbs/mint"), assets.Find(stew.main));
        // The same path gives the same id, whether the field is a typed or an untyped reference.
        Assert.Equal(stew.main.Id, stew.related);
        Assert.Equal(Fixed.Ratio(53, 100), stew.oven);
        Assert.Equal([Fixed.Ratio(3, 2), 2, 1000], stew.weights);
        Assert.Equal([Course.Dessert, Course.Starter], stew.alsoAs);
        Assert.Equal((3, 1), ((int)stew.salt.pinches, (int)stew.spices["long pepper"].pinches));
        // The names are read as indexes into the list in ShelfName: floor 0, middle 1, top 2.
        Assert.Equal((2, 1, 0), (stew.shelf, stew.otherShelves[0], stew.otherShelves[1]));
        Assert.Equal(Fixed.Ratio(25, 2), stew.prices[Course.Main]);
        // Setting one field of the oven leaves the other at its initial value, so the fan is still
        // on.
        Assert.Equal((220, true), (stew.setting.degrees, (bool)stew.setting.fan));
        Assert.Equal([new Step { what = "cut", minutes = 5 }, new Step { what = "boil" }], stew.steps);
    }

    [Fact]
    public void The_application_keeps_its_own_records_beside_those_of_the_match()
    {
        const string poster = """
            type = "Poster"
            size = 1.25
            nail = [0, 1.5, -1]
            paper = "#FF7A2E"
            inks = { title = "#000001" }
            recipe = "stew"
            """;
        using var folder = new ContentFolder().Add("stew.toml", "type = \"Recipe\"").Add("app/stew.toml", poster);
        // Without LeaveOut the poster would be loaded as a record of the match too.
        var match = folder.Load(new ContentOptions { LeaveOut = ["app"] });
        // Both databases now have a "stew": the poster in this one and the recipe in the one
        // below. The poster's reference reaches the recipe because its field asks for that type.
        var assets = folder.Load("app", new ContentOptions { Below = match });

        var stew = assets.Find<Poster>("stew")!;
        Assert.Equal((1.25f, new System.Numerics.Vector3(0, 1.5f, -1)), (stew.size, stew.nail));
        Assert.Equal((new Ink(0xFF7A2E), new Ink(1)), (stew.paper, stew.inks["title"]));
        // The very same object, not a second reading of the file.
        Assert.Same(match.Find<Recipe>("stew"), assets.Find(stew.recipe));
        Assert.Null(match.Find<Poster>("stew"));
    }

    public static TheoryData<string, string> BrokenLines => new()
    {
        { "titel = \"Soup\"", "stew.toml:2:1: Recipe has no field \"titel\"; did you mean \"title\"?" },
        { "title = 5", "stew.toml:2:9: expected a text in quotes, found 5" },
        { "hours = \"5\"", "stew.toml:2:9: expected a number, found \"5\"" },
        { "hours = 1e3", "stew.toml:2:9: 1e3 is no plain decimal number" },
        { "stars = 256", "stew.toml:2:9: 256 is no whole number from 0 to 255" },
        { "stars = 1.5", "stew.toml:2:9: 1.5 is no whole number from 0 to 255" },
        { "course = \"Desert\"", "stew.toml:2:10: there is no Course \"Desert\"; did you mean \"Dessert\"?" },
        { "tastes = \"Sweet | Salty\"", "stew.toml:2:10: there is no Taste \"Salty\"" },
        { "inCellar = [1, 2]", "stew.toml:2:12: expected a list of 3 numbers, found 2 values" },
        { "main = \"herbs/mnit\"", "stew.toml:2:8: there is no \"herbs/mnit\" in the content; did you mean \"herbs/mint\"?" },
        { "main = \"stew\"", "stew.toml:2:8: \"stew\" is of the kind Recipe, not Ingredient" },
        { "stars = 1\nstars = 2", "stew.toml:3:1: The key `stars` is already defined at (2,1)" },
        { "[setting]\nfan = true\n[setting]", "stew.toml:4:1: The key `setting` is already defined at (2,1)" },
        { "setting = 5", "stew.toml:2:11: expected a row, found 5" },
        { "salt = \"much\"", "stew.toml:2:8: much is no plain decimal number" },
        { "shelf = \"roof\"", "stew.toml:2:9: there is no shelf \"roof\"" },
        { "title = ", "stew.toml:2:9: Unexpected token end-of-line found while expecting a value" },
        { "servings = 0\nsteps = [[\"cut\", 5]]", "stew.toml:3:9: steps: 1 cooks for 0 guests" },
        { "[setting]\ndegrees = 900", "stew.toml:3:11: setting.degrees: the oven melts" },
        { "steps = [[\"cut\"]]", "stew.toml:2:10: a list must give all 2 values of Step (what, minutes), this one has 1" },
    };

    [Theory, MemberData(nameof(BrokenLines))]
    public void What_is_wrong_is_refused_with_its_place(string lines, string fault)
    {
        // The ingredient exists so that the misspelt reference has something near it to suggest.
        using var folder = new ContentFolder().Add("stew.toml", $"type = \"Recipe\"\n{lines}\n")
            .Add("herbs/mint.toml", "type = \"Ingredient\"");
        // The whole list is compared, so a mistake must not bring further faults with it.
        Assert.Equal([fault], folder.Faults());
    }

    /// <summary>
    /// The rule goes by the words in a field's name, split at capitals and underscores: Basic_range
    /// is refused, while Orange merely contains the same letters. One negative number in a list is
    /// enough, and heightOffset shows that a name with a size in it can still allow negatives.
    /// </summary>
    [Theory]
    [InlineData("AttackCooldown = -1", true)]
    [InlineData("Basic_range = [5, -0.5]", true)]
    [InlineData("critChance = -3", true)]
    [InlineData("BaseWeight = -1", false)]
    [InlineData("heightOffset = -1", false)]
    [InlineData("Orange = -1", false)]
    public void Times_speeds_sizes_and_chances_are_not_negative(string line, bool isRefused)
    {
        using var folder = new ContentFolder().Add("mind.toml", $"type = \"AIConfig\"\n{line}");
        if (isRefused)
            Assert.Matches(@"^mind.toml:2:\d+: \w+ cannot be negative$", Assert.Single(folder.Faults()));
        else
            Assert.Single(folder.Load().All);
    }

    [Fact]
    public void One_load_reports_the_faults_of_all_files()
    {
        // The reference from d to b adds no fault of its own, although b cannot be read. The file
        // d.bin is there to claim the same id as d.toml, and the one in drafts would be a fault if
        // it were not left out.
        using var folder = new ContentFolder()
            .Add("a.toml", "type = \"Recipe\"\nstars = -1\nhours = true")
            .Add("b.toml", "title = \"Nobody knows what I am\"")
            .Add("c.toml", "type = \"Recipy\"")
            .Add("d.toml", "type = \"Recipe\"\nrelated = \"b\"")
            .Add("d.bin", "")
            .Add("drafts/e.toml", "?");
        // Ignores the file and returns a record, so d.bin succeeds and only its id is in conflict.
        Func<ContentFile, ConfigAsset?> readBin = _ => new Ingredient();
        Assert.Equal(
            [
                "a.toml:2:9: -1 is no whole number from 0 to 255",
                "a.toml:3:9: expected a number, found true",
                "b.toml:1:1: the first line must say which record this is: type = \"…\"",
                "c.toml:1:8: there is no record \"Recipy\"; did you mean \"Recipe\"?",
                "d.toml: d has the same id",
            ],
            folder.Faults(new ContentOptions { LeaveOut = ["drafts"], Readers = { [".bin"] = readBin } }));
    }
}
