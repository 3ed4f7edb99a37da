using Cairnfall.App;

namespace Cairnfall.Gallery;

internal static class EnemiesPage
{
    public static void Build() => HeroesPage.Line(
    [
        (Skeleton.Model, Skeleton.Motions),
        (SkeletonMage.Model, SkeletonMage.Motions),
        (Shield.Model, Shield.Motions),
        (Giant.Model, Giant.Motions),
        (Assassin.Model, Assassin.Motions),
        (Sniper.Model, Sniper.Motions),
    ]);
}
