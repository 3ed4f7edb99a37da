/*
 * Drives navigation arrows through a bounty match on screens of several shapes and checks that
 * they do not cover other marks. The tests put a Blank screen in place, fill the perks panel
 * through AddBlessings, and pin arrows to scene objects which they then move. After drawing
 * pictures they compare Mark.AtEdge with Mark.OfScreen. The screen must be set first, since the
 * layout and the projected places depend on its size.
 */
using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class ArrowTests() : Arena(match: "bounty")
{
    /// <summary>Two friends, so that their arrows meet the buttons, the goal, the blessings' signs and each other.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(1920, 800)]
    public void Friends_who_walk_around_the_screen_never_hide_a_button_or_sign_behind_their_arrows(int width, int height)
    {
        const int seconds = 20;
        Show.Current.Screen = new Blank(width, height);
        AddBlessings(9);
        SceneObject[] friends = [new("Friend"), new("Friend")];
        foreach (var friend in friends)
        {
            NavigationArrowView.Create(Show.Scenes.Find<NavigationContainerView>()!.Object.Get<Rect>()!, default,
                new(new(NavigationTargetType.Enemy), Icons.Skull, Palette.Wound), viewActive: true)
                .PinToTarget(friend, GameplayAPI.MainCamera!);
        }
        var (heaps, seen) = (new List<string>(), 0);
        // One full turn takes 20 seconds, which is 1200 pictures.
        for (var picture = 0; picture < seconds * 60; picture++)
        {
            foreach (var (index, friend) in friends.Index())
            {
                // The second friend walks 0.03 of a turn ahead, about 11 degrees, so the two
                // arrows crowd each other. At picture 300 the first has done a quarter turn and
                // stands 40 units along x.
                var (sine, cosine) = MathF.SinCos(MathF.Tau * (picture / 60f / seconds + 0.03f * index));
                friend.Position = HeroPlace.ToStage() + 40 * new Vector3(sine, 0, cosine);
            }
            Show.Current.Frame(1 / 60.0);
            var marks = Mark.AtEdge();
            seen += marks.Select(mark => mark.Owner).Distinct().Count();
            // Clashes are collected over the whole walk, so a failure lists all of them with their
            // pictures. The others include the mark itself, so LiesOn must say no to a mark
            // compared with itself.
            heaps.AddRange(
                from mark in marks
                from other in marks.Concat(Mark.OfScreen())
                where mark.LiesOn(other)
                select $"{picture}: {mark.Name} on {other.Name}");
        }
        Assert.Empty(heaps);
        // An arrow is away for a moment when it jumps over a button.
        Assert.InRange(seen / (seconds * 60f * friends.Length), 0.8f, 1);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void An_exit_behind_the_blessings_signs_keeps_its_arrow_and_the_arrow_keeps_off_them(int width, int height)
    {
        Show.Current.Screen = new Blank(width, height);
        var signs = AddBlessings(9);
        var exit = new SceneObject("Exit");
        var arrow = NavigationArrowView.Create(Show.Scenes.Find<NavigationContainerView>()!.Object.Get<Rect>()!, default,
            new(new(NavigationTargetType.Door), Icons.Skull, Palette.Gold), viewActive: true);
        arrow.PinToTarget(exit, GameplayAPI.MainCamera!);
        StandBehind(Show.Canvases.ScreenSize / 2);
        // In the middle of the screen the exit can be seen, so it needs no arrow.
        Assert.False(arrow.IsShown);
        foreach (var sign in signs)
        {
            StandBehind(sign.GetInterfaceRect().ScreenArea.Center);
            Assert.True(arrow.IsShown);
            var marks = Mark.AtEdge();
            // Without this, the next assertion would also pass if there were no marks at all.
            Assert.NotEmpty(marks);
            Assert.DoesNotContain(marks, mark => Mark.OfScreen().Exists(mark.LiesOn));
        }

        // Moves the exit over the ground until it is seen at this place of the screen.
        void StandBehind(Vector2 place)
        {
            exit.Position = HeroPlace.ToStage();
            // Closes in by repeated correction, because the units to a pixel change with the
            // distance from the camera. Each step turns the miss in pixels into units: at a width
            // of 1280, 128 pixels move the exit by 2.7.
            for (var step = 0; step < 30; step++)
            {
                var way = (place - GameplayAPI.MainCamera!.ToScreen(exit.Position)) * 27 / width;
                exit.Position += new Vector3(way.X, 0, way.Y);
            }
            // Gives the arrow a second to settle.
            for (var picture = 0; picture < 60; picture++)
                Show.Current.Frame(1 / 60.0);
        }
    }

    /// <summary>
    /// Takes the first perks of the collection, so fewer signs come back if it holds fewer than
    /// count.
    /// </summary>
    private static List<PerkIconView> AddBlessings(int count)
    {
        var panel = Show.Scenes.Find<PerksPanelView>()!;
        return [.. AllHeroPerksViewCollection.Create().AllViewConfigs.Take(count).Select(perk => panel.AddPerk(perk, isWorldPerk: false))];
    }
}
