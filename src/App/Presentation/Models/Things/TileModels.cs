/*
 * Builds two menu emblems, a shield with a sword and a market stall, from simple shapes that
 * overlap. Nearness to the viewer is a smaller z, so the sword sits at positive z behind the
 * shield. Parts that belong together are aligned by matching numbers, not by a shared parent, and
 * have to be moved together.
 */
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.Paints;

namespace Cairnfall.App.Presentation;

/// <summary>The models behind the signs of the main menu's tiles. They face -z.</summary>
public static class TileModels
{
    /// <summary>A round shield with a sword behind it.</summary>
    public static readonly Model Arms = new("Arms", s =>
    {
        s.Ink(Steel, SteelShade).At(-.05f, 0, .14f).Turn(0, 0, -42).Size(1, 1, .35f)
            .Carved(blade => blade.Lathe(4, (.14f, -.5f), (.15f, .85f), (0, 1.1f)));
        // Guard, grip and pommel lie on the blade's axis. Going .6 back from (-.05, 0) at 42
        // degrees gives about (-.45, -.45), where the guard is; another angle needs new positions.
        s.Ink(Gold, GoldShade).At(-.45f, -.44f, .1f).Turn(0, 0, -42).Box(.52f, .11f, .14f, .05f).At(-.7f, -.72f, .1f).Ball(.09f, 10, 6);
        s.Ink(Leather, DarkLeather).At(-.58f, -.58f, .1f).Turn(0, 0, -42).Box(.11f, .3f, .11f, .04f);
        s.Ink(0xF0584C, 0xC83842).At(.12f, -.08f, 0).Turn(-90, 0, 0)
            .Lathe(24, (0, -.04f), (.48f, -.04f), (.48f, .03f), (.3f, .1f), (0, .13f));
        // The ring reuses the shield's placement and its radius of .48, so it frames the rim. Only
        // the boss after it is placed anew.
        s.Ink(Gold, GoldShade).Ring(.48f, .06f, 24).At(.12f, -.08f, -.1f).Ball(.15f, 12, 8);
    });

    /// <summary>A market stall with a striped awning and gold on its counter.</summary>
    public static readonly Model Stall = new("Stall", s =>
    {
        s.Ink(Wood, WoodShade).At(0, .2f, 0).Box(1.3f, .4f, .6f).Ink(0xE8B878, Wood).At(0, .42f, 0).Box(1.46f, .09f, .72f, .04f);
        s.Both(post => post.Ink(WoodShade, DarkWood).At(.6f, .8f, 0).Box(.1f, .8f, .1f, .03f));
        for (var i = 0; i < 5; i++)
        {
            // Stripes are .32 wide and .32 apart, from -.64 to .64, so they touch without a gap.
            var x = (i - 2) * .32f;
            // The scallop hangs from the stripe's front edge: half its depth, .4, at 32 degrees
            // lies .34 forward and .21 down, close to the ball's place.
            s.Ink(i % 2 == 0 ? 0xF0584Cu : White, i % 2 == 0 ? 0xD8404Au : Cream)
                .At(x, 1.28f, -.05f).Turn(-32, 0, 0).Box(.32f, .09f, .8f, .03f).At(x, 1.06f, -.39f).Size(1, .9f, .3f).Ball(.16f, 12, 6);
        }
        s.Ink(0xFFD04A, 0xF0A028).At(-.24f, .46f, -.1f).Size(1, 1.1f, 1).Ball(.25f, 10, 5, from: .5f);
        s.Ink(0x9FE4FF, 0x2E8CF0).Carved(gem => gem.At(.26f, .62f, -.12f).Lathe(6, (0, -.17f), (.19f, .05f), (.11f, .16f), (0, .16f)));
    });
}
