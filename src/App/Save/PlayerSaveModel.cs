namespace Cairnfall.App;

/// The player's progress.
public sealed class PlayerSaveModel
{
    private readonly HashSet<SaveLockSource> locks = [];

    public bool IsSaveLocked => locks.Count > 0;
    public int TutorialStep => 5000;

    public void ForceSave() { }
    public void AddSaveLock(SaveLockSource source) => locks.Add(source);
    public void RemoveSaveLock(SaveLockSource source) => locks.Remove(source);
}
