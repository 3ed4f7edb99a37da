using Cairnfall.Engine;

namespace Cairnfall.App.Shell;

/// What the things of one family are called, and a sentence about each: a file of content/app/words.
public sealed class Words : ConfigAsset
{
    /// By the names that the code has for them.
    public Dictionary<string, Word> entries = [];

    /// Words.Of("heroes")[HeroId.Hunter].name
    public static Words Of(string family) => AppContent.Get<Words>($"words/{family}");

    public Word this[Enum thing] => this[thing.ToString()];

    /// Empty words when there are none.
    public Word this[string thing] => entries.GetValueOrDefault(thing, new Word());
}

public sealed class Word
{
    public string name = "";
    public string description = "";

    /// For a button or a narrow place.
    public string label = "";
}
