namespace Cairnfall.Stage.Tests;

public sealed class AlbumTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("cairnfall-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>All in one process, which also shows whether anything is used up when the game's screens are built repeatedly.</summary>
    [Fact]
    public void Every_page_of_the_gallery_is_drawn_without_an_error()
    {
        var (code, says) = Gallery.Run("--album", folder, "--quality", "0", "--size", "640x360", "--seconds", "0");

        var lines = says.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var errors = lines.Where(line => !File.Exists(PictureOf(line))).Distinct().Take(40).ToList();
        Assert.True(code == 0 && errors.Count == 0, $"The gallery ended with code {code}:\n{string.Join('\n', errors)}");
        Assert.Contains("menu", lines);
        Assert.DoesNotContain(lines, page => IsBlank(Photo.Read(PictureOf(page))));
    }

    private static bool IsBlank(Photo photo)
    {
        var corner = photo.At(0.5f, 0.01f, reach: 0);
        return photo.Share(0, 0, 0.99f, 0.99f, color => color != corner) < 0.02f;
    }

    private string PictureOf(string page) => Path.Combine(folder, $"{page}.png");
}
