using Cairnfall.App;

namespace Cairnfall.Gallery;

internal static class EnemiesPage
{
    public static void Build() => HeroesPage.Line(Figures.Enemies);
}
