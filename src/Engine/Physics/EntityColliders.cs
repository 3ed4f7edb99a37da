namespace Cairnfall.Engine;

/// <summary>
/// A snapshot of the entities' collider positions, by slot. Existence, layer and Enabled are read from the frame, where rules may
/// have changed them since.
/// </summary>
internal sealed class EntityColliders
{
    private readonly BoundsTable bounds = new(SlotSet.Capacity);
    private Solid[] solids = [];
    private int[] slots = [];

    public int Count { get; private set; }

    /// <summary>The mask of the layers that had an enabled solid.</summary>
    public int LayersOfSolids { get; private set; }

    public ref readonly Solid this[int place] => ref solids[place];
    public int SlotOf(int place) => slots[place];

    public void Read(Frame frame)
    {
        Count = LayersOfSolids = 0;
        bounds.Clear();
        foreach (var (entity, collider, transform) in frame.Each<SimCollider, SimTransform>())
        {
            if (collider.Value.Shape.Kind == ShapeKind.None)
                continue;
            if (collider.Value.Enabled && !collider.Value.IsTrigger)
                LayersOfSolids |= 1 << collider.Value.Layer;
            if (Count == solids.Length)
            {
                Array.Resize(ref solids, 2 * Count + 64);
                Array.Resize(ref slots, solids.Length);
            }
            solids[Count] = new Solid(collider.Value.Shape, transform.Value.Position, transform.Value.Rotation);
            slots[Count] = entity.Index;
            bounds.Add(solids[Count].Bounds);
            Count++;
        }
    }

    public int Find(in Bounds area, int[] found) => bounds.Find(area, found);
}
