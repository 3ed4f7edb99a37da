/*
 * Maps world perks to ready-made pictures, each composed of small pieces that are placed, sized
 * and sometimes tilted by hand. Several perks share the same first argument, such as Guard or
 * Magic, while the pieces after it make up the scene. Nothing is computed on request: the whole
 * table is built once, when the class is initialised, and a caller only looks up its perk.
 */
using Cairnfall.Sim;
using static Cairnfall.App.Presentation.PerkPicture;
using static Cairnfall.App.Presentation.Pieces;

namespace Cairnfall.App.Presentation;

/// <summary>The picture of each world perk. Gallery page: perks.</summary>
public static class WorldPerkPictures
{
    /// <summary>
    /// Danger colours the hoop of Meteor, and Ember the stroke that runs past both figures in
    /// HeroLink, from x = -.85 to .85.
    /// </summary>
    private const uint Danger = 0xFF5A3C, Ember = 0xFF9A2A;

    /// <summary>
    /// A perk without an entry makes a plain index lookup throw, so a new WorldPerkId needs its
    /// line here. The index form of the initialiser accepts a key twice, and the later picture then
    /// silently replaces the earlier one.
    /// </summary>
    public static readonly Dictionary<WorldPerkId, PerkPicture> All = new()
    {
        [WorldPerkId.NormalWorld] = new(Guard,
            Sun.At(.15f, .25f, .75f), Hills.At(0, -.7f, .9f), Cloud.At(-.5f, .3f, .45f), Daisy.At(-.3f, -.5f, .26f)),
        [WorldPerkId.CratesWithSkeletons] = new(Magic,
            Enemy.At(0, .42f, .58f, -8), Piece.Of(Crates.Basic).Turned(22, 4).At(0, -1, .95f)),
        [WorldPerkId.ProjectileSpeedDecrease] = new(Guard, Arrow.At(0, .62f, .85f, 6), Snail.At(0, -.3f, .85f)),
        [WorldPerkId.CratesLikeBarrels] = new(Guard,
            Blast.At(0, .12f, 1.05f), Piece.Of(Crates.Powder).Turned(22, 18).At(0, -.62f, .8f, -8)),
        [WorldPerkId.EnemiesExplodeLikeBarrels] = new(Might, Bomb.At(.16f, -.1f, .88f, -12), Enemy.At(-.5f, -.52f, .46f, 14)),
        [WorldPerkId.IncreaseEnemiesSpeed] = new(Swift, Streaks.At(-.55f, -.15f, .62f), Enemy.At(.25f, -.08f, .76f, -14)),
        [WorldPerkId.FragileLife] = new(Magic, TornHeart(-1).At(-.1f, 0, .9f, 10), TornHeart(1).At(.1f, 0, .9f, -10)),
        [WorldPerkId.StrongHeart] = new(Guard,
            GreenHeart.At(.14f, .14f, .88f, -8), GreenHeart.At(-.62f, -.6f, .36f, 14), Sparkle.At(.7f, -.56f, .3f)),
        [WorldPerkId.MoreLoot] = new(Life,
            Coin.At(-.05f, .55f, .36f), Coin.At(.55f, .3f, .34f), Heart.At(-.52f, .16f, .4f, 14), Coin.At(.1f, .1f, .36f),
            Coin.At(.6f, -.08f, .32f), Basket.At(0, -.25f, .95f), Sparkle.At(-.58f, .75f, .22f)),
        [WorldPerkId.Meteor] = new(Magic,
            Hoop(Danger, .12f).Turned(0, 66).At(-.25f, -.72f, .66f), Fire.At(.3f, .42f, .62f, -38), Star.At(-.08f, -.06f, .62f, 12)),
        [WorldPerkId.ImpNpcSpawning] = new(Life,
            Piece.Of(Imp.Figure).At(0, -.9f, 1.1f), Coin.At(-.72f, .4f, .25f), Coin.At(.72f, .6f, .22f), Coin.At(.68f, -.6f, .28f)),
        [WorldPerkId.HeroLink] = new(Guard,
            Piece.Of(Hunter.Figure).At(-.5f, -.8f, .8f), Piece.Of(Warrior.Figure).At(.5f, -.8f, .8f), Fire.At(0, -.2f, .36f),
            Stroke(Ember, .1f, (-.85f, -.36f), (-.4f, -.56f), (0, -.5f), (.4f, -.44f), (.85f, -.6f))),
        [WorldPerkId.TimedGameplay] = new(Might, Sun.At(-.25f, -.1f, .8f), Hills.At(0, -.72f, .95f), Hourglass.At(.42f, .08f, .72f, -10)),
    };
}
