namespace Cairnfall.Engine;

/// <summary>One load of a content folder: reads every file, then looks up what they name, then lets the records check themselves.</summary>
internal sealed class ContentLoad(string folder, ContentOptions options)
{
    private readonly AssetDatabase assets = new(options.Below);

    public AssetDatabase Run()
    {
        var files = Files().ToList();
        var records = files.Where(file => Path.GetExtension(file.Name) == ".toml").ToDictionary(file => file.Path);
        files.ForEach(file => file.Neighbours = records);
        var loaded = ReadAll(files, records.Values);
        foreach (var (file, asset) in loaded)
        {
            if (asset != null && assets.TryAdd(asset, file.Path) is { } taken)
                file.Refuse(0, 0, $"{taken.Path} has the same id");
        }
        var unread = loaded.Where(item => item.Asset == null).Select(item => item.File.Path).ToHashSet();
        foreach (var (file, _) in loaded)
            LookUp(file, unread);
        var everythingIsRead = loaded.All(item => item.File.Faults.Count == 0);
        var sound = loaded.Where(item => item.Asset != null && !item.File.HasFaults).ToList();
        foreach (var (file, asset) in everythingIsRead ? sound : [])
            asset!.Complete(new ContentCheck(file, assets));
        foreach (var (file, asset) in sound)
            Check(file, asset!, everythingIsRead);
        // A fault in a base is found again by every file that inherits it.
        var faults = files.SelectMany(file => file.Faults).Distinct().ToList();
        return faults.Count == 0 ? assets : throw new ContentException(faults);
    }

    /// <summary>Sorted by their paths with slashes, so that every system has the same order.</summary>
    private IEnumerable<ContentFile> Files() =>
        from file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).OrderBy(WithSlashes, StringComparer.Ordinal)
        let below = WithSlashes(Path.GetRelativePath(folder, file))
        where options.Readers.ContainsKey(Path.GetExtension(file)) && !options.LeaveOut.Contains(below.Split('/')[0])
        select new ContentFile(file, Path.ChangeExtension(below, null), File.ReadAllText(file));

    private static string WithSlashes(string path) => path.Replace('\\', '/');

    /// <summary>A file shares values and faults with its base, so the heirs of one base are read in one job, in order.</summary>
    private List<(ContentFile File, ConfigAsset? Asset)> ReadAll(List<ContentFile> files, IEnumerable<ContentFile> records)
    {
        foreach (var record in records)
            ContentInheritance.Resolve(record);
        var read = new ConfigAsset?[files.Count];
        var families = Enumerable.Range(0, files.Count).GroupBy(index => files[index].Ancestor, (_, family) => family.ToList());
        options.RunAll([.. families.Select(family => new Action(() => family.ForEach(index => read[index] = Read(files[index]))))]);
        return [.. files.Zip(read)];
    }

    private ConfigAsset? Read(ContentFile file)
    {
        try
        {
            return options.Readers[Path.GetExtension(file.Name)](file);
        }
        catch (Exception error)
        {
            file.Refuse(0, 0, $"its reader failed: {error}");
            return null;
        }
    }

    /// <summary>A reference to an unreadable file is not reported again; that file has its own fault.</summary>
    private void LookUp(ContentFile file, HashSet<string> unread)
    {
        foreach (var (at, id, kind) in file.References)
        {
            if (assets.Has(id, kind) || unread.Contains(at.Text))
                continue;
            at.Refuse(assets.Find<ConfigAsset>(id) is { } other
                ? $"{at} is of the kind {other.GetType().Name}, not {kind.Name}"
                : $"there is no {at} in the content{Spelling.Hint(at.Text, assets.All.Select(asset => asset.Path))}");
        }
    }

    private void Check(ContentFile file, ConfigAsset asset, bool everythingIsRead)
    {
        try
        {
            asset.Check(new ContentCheck(file, assets));
        }
        catch (Exception error)
        {
            // A check may fail because another file was unreadable, which is already reported.
            if (everythingIsRead)
                file.Refuse(0, 0, $"its check failed: {error}");
        }
    }
}
