namespace Cairnfall.Engine;

/// <summary>For fields that hold the index of a physics layer: "Ground".</summary>
public sealed class LayerName : IValueReader<int>
{
    public static int Read(ContentValue value)
    {
        var layer = PhysicsLayers.Default.IndexOf(value.ToText());
        if (layer < 0)
            value.Refuse($"there is no physics layer {value}");
        return layer & PhysicsLayers.Capacity - 1;
    }
}

/// <summary>For fields that hold a mask of physics layers: ["Ground", "Walls"].</summary>
public sealed class LayerMask : IValueReader<int>
{
    public static int Read(ContentValue value)
    {
        var mask = 0;
        foreach (var layer in value.ToArray(LayerName.Read))
            mask |= 1 << layer;
        return mask;
    }
}
