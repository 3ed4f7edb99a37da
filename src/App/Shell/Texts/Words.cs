using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The names and descriptions of one family of things: a file of content/app/words.</summary>
public sealed class Words : ConfigAsset
{
    /// <summary>The enum whose members must all have an entry, such as "HeroId"; empty for a free list.</summary>
    public string of = "";

    /// <summary>Keyed by the names used in the code.</summary>
    public Dictionary<string, Word> entries = [];

    /// <summary>Words.Of("heroes")[HeroId.Hunter].name</summary>
    public static Words Of(string family) => AppContent.Get<Words>($"words/{family}");

    public Word this[Enum thing] => this[thing.ToString()];

    /// <summary>A missing entry logs an error and shows its key.</summary>
    public Word this[string thing]
    {
        get
        {
            if (entries.TryGetValue(thing, out var word))
                return word;
            Show.Log.Error($"{Path} has no entry {thing}");
            return new Word { name = thing, description = thing, label = thing };
        }
    }

    public override void Check(ContentCheck check)
    {
        foreach (var (thing, _) in entries.Where(entry => entry.Value is { name: "", description: "", label: "" }))
            check.Refuse($"entries.{thing}", "has no words");
        if (of != "")
            CheckFamily(check);
    }

    /// <summary>Every member has an entry, and a text that one entry has is there for all.</summary>
    private void CheckFamily(ContentCheck check)
    {
        var family = new[] { typeof(HeroId), typeof(Words) }.SelectMany(anchor => anchor.Assembly.GetExportedTypes())
            .FirstOrDefault(type => type.IsEnum && type.Name == of);
        if (family is null)
        {
            check.Refuse("of", $"there is no enum {of}");
            return;
        }
        foreach (var member in Enum.GetNames(family).Except(["None", "none", .. entries.Keys]))
            check.Refuse("entries", $"{of}.{member} is missing");
        CheckAllOrNone(check, "name", word => word.name);
        CheckAllOrNone(check, "description", word => word.description);
        CheckAllOrNone(check, "label", word => word.label);
    }

    private void CheckAllOrNone(ContentCheck check, string field, Func<Word, string> text)
    {
        if (entries.Values.All(word => text(word) == ""))
            return;
        foreach (var (thing, _) in entries.Where(entry => text(entry.Value) == ""))
            check.Refuse($"entries.{thing}", $"the other entries have a {field}, this one has none");
    }
}

public sealed class Word
{
    public string name = "";
    public string description = "";

    /// <summary>For a button or a narrow place.</summary>
    public string label = "";
}
