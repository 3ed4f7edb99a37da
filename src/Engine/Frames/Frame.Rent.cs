namespace Cairnfall.Engine;

public sealed partial class Frame
{
    /// <summary>The pools of rented lists, by item type. Not part of the state.</summary>
    private readonly Dictionary<Type, object> rentals = [];

    /// <summary>A temporary empty list. Declare it with `using`, which gives it back.</summary>
    public RentedList<T> Rent<T>()
    {
        if (!rentals.TryGetValue(typeof(T), out var shelf))
            rentals[typeof(T)] = shelf = new Stack<RentedList<T>>();
        var waiting = (Stack<RentedList<T>>)shelf;
        return waiting.TryPop(out var list) ? list.Lend() : new RentedList<T>(waiting);
    }
}
