using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

internal static class EnemiesPage
{
    public static void Build() => HeroesPage.Line(Figures.Enemies);
}
