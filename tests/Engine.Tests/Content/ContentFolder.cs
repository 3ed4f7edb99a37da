/*
 * Gives a test a temporary folder to fill with content files and load, and deletes it on Dispose.
 * Add returns the folder itself for chaining, and each Load reads the files anew. Faults expects
 * the load to fail and cuts the folder's path and the separator after it from each message,
 * leaving for example "stew.toml:2:1: …".
 */
namespace Cairnfall.Engine.Tests;

public sealed class ContentFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFolder Add(string file, string text)
    {
        var path = Path.Combine(folder, file);
        // A name such as "herbs/mint.toml" needs its subfolder first; creating one that exists
        // does nothing.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return this;
    }

    public AssetDatabase Load(ContentOptions? options = null) => AssetDatabase.Load(folder, options);
    /// <summary>
    /// The subfolder becomes the root, so "app/stew.toml" loaded from "app" has the path "stew".
    /// </summary>
    public AssetDatabase Load(string below, ContentOptions options) => AssetDatabase.Load(Path.Combine(folder, below), options);

    /// <summary>What a load complains about, with file names as seen from the folder.</summary>
    public string[] Faults(ContentOptions? options = null) =>
        [.. Assert.Throws<ContentException>(() => Load(options)).Faults.Select(fault => fault.ToString()[(folder.Length + 1)..])];

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
