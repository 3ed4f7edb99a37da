using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// One thing that a player does between two matches. A chore reads the models to decide, but acts only by pressing buttons.
internal abstract class Chore
{
    public abstract bool IsDue { get; }

    /// The presses, starting from the main menu. The robot itself answers the celebrations and popups between them, and finds
    /// the way home afterwards.
    public abstract IEnumerable<Step> Steps();

    protected static Step Press<T>(Func<T, bool>? matches = null) where T : KelButton
        => new(typeof(T).Name, () => Show.Scenes.FindAll<T>().Where(matches ?? (_ => true)));
}

/// One press of a chore. Its button is looked up again and again, since the screen may still be opening.
internal sealed record Step(string Name, Func<IEnumerable<KelButton?>> Candidates)
{
    /// For a press that the game may make needless while the robot waits for its button.
    public Func<bool> IsNeeded { get; init; } = static () => true;

    /// Null while no candidate would take a click.
    public KelButton? FindButton()
    {
        var search = FocusSearch.Now;
        return Candidates().FirstOrDefault(button => button is { Interactable: true } && search.CanReach(button));
    }
}
