using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Who has to be silent because the same was heard just now.
public abstract partial class SFXController<T>
{
    /// In units.
    private const float LocalRelationRange = 10;

    /// Of the same kind and name, near each other when they began; this one too.
    private readonly List<SFXController<T>> localRelation = [];

    /// One flag for all of its local and individual locks.
    private bool localyLocked;

    private static SfxMemory<T> Memory => PerShow<SfxMemory<T>>.Current;

    /// Locks what was free.
    protected bool CheckLock(SfxLockOptions? options, SoundKey eventName)
    {
        if (options is null)
            return false;
        if (!options.LocalLock && !options.IndividualLock)
            return !Memory.TryLock(InstanceName, eventName, Show.Clock.Real, options.LockDuration);
        if (localyLocked || (options.LocalLock && localRelation.Exists(static near => near.localyLocked)))
            return true;
        localyLocked = true;
        Show.Tweens.After(options.LockDuration, () => localyLocked = false, unscaled: true);
        return false;
    }

    private void FindNeighbours()
    {
        if (!Array.Exists(SfxDatas, entry => entry.LockOptions is { LocalLock: true }))
            return;
        foreach (var other in Show.Scenes.FindAll<SFXController<T>>())
        {
            if (other.GetType() == GetType() && other.InstanceName == InstanceName
                && Vector3.Distance(other.Object.Position, Object.Position) <= LocalRelationRange)
                localRelation.Add(other);
        }
    }
}
