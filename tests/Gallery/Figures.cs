using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// <summary>All figures, by the name of the hero or enemy kind.</summary>
public static class Figures
{
    public static readonly Figure[] Heroes = [Warrior.Figure, Hunter.Figure, Wizard.Figure, Shaman.Figure];
    public static readonly Figure[] Allies = [BoneFriend.Figure, Golem.Figure];
    public static readonly Figure[] Enemies = [.. EnemyLooks.All.Select(look => look.Figure).DistinctBy(figure => figure.Name)];
    public static readonly Figure[] Bosses = [Troll.Figure, .. FrogSkin.All.Select(Frog.Queen), .. FrogSkin.All.Select(Frog.Child)];

    /// <summary>Null if no figure has this name.</summary>
    public static Figure? Find(string name) => Array.Find([.. Heroes, .. Enemies], figure => figure.Name == name);
}
