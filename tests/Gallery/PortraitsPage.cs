/*
 * Fills one canvas with a block of plates for each hero along the top and a row of round buttons
 * for weapons and then spells along the bottom. Both local functions place their pictures relative
 * to the shared variable left, which moves on after each block or button.
 */
using Cairnfall.App.Startup;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>Every picture of every hero, and the signs of all weapons and spells on their buttons.</summary>
internal static class PortraitsPage
{
    public static void Build()
    {
        var page = Canvas.Create("Portraits").Rect;
        page.AddPanel("Backdrop", new PanelLook(Color.Hex(0x3A2F7A)) { Radius = 0 });
        var left = 24;
        foreach (var hero in HeroViewConfigs.Heroes().AllViewConfigs)
        {
            var look = new PanelLook(hero.HeroDetailBg.Light, hero.HeroDetailBg.Full) { Radius = 24, Outline = 4 };
            Show(hero.HeroCard, look, 0, 24, 270, 396);
            Show(hero.HeroPortrait, look, 284, 24, 170, 200);
            Show(hero.HeroIcon, look with { Radius = 999 }, 284, 240, 110, 110);
            Show(hero.HeroIcon, look with { Radius = 999 }, 390, 350, 56, 56);
            Show(hero.HeroSprite, look, 0, 440, 454, 400);
            // A block is 454 wide, as 284 + 170 and the sprite's plate show, which leaves a gap of
            // 18 before the next hero.
            left += 472;
        }
        // The bottom row starts over from the left edge; weapons and spells then share one running
        // position.
        left = 40;
        foreach (var weapon in HeroViewConfigs.Weapons().AllViewConfigs)
            Sign(weapon.WeaponIcon, Palette.Orange);
        foreach (var spell in HeroViewConfigs.Spells().AllViewConfigs)
            Sign(spell.SpellIcon, Palette.Violet);

        // Takes y as a distance downwards and negates it for the pin. It leaves the variable left
        // alone, so that one hero's plates share an origin. Within Build its name hides the Show
        // class.
        void Show(Icon picture, PanelLook look, float x, float y, float width, float height)
            => page.AddPanel("Plate", look).Rect.Pin(At.UpperLeft, left + x, -y, width, height).AddPicture("Picture", picture);

        // Unlike Show, this moves left on by itself: 160 for the button and 26 for the gap.
        void Sign(Icon icon, Hue hue)
        {
            var disc = page.AddPanel("Button", new PanelLook(hue.Light, hue.Full) { Radius = 999, Outline = 5 });
            disc.Rect.Pin(At.LowerLeft, left, 40, 160, 160).AddPicture("Sign", icon).Rect.Fill(26, 26, 26, 26);
            left += 186;
        }
    }
}
