namespace Cairnfall.Engine;

/// One load of a content folder: reads every file, then looks up what they name, then lets the records check themselves.
internal sealed class ContentLoad(string folder, ContentOptions options)
{
    private readonly AssetDatabase assets = new(options.Below);

    public AssetDatabase Run()
    {
        var loaded = Files().AsParallel().AsOrdered().Select(file => (File: file, Asset: options.Readers[Ending(file.Name)](file))).ToList();
        foreach (var (file, asset) in loaded)
        {
            if (asset != null && assets.TryAdd(asset, file.Path) is { } taken)
                file.Refuse(0, 0, $"{taken.Path} has the same id");
        }
        foreach (var (file, _) in loaded)
            LookUp(file);
        var soundSoFar = loaded.All(item => item.File.Faults.Count == 0);
        foreach (var (file, asset) in loaded)
        {
            if (asset != null && file.Faults.Count == 0)
                Check(file, asset, soundSoFar);
        }
        var faults = loaded.SelectMany(item => item.File.Faults).ToList();
        return faults.Count == 0 ? assets : throw new ContentException(faults);
    }

    /// In the order of their names, whatever the disk says.
    private IEnumerable<ContentFile> Files() =>
        from file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        let below = Path.GetRelativePath(folder, file).Replace('\\', '/')
        where options.Readers.ContainsKey(Ending(file)) && !options.LeaveOut.Contains(below.Split('/')[0])
        select new ContentFile(file, Path.ChangeExtension(below, null), File.ReadAllText(file));

    private static string Ending(string file) => Path.GetExtension(file);

    private void LookUp(ContentFile file)
    {
        foreach (var (at, id, kind) in file.References)
        {
            var named = assets.Find<ConfigAsset>(id);
            if (named == null)
                at.Refuse($"there is no {at} in the content{Spelling.Hint(at.Text, assets.All.Select(asset => asset.Path))}");
            else if (!kind.IsInstanceOfType(named))
                at.Refuse($"{at} is a {named.GetType().Name}; this must be a {kind.Name}");
        }
    }

    /// A check may stumble over a neighbour that could not be read; only then is its error no news.
    private void Check(ContentFile file, ConfigAsset asset, bool everythingIsRead)
    {
        try
        {
            asset.Check(new ContentCheck(file, assets));
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            if (everythingIsRead)
                file.Refuse(0, 0, $"its check failed: {error.Message}");
        }
    }
}
