/*
 * Judges what the gallery draws by measured colours rather than by comparison with stored images.
 * The picture tests get a `Photo`, then check single places with `At` or the portion of matching
 * pixels in a region with `Share`. The colour predicates at the end hold the thresholds that
 * several tests have in common. The remaining tests need no picture and go by the exit code and
 * the text that `Gallery.Run` returns.
 */
using System.Globalization;

namespace Cairnfall.Stage.Tests;

public class PictureTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_fight_stands_on_a_path_through_a_meadow(int quality)
    {
        var photo = Photo.Of("fight", quality);

        Assert.True(IsGrass(photo.At(0.5f, 0.08f)), "grass");
        Assert.True(IsPath(photo.At(0.13f, 0.6f)), "path");
        Assert.True(photo.At(0.08f, 0.95f) is { B: > 0.5f } water && water.B > water.R * 1.5f, "water");
        // Both ends of the range matter: too few pixels mean the figures are not drawn, too many
        // mean that something else has taken their colour.
        Assert.InRange(photo.Share(0.3f, 0.2f, 0.8f, 0.8f, IsBone), 0.015f, 0.15f);
        Assert.InRange(photo.Share(0.3f, 0.2f, 0.8f, 0.8f, IsLine), 0.01f, 0.2f);
        // Compares two places on the same lawn, so the test depends on the shadow's relative
        // darkness and not on the exact green.
        Assert.True(photo.At(0.27f, 0.16f).G < 0.85f * photo.At(0.5f, 0.08f).G, "the shadow of a tree");
    }

    /// <summary>The picture must not be mirrored: a hero who faces the camera holds the sword in the right hand, on our left.</summary>
    [Fact]
    public void Right_hands_are_on_the_right()
    {
        var photo = Photo.Of("heroes");

        // Both strips are 0.055 wide and equally high, so their shares can be compared directly.
        var left = photo.Share(0.11f, 0.5f, 0.165f, 0.62f, color => color is { R: > 0.8f, G: > 0.85f, B: > 0.9f });
        var right = photo.Share(0.175f, 0.5f, 0.23f, 0.62f, color => color is { R: > 0.8f, G: > 0.85f, B: > 0.9f });
        Assert.True(left > 2 * right, $"The blade of a hero who looks at us is on our left: {left} against {right}.");
    }

    [Fact]
    public void A_still_shows_its_model_in_colour_or_grey_and_the_backdrop_around_it()
    {
        var photo = Photo.Of("stills");

        static bool IsSkin(Color color) => color.R > 0.8f && color.R > color.G + 0.12f && color.G > color.B;
        Assert.InRange(photo.Share(0.03f, 0.05f, 0.18f, 0.45f, IsSkin), 0.03f, 0.3f);
        // The same figure region in another still must hold no skin colour at all, which is what
        // tells the grey one from the coloured one.
        Assert.Equal(0, photo.Share(0.37f, 0.05f, 0.51f, 0.45f, IsSkin));
        Assert.True(photo.At(0.03f, 0.07f, 1) is { G: > 0.8f, R: < 0.7f }, "the card shows through beside the figure");
    }

    [Fact]
    public void A_still_stays_in_view_while_its_size_changes_in_every_frame()
    {
        // In 640x360 this is the square of 25 pixels around column 600, row 306.
        var ball = Photo.Of("stills").At(0.9375f, 0.852f);
        Assert.True(ball.G > ball.R * 1.5f, $"{ball}");
    }

    [Fact]
    public void A_backdrop_stands_upright_behind_the_camp_and_the_earth_lies_on_the_grass()
    {
        var photo = Photo.Of("menu-camp", quality: 0);

        Assert.True(photo.At(0.5f, 0.03f) is { R: < 0.3f, G: < 0.25f, B: > 0.35f }, "the dark zenith");
        Assert.True(photo.At(0.5f, 0.3f) is { R: > 0.75f, G: > 0.5f }, "the glow over the sun");
        // `is var` matches any colour; it merely names the value so that two of its channels can
        // be compared.
        Assert.True(photo.At(0.36f, 0.8f) is var earth && earth.R > earth.G + 0.1f, "earth");
        Assert.True(photo.At(0.3f, 0.97f) is var grass && grass.G > grass.R, "grass");
    }

    [Fact]
    public void The_camp_is_there_in_the_first_frame_of_its_screen()
    {
        var folder = Directory.CreateTempSubdirectory("cairnfall-").FullName;
        // The burst writes numbered pictures into the folder, and 0001.png is the first. If none
        // was written, `Photo.Read` throws, so the exit code needs no check of its own.
        Gallery.Run("--page", "menu", "--press", "Camp", "--burst", folder, "--every", "1", "--until", "1", "--quality", "0");
        var photo = Photo.Read(Path.Combine(folder, "0001.png"));
        Directory.Delete(folder, recursive: true);

        // These are the places and conditions of the backdrop test, now asked of the very first
        // frame after the button press.
        Assert.True(photo.At(0.36f, 0.8f) is var earth && earth.R > earth.G + 0.1f, "earth");
        Assert.True(photo.At(0.3f, 0.97f) is var grass && grass.G > grass.R, "grass");
    }

    [Fact]
    public void A_mark_fills_from_the_middle_outward()
    {
        var photo = Photo.Of("marks");

        // Three places tell three states apart: strong red with little green where the mark is
        // filled, a paler tint where it is not yet, and plain grass beside it.
        var (middle, outer, beside) = (photo.At(0.116f, 0.297f), photo.At(0.07f, 0.32f), photo.At(0.2f, 0.35f));
        Assert.True(middle.R > 0.85f && middle.G < 0.55f, $"filled: {middle}");
        Assert.True(outer.R > beside.R && outer.G > middle.G, $"still to be filled: {outer}");
        Assert.True(IsGrass(beside), "nothing outside");
    }

    [Fact]
    public void A_hidden_hero_shows_in_her_colours_also_through_a_flash_and_a_mark_ends_where_its_rays_do()
    {
        var photo = Photo.Of("cover");

        static bool IsBluishCloak(Color color) => color.G > color.B && color.B > color.R * 1.5f;
        Assert.InRange(photo.Share(0.12f, 0.35f, 0.26f, 0.55f, IsBluishCloak), 0.03f, 0.5f);
        // Not exactly zero: the region has about 6,480 pixels, so a dozen stray ones are
        // tolerated.
        Assert.InRange(photo.Share(0.43f, 0.35f, 0.57f, 0.55f, IsBluishCloak), 0, 0.002f);
        Assert.InRange(photo.Share(0.46f, 0.12f, 0.54f, 0.3f, color => color.G > color.R * 1.3f), 0.04f, 0.5f);
        Assert.True(photo.At(0.46f, 0.2f).R > 0.95f, "the flash beside her is white");
        Assert.True(IsGrass(photo.At(0.87f, 0.41f)), "cut off");
        Assert.True(photo.At(0.74f, 0.41f).R > 0.85f && photo.At(0.87f, 0.59f).R > 0.85f, "the rest");
    }

    [Fact]
    public void Nothing_is_allocated_while_a_fight_is_drawn()
    {
        var (_, says) = Gallery.Run("--page", "fight", "--quality", "0", "--size", "640x360", "--seconds", "0.7", "--measure", "20");

        // Takes the first word after the last comma, so a text ending in ", 0 bytes" yields "0".
        // Changing the gallery's wording there breaks this test.
        var bytes = says.Split(", ")[^1].Split(' ')[0];
        Assert.True(int.Parse(bytes, CultureInfo.InvariantCulture) == 0, says);
    }

    [Fact]
    public void Without_a_display_there_is_one_clear_sentence()
    {
        // Display :987 is expected not to answer, which makes the run end with code 2 before
        // anything is drawn.
        var (code, says) = Gallery.Run(":987", []);

        Assert.Equal(2, code);
        Assert.Equal("The display :987 does not answer.", says.Trim());
    }

    [Theory]
    [InlineData("--help", 0, "dotnet run -c Release --project tests/Gallery -- [options]")]
    [InlineData("--page", 2, "--page needs a value. See --help.")]
    public void The_gallery_explains_its_options_without_a_display(string option, int code, string firstLine)
    {
        // The same dead display proves that options are dealt with before a display is needed.
        // Only the first line is compared, because the help text may go on.
        var answer = Gallery.Run(":987", [option]);

        Assert.Equal((code, firstLine), (answer.Code, answer.Says.Split('\n')[0]));
    }

    /// <summary>
    /// Only ratios count here, so grass in the shade still passes: (0.4, 0.6, 0.3) does, as 0.6
    /// exceeds both 0.46 and 0.48. `IsPath` additionally asks for a bright red.
    /// </summary>
    private static bool IsGrass(Color color) => color.G > color.R * 1.15f && color.G > color.B * 1.6f;
    private static bool IsPath(Color color) => color.R > color.G * 1.1f && color.G > color.B * 1.15f && color.R > 0.7f;
    /// <summary>
    /// The limit on red minus blue keeps bright but yellowish colours from counting as bone.
    /// </summary>
    private static bool IsBone(Color color) => color is { R: > 0.78f, G: > 0.74f, B: > 0.62f } && color.R - color.B < 0.25f;
    private static bool IsLine(Color color) => color is { R: < 0.3f, G: < 0.25f, B: < 0.36f };
}
