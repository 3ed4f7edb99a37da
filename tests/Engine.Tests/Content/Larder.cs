/*
 * Defines the records that the content tests fill from files, with fields of many types and
 * initial values that show what a file left out. Values in a form of their own are read in three
 * ways: Amount reads itself, ShelfName is named on the fields that use it, and InkText is
 * registered for the whole assembly. Recipe also refuses combinations of values in Check, which
 * looks at the filled record.
 */
using System.Globalization;
using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Engine.Tests;

[assembly: ReadBy<InkText>]

namespace Cairnfall.Engine.Tests;

/// <summary>
/// Each taste has its own bit, so "Sweet | Bitter" is 1 | 4 = 5.
/// </summary>
[Flags]
public enum Taste { None = 0, Sweet = 1, Sour = 2, Bitter = 4 }

public enum Course { Starter, Main, Dessert }

/// <summary>A record with every form that a field can have.</summary>
public sealed class Recipe : ConfigAsset
{
    public int servings = 4;
    public byte stars;
    public bool secret;
    public FrameBool vegetarian;
    public Fixed hours;
    public string title = "";
    public Course course;
    public Taste tastes, aftertaste;
    public FixedVec2 onShelf;
    public FixedVec3 inCellar;
    public FixedQuat label;
    public AssetId related;
    /// <summary>
    /// The type limits what can be named here: a path that leads to a Recipe is refused.
    /// </summary>
    public AssetId<Ingredient> main;
    public Fixed? oven;
    public Fixed[] weights = [];
    public List<Course> alsoAs = [];
    public Oven setting = new();
    public List<Step> steps = [];
    public Dictionary<Course, Fixed> prices = [];
    public Amount salt;
    public Dictionary<string, Amount> spices = [];
    /// <summary>
    /// To the compiler this is a plain int, so the reader must be named on the field. On the list
    /// below, the same reader is applied to each entry.
    /// </summary>
    [ReadBy<ShelfName>] public int shelf;
    [ReadBy<ShelfName>] public List<int> otherShelves = [];

    /// <summary>A property, which content cannot set.</summary>
    public int TimesCooked { get; set; }

    public override void Check(ContentCheck check)
    {
        // As many steps as servings are accepted; one step with zero servings is refused.
        if (steps.Count > servings)
            check.Refuse("steps", $"{steps.Count} cooks for {servings} guests");
        // Exactly 300 degrees still pass. The name given to Refuse is the path of the field, by
        // which the message finds its line and column.
        if (setting.degrees > 300)
            check.Refuse("setting.degrees", "the oven melts");
    }
}

public sealed class Ingredient : ConfigAsset
{
    public Fixed price;
}

public sealed class Oven
{
    /// <summary>
    /// Stays at 180 when a file gives only the fan.
    /// </summary>
    public int degrees = 180;
    public FrameBool fan = true;
}

public struct Step
{
    public string what;
    public Fixed minutes;
}

/// <summary>Written as "3 pinches" or as a bare number of them.</summary>
public struct Amount : IReadsValue
{
    public Fixed pinches;

    /// <summary>
    /// "3 pinches" becomes the text "3" before it is read as a number, and a bare 2 is read
    /// directly. Part keeps the place of the value, so "much" is reported where it stands in the
    /// file.
    /// </summary>
    public void ReadFrom(ContentValue value) =>
        pinches = (value.Kind == ContentKind.Text ? value.Part(value.Text.Replace(" pinches", "")) : value).ToFixed();
}

public sealed class ShelfName : IValueReader<int>
{
    public static int Read(ContentValue value)
    {
        // The position in this list is the stored number, so reordering the names changes the
        // meaning of shelf; an unknown name gives -1.
        var shelf = Array.IndexOf(["floor", "middle", "top"], value.ToText());
        if (shelf < 0)
            value.Refuse($"there is no shelf {value}");
        return shelf;
    }
}

/// <summary>An application record, with number types that the engine does not use and colours as text.</summary>
public sealed class Poster : ConfigAsset
{
    public float size;
    public Vector3 nail;
    public Ink paper;
    public Dictionary<string, Ink> inks = [];
    public AssetId<Recipe> recipe;
}

public readonly record struct Ink(uint Rgb);

public sealed class InkText : IValueReader<Ink>
{
    /// <summary>
    /// The leading # is dropped and the rest read as hexadecimal: "#000001" gives 1.
    /// </summary>
    public static Ink Read(ContentValue value) => new(uint.Parse(value.ToText().TrimStart('#'), NumberStyles.HexNumber));
}
