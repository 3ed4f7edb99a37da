/*
 * Compares the touching pairs of this step with those of the last and calls the systems that
 * listen. Send has Remember swap the lists, then walks both at once: a pair found only in the old
 * list goes to Ended, the others to Touching. The walk needs both lists in ascending order of
 * Bits. IsPresent looks up the entities of a pair just before its report, since earlier listeners
 * may have removed them.
 */
using System.Runtime.InteropServices;

namespace Cairnfall.Engine;

/// <summary>
/// Reports contact enters, stays and exits to the systems. A listener may destroy, move or disable anything: a report whose entity
/// is gone by its turn is dropped.
/// </summary>
internal sealed class ContactReport(Frame frame)
{
    private readonly List<ContactPair> before = [];

    public void Send(ReadOnlySpan<ContactPair> now)
    {
        var old = Remember(now);
        while (old.Length > 0 || now.Length > 0)
        {
            // The smaller number goes first, and equal ones are taken together. Old 3, 5 against
            // new 5, 8 gives 3 ended, 5 lasting, 8 entered. A reused slot changes the version
            // bits, so it counts as a different pair.
            if (now.IsEmpty || !old.IsEmpty && old[0].Bits < now[0].Bits)
            {
                Ended(old[0]);
                old = old[1..];
            }
            else
            {
                var lasts = !old.IsEmpty && old[0] == now[0];
                if (lasts)
                    old = old[1..];
                Touching(now[0], lasts);
                now = now[1..];
            }
        }
    }

    /// <summary>Stores the new contacts in the frame before any is reported, and returns the old ones.</summary>
    private ReadOnlySpan<ContactPair> Remember(ReadOnlySpan<ContactPair> now)
    {
        before.Clear();
        if (!frame.HasSingleton<ContactPairs>())
        {
            // With nothing stored and nothing new, the frame is left without a list.
            if (now.IsEmpty)
                return [];
            frame.SetSingleton(new ContactPairs { pairs = frame.AllocateList<ContactPair>(64).Ptr });
        }
        // The old pairs must be copied out before the frame's list is cleared and refilled. The
        // returned span views that copy and holds only until the next call.
        var state = frame.Resolve(frame.GetSingleton<ContactPairs>().pairs);
        foreach (var pair in state)
            before.Add(pair);
        state.Clear();
        foreach (var pair in now)
            state.Add(pair);
        return CollectionsMarshal.AsSpan(before);
    }

    private void Touching(ContactPair pair, bool lasts)
    {
        // Only a trigger touching another entity reports stays; lasting contacts of solids or with
        // the map are silent.
        if (lasts && (pair.IsSolid || pair.IsWithMap) || !IsPresent(pair, out var contact))
            return;
        if (pair.IsSolid)
        {
            foreach (var system in frame.Answering<ICollisionEnter>())
                system.OnCollisionEnter(frame, contact);
        }
        else if (lasts)
        {
            foreach (var system in frame.Answering<ITriggerStay>())
                system.OnTriggerStay(frame, contact);
        }
        else
        {
            foreach (var system in frame.Answering<ITriggerEnter>())
                system.OnTriggerEnter(frame, contact);
        }
    }

    private void Ended(ContactPair pair)
    {
        // Solids and the map report no exit either.
        if (pair.IsSolid || pair.IsWithMap || !IsPresent(pair, out var contact))
            return;
        foreach (var system in frame.Answering<ITriggerExit>())
            system.OnTriggerExit(frame, contact);
    }

    private bool IsPresent(ContactPair pair, out Contact contact)
    {
        var entity = pair.EntityIn(frame);
        var other = pair.OtherIn(frame);
        var layer = pair.IsWithMap ? pair.MapLayer : frame.TryGet<SimCollider>(other, out var collider) ? collider.Value.Layer : 0;
        contact = new Contact(entity, other, layer);
        // A pair with the map has no second entity, so only the trigger itself must still exist.
        return entity.IsValid && (pair.IsWithMap || other.IsValid);
    }
}
