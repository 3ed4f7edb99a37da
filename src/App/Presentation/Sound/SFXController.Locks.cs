using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

// The locks that keep the same sound from playing again too soon.
public abstract partial class SFXController<T>
{
    /// <summary>In units.</summary>
    private const float LocalRelationRange = 10;

    /// <summary>The controllers of the same type and name that were near at the start, including this one.</summary>
    private readonly List<SFXController<T>> localRelation = [];

    /// <summary>One flag for all local and individual locks of this controller.</summary>
    private bool localyLocked;

    private static SfxMemory<T> Memory => PerShow<SfxMemory<T>>.Current;

    /// <summary>True if the sound is locked; otherwise takes the lock.</summary>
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
