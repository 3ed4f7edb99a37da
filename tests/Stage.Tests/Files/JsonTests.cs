/*
 * Pins down the JSON that `Json` writes and how tolerant it is when reading. Written text is
 * compared character by character, so member order, number form and escapes all count. The reading
 * tests cover what is skipped, what is refused as a whole, and what `Json.Overwrite` leaves alone
 * in an existing object. The private types at the end provide the shapes under test: read-only
 * members, a struct, a class without an empty constructor, and public fields.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Cairnfall.Stage.Tests.Files;

public class JsonTests
{
    /// <summary>
    /// The numbers follow from the order: Hunter is 1 and Warrior 2. The expected texts below rely
    /// on that.
    /// </summary>
    private enum Hero { None, Hunter, Warrior }

    /// <summary>
    /// `Time` is written although it has no setter, a zero fraction keeps its ".0", and the ignored
    /// `Secret` does not appear.
    /// </summary>
    [Fact]
    public void A_new_record_writes_every_member_in_order_and_absent_ones_as_null()
        => Assert.Equal("""{"Token":null,"Time":{".sv":"timestamp"},"Level":0,"Share":0.0,"Chosen":0,"Heroes":null,"Last":null}""",
            Json.Write(new Save()));

    [Fact]
    public void A_save_comes_back_as_it_was()
    {
        var date = new DateTime(2024, 5, 6, 7, 8, 9, DateTimeKind.Utc);
        var save = new Save
        {
            Token = "a \"b\" / é\n",
            Share = 0.1f,
            Chosen = Hero.Warrior,
            Heroes = new() { [Hero.Warrior] = new Item { rank = 2, Seen = true }, [(Hero)9] = new Item(), [Hero.Hunter] = new Item() },
            Last = date,
        };
        var text = Json.Write(save);
        // Broken into lines for reading and joined again before the comparison. A plain slash and
        // é stay as they are, while the slashes around the date are escaped. The number counts
        // milliseconds since 1970.
        Assert.Equal("""
            {"Token":"a \"b\" / é\n","Time":{".sv":"timestamp"},"Level":0,"Share":0.1,"Chosen":2,"Heroes":{
            "Warrior":{"rank":2,"Rank":2,"Seen":true,"IsHigh":true},
            "9":{"rank":0,"Rank":0,"Seen":false,"IsHigh":false},
            "Hunter":{"rank":0,"Rank":0,"Seen":false,"IsHigh":false}},"Last":"\/Date(1714979289000)\/"}
            """.ReplaceLineEndings(""), text);

        var read = Json.Read<Save>(text)!;
        // The text also holds `Time` and `IsHigh`, which cannot be set; reading has to pass over
        // them without failing.
        Assert.Equal(text, Json.Write(read));
        Assert.Equal([Hero.Warrior, (Hero)9, Hero.Hunter], read.Heroes!.Keys);
        // A local date must come back as the same local time. December may have another offset
        // from universal time than the date in May above.
        var local = new DateTime(2024, 12, 6, 7, 8, 9, DateTimeKind.Local);
        Assert.Equal(local, Json.Read<DateTime>(Json.Write(local)));
    }

    /// <summary>East of Greenwich the universal time of an empty date would lie before the first year.</summary>
    [Theory]
    [InlineData("Asia/Tokyo")]
    [InlineData("America/Los_Angeles")]
    public void An_empty_date_can_be_written_in_every_time_zone(string zone)
    {
        var home = Environment.GetEnvironmentVariable("TZ");
        MoveTo(zone);
        try
        {
            Assert.Equal(1, Json.Read<DateTime>(Json.Write(default(DateTime))).Year);
        }
        finally
        {
            // The time zone belongs to the whole process, so it is put back even if the assertion
            // fails. Null removes the variable again.
            MoveTo(home);
        }

        static void MoveTo(string? zone)
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            // .NET remembers the local zone, so without this call the changed variable might go
            // unnoticed.
            TimeZoneInfo.ClearCachedData();
        }
    }

    /// <summary>
    /// In turn: names in the wrong case, a hero given by number with `Rank` last, the same pair
    /// with `rank` last plus members that are unknown or cannot be set, and an unknown hero whose
    /// unfitting value is skipped with it.
    /// </summary>
    [Theory]
    [InlineData("""{"heroes":{"hunter":{"RANK":1}}}""", 1)]
    [InlineData("""{"Heroes":{"1":{"rank":1,"Rank":5}}}""", 5)]
    [InlineData("""{"Heroes":{"Hunter":{"Rank":5,"rank":1,"IsHigh":true}},"$type":"System.IO.FileInfo","Unknown":[{}]}""", 1)]
    [InlineData("""{"Heroes":{"HeroOfALaterVersion":{"rank":{}},"Hunter":{"rank":1}}}""", 1)]
    public void Keys_are_names_in_any_case_or_values_and_the_later_member_wins(string text, int rank)
        => Assert.Equal(rank, Json.Read<Save>(text)!.Heroes![Hero.Hunter].rank);

    [Theory]
    [InlineData("{")]
    [InlineData("""{"Level":"3"}""")]
    [InlineData("""{"Level":1.5}""")]
    [InlineData("""{"Level":null}""")]
    [InlineData("""{"Level":99999999999}""")]
    [InlineData("""{"Heroes":{"?":{}}}""")]
    [InlineData("""{"Heroes":[]}""")]
    [InlineData("""{"Last":"yesterday"}""")]
    [InlineData("[]")]
    public void What_does_not_fit_fails_as_a_whole(string text)
    {
        Assert.ThrowsAny<JsonException>(() => Json.Read<Save>(text));
        var save = new Save { Level = 3, Token = "kept" };
        // Puts a valid `Token` in front of the faulty member. If values were assigned while
        // reading, "lost" would already be in the object when the error appears. Texts without a
        // member stay unchanged and fail anyway.
        Assert.ThrowsAny<JsonException>(() => Json.Overwrite(save, text.Replace("{\"", "{\"Token\":\"lost\",\"")));
        Assert.Equal((3, "kept"), (save.Level, save.Token));
    }

    [Fact]
    public void Records_without_an_empty_form_are_made_through_their_constructor()
    {
        var chest = Json.Read<Chest>("""{"Source":2,"Note":"found"}""")!;
        // Constructor parameters that the text lacks get their defaults: zero for `Source`, and
        // null for `indexes`, which `Chest` turns into an empty list. `Note` is set afterwards.
        Assert.Equal((2, 0, "found"), (chest.Source, chest.Indexes.Count, chest.Note));
        Assert.Equal([4, 5], Json.Read<Chest>("""{"indexes":[4,5]}""")!.Indexes);
        Assert.Null(Json.Read<Chest>(""));
    }

    [Fact]
    public void Overwriting_keeps_what_the_text_lacks()
    {
        var config = new Config { Speed = 2, Item = { rank = 3, Seen = true }, Chest = { Note = "old" }, List = [1, 2] };
        var chest = config.Chest;
        // Nested objects and structs are merged: `rank` changes while `Seen` and `Note` stay. A
        // list is replaced as a whole, so [1, 2] becomes [7] and not [1, 2, 7].
        Json.Overwrite(config, """{"Item":{"rank":4},"Chest":{"Source":9},"List":[7]}""");
        // An empty text changes nothing.
        Json.Overwrite(config, "");
        Assert.Equal((2, 4, true, "old"), (config.Speed, config.Item.rank, config.Item.Seen, config.Chest.Note));
        Assert.Same(chest, config.Chest);
        Assert.Equal([7], config.List);
    }

    /// <summary>
    /// Whole numbers keep a fraction so that they still read as one. JSON has no form for NaN and
    /// the infinities, so these travel as strings.
    /// </summary>
    [Theory]
    [InlineData(1f, "1.0")]
    [InlineData(-0.1f, "-0.1")]
    [InlineData(1e20f, "1E+20")]
    [InlineData(float.NaN, "\"NaN\"")]
    [InlineData(float.NegativeInfinity, "\"-Infinity\"")]
    public void Fractions_read_back_the_same(float value, string text)
    {
        Assert.Equal(text, Json.Write(value));
        Assert.Equal(value, Json.Read<float>(text));
    }

    private sealed class Save
    {
        public string? Token { get; set; }
        public Dictionary<string, string> Time => new() { [".sv"] = "timestamp" };
        public int Level { get; set; }
        public float Share { get; set; }
        public Hero Chosen { get; set; }
        public Dictionary<Hero, Item>? Heroes { get; set; }
        public DateTime? Last { get; set; }

        [JsonIgnore] public string Secret { get; set; } = "never";
    }

    private struct Item
    {
        public int rank;

        /// <summary>
        /// Shares its storage with `rank`, so when a text holds both, the one that comes later
        /// decides.
        /// </summary>
        public int Rank { readonly get => rank; set => rank = value; }
        public bool Seen { get; set; }
        public readonly bool IsHigh => rank > 1;
    }

    private sealed class Chest(int source, List<int>? indexes)
    {
        /// <summary>
        /// Has no setter, so a value can arrive only through the constructor.
        /// </summary>
        public int Source { get; } = source;
        public List<int> Indexes { get; } = indexes ?? [];
        public string Note { get; set; } = "";
    }

    private sealed class Config
    {
        /// <summary>
        /// These are fields, not properties, so overwriting has to reach fields too.
        /// </summary>
        public float Speed;
        public Item Item;
        public Chest Chest = new(1, null);
        public List<int> List = [];
    }
}
