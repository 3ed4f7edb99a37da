using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Save;

public enum SaveLockSource { None, AppReload, Tutorial }

/// <summary>Base of save models: owns one record, stored as text under its key.</summary>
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

    /// <summary>A write that falls due while locked is dropped; save again after unlocking.</summary>
    public bool IsSaveLocked => lockSaving.Count > 0;

    /// <summary>Empty while there is no record.</summary>
    public abstract string GetSaveJson();

    public void AddSaveLock(SaveLockSource source)
    {
        if (source != SaveLockSource.None)
            lockSaving.Add(source);
    }

    public void RemoveSaveLock(SaveLockSource source) => lockSaving.Remove(source);

    /// <summary>Writes all saves now. They reach the disk within a second, and before the game loses focus or quits.</summary>
    public void ForceSave() => desk.Write();

    /// <summary>Keeps the text under a backup key, which the game never reads.</summary>
    public void BackUp(string text)
    {
        AppLog.Log("Save backup.");
        Show.Preferences.Set($"{Key}Backup", text);
    }

    /// <summary>Schedules a write for one second after the first change.</summary>
    protected void Save() => desk.WriteSoon();
}
