using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// Pictures of one hero for menus and windows: stills of the model that fights.
/// `hat` is the share of the head that the small icon may cut off at the top.
/// </summary>
public sealed class HeroStills(Figure figure, float hat = 0)
{
    public static readonly HeroStills
        OfHunter = new(Hunter.Posing),
        OfWarrior = new(Warrior.Posing),
        OfWizard = new(Wizard.Figure, hat: 0.3f),
        OfShaman = new(Shaman.Figure, hat: 0.22f);

    public Figure Figure => figure;

    /// <summary>From head to toe.</summary>
    public Still Whole { get; } = new(set => figure.Stand(set)) { Turn = 164 };

    /// <summary>From the knees up.</summary>
    public Still Card { get; } = new(set => figure.Stand(set)) { Turn = 164, Cut = 0.14f };

    /// <summary>From the chest up.</summary>
    public Still Portrait { get; } = new(set => figure.Stand(set)) { Turn = 168, Down = 6, Cut = 0.36f };

    /// <summary>The head in a disc.</summary>
    public Still Face { get; } = new(set => figure.Stand(set))
    {
        Turn = 170, Down = 8, Bone = "head", IsRound = true, Zoom = 1 / (1 - hat), Shift = new(0, hat / 2),
    };
}
