using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// Why nothing is written for a while.
public enum SaveLockSource { None, AppReload, Tutorial }

/// Keeps one record, which is stored as text under its key.
public abstract class SaveOwner
{
    private readonly SaveDesk desk = PerShow<SaveDesk>.Current;
    private readonly HashSet<SaveLockSource> lockSaving = [];

    protected SaveOwner(string key)
    {
        Key = key;
        desk.Join(this);
    }

    public string Key { get; }

    /// What falls due meanwhile is not written later: whoever needs it asks again after the lock.
    public bool IsSaveLocked => lockSaving.Count > 0;

    /// Empty while there is no record.
    public abstract string GetSaveJson();

    public void AddSaveLock(SaveLockSource source)
    {
        if (source != SaveLockSource.None)
            lockSaving.Add(source);
    }

    public void RemoveSaveLock(SaveLockSource source) => lockSaving.Remove(source);

    /// Now, and the other saves with it. The disk has it within a second, and before the game loses focus or ends.
    public void ForceSave() => desk.Write();

    /// Nobody reads it back, but it is not lost.
    public void BackUp(string text)
    {
        AppLog.Log("Save backup.");
        Show.Preferences.Set($"{Key}Backup", text);
    }

    /// A second after the first change.
    protected void Save() => desk.WriteSoon();
}
