using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// Writes all saves together. Whoever pulls the plug then finds a state that the game really had, and never the trophies
/// of a match in one save while the other still promises them.
internal sealed class SaveDesk
{
    /// In seconds of play. A reward screen that credits twenty things costs one write.
    private const double Delay = 1;

    private readonly Dictionary<string, SaveOwner> owners = [];
    private Routine? pending;

    /// One made later for the same key takes over.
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
