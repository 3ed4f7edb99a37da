using System.Collections.Concurrent;

namespace Cairnfall.Engine;

/// What content can name because the code declares it. Generated code fills it when the first line of an assembly runs.
internal sealed class Declared<T>(string kind) where T : class
{
    private readonly ConcurrentDictionary<string, T?> known = new();

    /// Two declarations of one name are no fault until a file asks for it.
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
