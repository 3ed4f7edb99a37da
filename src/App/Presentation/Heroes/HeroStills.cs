using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Pictures of one hero for menus and windows: stills of the model that fights.
/// `cheer` is the best second of the victory dance; `hat` is the share of the head that the small icon may cut off at the top.
public sealed class HeroStills(Figure figure, float cheer, float hat = 0)
{
    public static readonly HeroStills
        OfHunter = new(Hunter.Posing, cheer: 0.85f),
        OfWarrior = new(Warrior.Posing, cheer: 1.3f),
        OfWizard = new(Wizard.Figure, cheer: 0.3f, hat: 0.3f),
        OfShaman = new(Shaman.Figure, cheer: 0.3f, hat: 0.22f);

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

    public Still Victory { get; } = new(set => Strike(figure, set, "Win", cheer)) { Turn = 168 };

    public Still Beaten { get; } = new(set => Strike(figure, set, "Death", 2)) { Turn = 156, Down = 26 };

    private static void Strike(Figure figure, SceneObject set, string motion, float seconds)
        => figure.Stand(set).Get<Animator>()!.JumpTo(motion, seconds);
}
