using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// <summary>
/// Writes all saves together, so that after a crash they are consistent: a match's trophies are never both credited in one save and
/// still pending in the other.
/// </summary>
internal sealed class SaveDesk
{
    /// <summary>Seconds of play that a write waits for more changes: a reward screen that credits twenty things costs one write.</summary>
    private const double Delay = 1;

    private readonly Dictionary<string, SaveOwner> owners = [];
    private Routine? pending;

    /// <summary>A later owner of the same key replaces the earlier one.</summary>
    public void Join(SaveOwner owner) => owners[owner.Key] = owner;

    public void WriteSoon() => pending ??= Show.Routines.StartGlobal(WriteLater());

    public void Write()
    {
        pending?.Stop();
        pending = null;
        foreach (var owner in owners.Values)
        {
            if (!owner.IsSaveLocked && owner.GetSaveJson() is { Length: > 0 } text)
                Show.Preferences.Set(owner.Key, text);
        }
    }

    private IEnumerable<Wait> WriteLater()
    {
        yield return Wait.Seconds(Delay);
        Write();
    }
}
