using System.Collections.Concurrent;

namespace Cairnfall.Engine;

/// <summary>A registry of the declarations that content can name. Generated module initializers fill it.</summary>
internal sealed class Declared<T>(string kind) where T : class
{
    private readonly ConcurrentDictionary<string, T?> known = new();

    /// <summary>A duplicate name is a fault only when a file uses it.</summary>
    public void Add(string name, T declared) => known.AddOrUpdate(name, declared, (_, _) => null);

    public T? Find(ContentValue name)
    {
        if (known.TryGetValue(name.Text, out var declared) && declared != null)
            return declared;
        name.Refuse(known.ContainsKey(name.Text)
            ? $"there is more than one {kind} \"{name.Text}\""
            : $"there is no {kind} \"{name.Text}\"{Spelling.Hint(name.Text, known.Keys)}");
        return null;
    }
}
