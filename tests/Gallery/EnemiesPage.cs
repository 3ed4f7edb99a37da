using Cairnfall.App;

namespace Cairnfall.Gallery;

internal static class EnemiesPage
{
    public static void Build() => HeroesPage.Line(
    [
        (Skeleton.Model, Skeleton.Motions),
        (SkeletonMage.Model, SkeletonMage.Motions),
        (Shield.Model, Shield.Motions),
    ]);
}
