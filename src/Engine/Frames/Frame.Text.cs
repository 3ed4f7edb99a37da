/*
 * Print writes the globals and then each living entity with its components. FirstDifference
 * compares raw bytes and uses the same printing methods only to describe what it found, through
 * Compare. Its search goes by component type, then slot, then heap, then head, so the first
 * difference is the first in that order, not the earliest cause.
 */
namespace Cairnfall.Engine;

// Readable output of a frame: a full dump, and the first difference between two frames.
public sealed unsafe partial class Frame
{
    public string Print()
    {
        var text = new FrameText();
        text.Open($"frame {Number}");
        PrintGlobals(text);
        for (var slot = 0; slot < SlotSet.Capacity; slot++)
        {
            if (!Engine.Alive.Has(slot))
                continue;
            text.Open(EntityAt(slot).ToString());
            // Holders are picked by membership bit, in the order of ComponentTypes.All. Slot 0 is
            // alive too, so the singletons are printed with it.
            foreach (var type in ComponentTypes.All.Where(type => memory.Members[type.Index].Has(slot)))
                PrintComponent(type, slot, text);
            text.Close();
        }
        return text.ToString();
    }

    /// <summary>Describes the first difference between two frames of one match. Null when they are equal to the last bit.</summary>
    public string? FirstDifference(Frame other)
    {
        foreach (var type in ComponentTypes.All)
        {
            // Dead slots need no special case: their bits are clear and their memory is zero, so
            // they compare equal.
            for (var slot = 0; slot < SlotSet.Capacity; slot++)
            {
                if (memory.Members[type.Index].Has(slot) != other.memory.Members[type.Index].Has(slot))
                    return $"{type.Name} of {EntityAt(slot)}: only one of the frames has it";
                if (!memory.Component(type, slot).SequenceEqual(other.memory.Component(type, slot)))
                    return $"{type.Name} of {EntityAt(slot)}: {Compare(other, (frame, text) => frame.PrintComponent(type, slot, text))}";
            }
        }
        if (!memory.Heap.IsSame(other.memory.Heap))
            return "heap";
        // The head also holds slot versions and engine fields that PrintGlobals leaves out. If
        // only the tick number differs, the result is "global record: nothing that is printed".
        return memory.IsSameHead(other.memory) ? null : $"global record: {Compare(other, (frame, text) => frame.PrintGlobals(text))}";
    }

    private string Compare(Frame other, Action<Frame, FrameText> print)
    {
        var (ours, theirs) = (new FrameText(), new FrameText());
        print(this, ours);
        print(other, theirs);
        // Zip stops at the shorter text, but each ends with a line break and so yields a last
        // empty piece. "a" against "a", "b" therefore still differs at the second pair, empty
        // against "b".
        foreach (var (our, their) in ours.ToString().Split('\n').Zip(theirs.ToString().Split('\n')))
        {
            if (our != their)
                return $"{our.Trim()} | {their.Trim()}";
        }
        // Reached when bytes differ but their text does not, as with a field that is not printed.
        return "nothing that is printed";
    }

    /// <summary>
    /// Does not check that the slot holds the component; an empty slot would print as zeros.
    /// </summary>
    private void PrintComponent(ComponentType type, int slot, FrameText text)
    {
        text.Open(type.Name);
        type.Print(this, memory.Place(type, slot), text);
        text.Close();
    }

    private void PrintGlobals(FrameText text)
    {
        text.Field(nameof(EngineState.Map), Engine.Map);
        text.Field(nameof(EngineState.RngSession), Engine.RngSession);
        text.Field(nameof(EngineState.DeltaTime), Engine.DeltaTime);
        text.Field(nameof(EngineState.EnabledSystems), Engine.EnabledSystems);
        for (var player = 0; player < Input.MAX_COUNT; player++)
            text.Field($"Input[{player}]", $"{GetPlayerInput(player).byteData:x8}");
        text.Field(nameof(EngineState.NavigationRegions), Engine.NavigationRegions);
        text.Field(nameof(EngineState.BehaviourTime), Engine.BehaviourTime);
        text.Field(nameof(EngineState.PauseWish), Engine.PauseWish);
        text.Field(nameof(EngineState.IsPaused), Engine.IsPaused);
        GlobalRecord.Print(this, text);
    }
}
