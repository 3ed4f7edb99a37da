using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// All figures, by the name of the hero or enemy kind.
public static class Figures
{
    public static readonly Figure[] Heroes = [Warrior.Figure, Hunter.Figure, Wizard.Figure, Shaman.Figure];
    public static readonly Figure[] Allies = [BoneFriend.Figure, Golem.Figure];
    public static readonly Figure[] Enemies =
    [
        Skeleton.Figure, SkeletonMage.Figure, Shield.Figure, Giant.Figure, Assassin.Figure, Sniper.Figure, SpearMan.Figure,
        Lancer.Figure, Kamikaze.Figure, BallisticMan.Figure, Gravesinger.Figure, Barrow.Figure, Treant.Figure, Imp.Figure,
    ];

    public static readonly Figure[] Bosses = [Troll.Figure, .. FrogSkin.All.Select(Frog.Queen), .. FrogSkin.All.Select(Frog.Child)];

    /// Null if no figure has this name.
    public static Figure? Find(string name) => Array.Find([.. Heroes, .. Enemies], figure => figure.Name == name);
}
