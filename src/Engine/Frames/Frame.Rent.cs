namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// Lists that wait for the next rule that needs one, by the type of their items. No part of the state.
    private readonly Dictionary<Type, object> rentals = [];

    /// An empty list for a moment: using var hits = frame.Rent&lt;PhysicsHit&gt;();
    public RentedList<T> Rent<T>()
    {
        if (!rentals.TryGetValue(typeof(T), out var shelf))
            rentals[typeof(T)] = shelf = new Stack<RentedList<T>>();
        var waiting = (Stack<RentedList<T>>)shelf;
        return waiting.TryPop(out var list) ? list.Lend() : new RentedList<T>(waiting);
    }
}
