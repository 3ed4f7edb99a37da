/*
 * Checks the texts that float over fighters: their wording, colours, motion and spacing. The
 * constructor sets up a camera in a running show, and the tests create texts through
 * HitpointsView.Create. Nothing moves until a test asks the show for frames, so each count of
 * frames times its length is the age of a text.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class HitpointsTests : IDisposable
{
    private readonly Show show = new();

    /// <summary>Adds a camera, since the texts find their places on its picture.</summary>
    public HitpointsTests() => new SceneObject("Camera") { Position = new(0, 3, -57) }.Add(new CameraView { FieldOfView = 15 });

    public void Dispose() => show.Dispose();

    /// <summary>
    /// Halves go to the even neighbour: 12.5 gives 12, but 13.5 gives 14. A critical hit adds two
    /// exclamation marks.
    /// </summary>
    [Theory]
    [InlineData(12.5f, false, "12")]
    [InlineData(13.5f, false, "14")]
    [InlineData(1234, true, "1234!!")]
    public void Numbers_are_whole_and_great_blows_shout(float damage, bool isCrit, string text)
        => Assert.Equal(text, TextOf(HitpointsView.Create(default).SetDamage(damage, isCrit, isHero: false)).Text);

    [Fact]
    public void Words_over_a_hero_have_the_colour_of_numbers_over_enemies()
    {
        // The flag has opposite effects on words and numbers: a miss over a hero looks like damage
        // to an enemy, and the other way round. The third check keeps this from passing with one
        // colour for both.
        Assert.Equal(TextOf(Number(isHero: false)).Color, TextOf(HitpointsView.Create(default).SetMiss(isHero: true)).Color);
        Assert.Equal(TextOf(Number(isHero: true)).Color, TextOf(HitpointsView.Create(default).SetMiss(isHero: false)).Color);
        Assert.NotEqual(TextOf(Number(isHero: true)).Color, TextOf(Number(isHero: false)).Color);
        var burnt = Number(isHero: false).SetElementColor(DamageType.FireElemental | DamageType.Spell);
        Assert.NotEqual(TextOf(Number(isHero: false)).Color, TextOf(burnt).Color);
    }

    [Fact]
    public void They_rise_shrink_in_full_colour_and_are_gone()
    {
        // With frames of 0.05 seconds, the looks fall at 0.4, 0.75 and 1 second. The text has full
        // size at the first, is smaller but still opaque at the second, and is destroyed by the
        // third.
        var number = Number(isHero: false).SetStartY(2);
        Frames(8);
        Assert.InRange(number.Object.Position.Y, 2.2f, 5);
        Assert.Equal(1, number.Object.LocalScale.X, 0.1f);
        Frames(7);
        Assert.InRange(number.Object.LocalScale.X, 0.4f, 0.9f);
        Assert.Equal(1, TextOf(number).Alpha);
        Frames(5);
        Assert.True(number.IsDestroyed);

        void Frames(int count)
        {
            for (; count > 0; count--)
                show.Frame(0.05);
        }
    }

    [Fact]
    public void They_give_way_within_a_twelfth_of_a_second_but_not_in_one_picture()
    {
        var number = Number(isHero: false);
        // After these 0.4 seconds the number has its full size, so any shrinking below comes from
        // the cover.
        for (var i = 0; i < 8; i++)
            show.Frame(0.05);
        Canvas.Create("Canvas").Object.Get<Rect>()!.AddRect("Cover").Fill().Object.Add<FixedPart>();
        var sizes = new List<float>();
        for (var i = 0; i < 5; i++)
        {
            // Five frames of a sixtieth make a twelfth of a second. The first may take only about
            // a fifth of the size, and the last must leave none.
            show.Frame(1 / 60.0);
            sizes.Add(number.Object.LocalScale.X);
        }
        Assert.InRange(sizes[0], 0.7f, 0.9f);
        Assert.Equal(0, sizes[^1]);
    }

    [Fact]
    public void The_numbers_of_neighbours_do_not_run_into_each_other()
    {
        var numbers = new List<HitpointsView>();
        // The starts are only 0.1 apart, far less than the 0.9 that the check demands. At the end
        // the oldest text has seen 13 frames, or 0.65 seconds, so all of them still exist.
        for (var i = 0; i < 6; i++)
        {
            numbers.Add(HitpointsView.Create(new Vector3(0.1f * i, 0, 0)).SetDamage(100, isCrit: i == 3, isHero: false));
            show.Frame(0.05);
        }
        for (var i = 0; i < 7; i++)
            show.Frame(0.05);
        foreach (var one in numbers)
        {
            // Two texts collide only if they are near both across and upwards; distance in one
            // direction is enough.
            Assert.DoesNotContain(numbers, other => other != one
                && MathF.Abs(other.Object.Position.X - one.Object.Position.X) < 0.9f
                && MathF.Abs(other.Object.Position.Y - one.Object.Position.Y) < 0.4f);
        }
    }

    private static HitpointsView Number(bool isHero) => HitpointsView.Create(default).SetDamage(5, isCrit: false, isHero);

    private static TextInWorld TextOf(HitpointsView view) => view.Object.Get<TextInWorld>()!;
}
