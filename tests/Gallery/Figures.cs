using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// All figures, by the name of the hero or enemy kind.
public static class Figures
{
    public static readonly Figure[] Heroes = [Warrior.Figure, Hunter.Figure, Wizard.Figure, Shaman.Figure];
    public static readonly Figure[] Allies = [BoneFriend.Figure, Golem.Figure];
    public static readonly Figure[] Enemies = [.. EnemyLooks.All.Select(look => look.Figure).DistinctBy(figure => figure.Name)];
    public static readonly Figure[] Bosses = [Troll.Figure, .. FrogSkin.All.Select(Frog.Queen), .. FrogSkin.All.Select(Frog.Child)];

    /// Null if no figure has this name.
    public static Figure? Find(string name) => Array.Find([.. Heroes, .. Enemies], figure => figure.Name == name);
}
