using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Pictures of one hero for menus and windows: stills of the model that fights.
/// `hat` is the share of the head that the small icon may cut off at the top.
public sealed class HeroStills(Figure figure, float hat = 0)
{
    public static readonly HeroStills
        OfHunter = new(Hunter.Posing),
        OfWarrior = new(Warrior.Posing),
        OfWizard = new(Wizard.Figure, hat: 0.3f),
        OfShaman = new(Shaman.Figure, hat: 0.22f);

    public Figure Figure => figure;

    /// From head to toe.
    public Still Whole { get; } = new(set => figure.Stand(set)) { Turn = 164 };

    /// From the knees up.
    public Still Card { get; } = new(set => figure.Stand(set)) { Turn = 164, Cut = 0.14f };

    /// From the chest up.
    public Still Portrait { get; } = new(set => figure.Stand(set)) { Turn = 168, Down = 6, Cut = 0.36f };

    /// The head in a disc.
    public Still Face { get; } = new(set => figure.Stand(set))
    {
        Turn = 170, Down = 8, Bone = "head", IsRound = true, Zoom = 1 / (1 - hat), Shift = new(0, hat / 2),
    };
}
