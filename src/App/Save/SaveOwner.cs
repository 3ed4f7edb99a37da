using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

/// The reason for a save lock.
public enum SaveLockSource { None, AppReload, Tutorial }

/// Base of save models: owns one record, stored as text under its key.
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

    /// A write that falls due while locked is dropped; save again after unlocking.
    public bool IsSaveLocked => lockSaving.Count > 0;

    /// Empty while there is no record.
    public abstract string GetSaveJson();

    public void AddSaveLock(SaveLockSource source)
    {
        if (source != SaveLockSource.None)
            lockSaving.Add(source);
    }

    public void RemoveSaveLock(SaveLockSource source) => lockSaving.Remove(source);

    /// Writes all saves now. They reach the disk within a second, and before the game loses focus or quits.
    public void ForceSave() => desk.Write();

    /// Keeps the text under a backup key, which the game never reads.
    public void BackUp(string text)
    {
        AppLog.Log("Save backup.");
        Show.Preferences.Set($"{Key}Backup", text);
    }

    /// Schedules a write for one second after the first change.
    protected void Save() => desk.WriteSoon();
}
