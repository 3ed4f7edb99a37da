namespace Cairnfall.App.Presentation;

/// Everybody who has a body, by the names of heroes and kinds of enemies.
public static class Figures
{
    public static readonly Figure[] Heroes = [Warrior.Figure, Hunter.Figure];
    public static readonly Figure[] Enemies = [Skeleton.Figure, SkeletonMage.Figure, Shield.Figure, Giant.Figure, Assassin.Figure, Sniper.Figure];

    /// None for those who have no body of their own yet.
    public static Figure? Find(string name) => Array.Find([.. Heroes, .. Enemies], figure => figure.Name == name);
}
