using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>Something a player does between two matches. A chore reads the models to decide, but acts only by pressing buttons.</summary>
internal abstract class Chore
{
    public abstract bool IsDue { get; }

    /// <summary>
    /// The presses, starting from the main menu. The robot itself answers the celebrations and popups between them, and finds
    /// the way home afterwards.
    /// </summary>
    public abstract IEnumerable<Step> Steps();

    protected static Step Press<T>(Func<T, bool>? matches = null) where T : KelButton
        => new(typeof(T).Name, () => Show.Scenes.FindAll<T>().Where(matches ?? (_ => true)));
}

/// <summary>One press of a chore. Its button is looked up again and again, since the screen may still be opening.</summary>
internal sealed record Step(string Name, Func<IEnumerable<KelButton?>> Candidates)
{
    /// <summary>For a press that the game may make needless while the robot waits for its button.</summary>
    public Func<bool> IsNeeded { get; init; } = static () => true;

    /// <summary>Null while no candidate would take a click.</summary>
    public KelButton? FindButton()
    {
        var search = FocusSearch.Now;
        return Candidates().FirstOrDefault(button => button is { Interactable: true } && search.CanReach(button));
    }
}
