namespace Cairnfall.App;

/// What this device alone remembers.
public sealed class LocalPlayerSaveModel
{
    private readonly HashSet<SaveLockSource> locks = [];

    public bool IsSaveLocked => locks.Count > 0;

    public void ForceSave() { }
    public void AddSaveLock(SaveLockSource source) => locks.Add(source);
    public void RemoveSaveLock(SaveLockSource source) => locks.Remove(source);
}
