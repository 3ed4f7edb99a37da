namespace Cairnfall.Engine;

/// <summary>The static colliders of a map, ready to be searched. Made once for each map.</summary>
internal sealed class MapColliders
{
    public static readonly MapColliders None = new([]);

    private readonly Solid[] solids;
    private readonly int[] layers;
    private readonly BoundsTable bounds;

    public MapColliders(List<StaticCollider> colliders)
    {
        solids = new Solid[colliders.Count];
        layers = new int[colliders.Count];
        bounds = new BoundsTable(colliders.Count);
        for (var i = 0; i < colliders.Count; i++)
        {
            solids[i] = new Solid(colliders[i].Shape, colliders[i].Position, colliders[i].Rotation);
            layers[i] = colliders[i].Layer;
            bounds.Add(solids[i].Bounds);
        }
    }

    public int Count => solids.Length;
    public int LayerOf(int place) => layers[place];
    public ref readonly Solid this[int place] => ref solids[place];

    public int Find(in Bounds area, int[] found) => bounds.Find(area, found);
}
