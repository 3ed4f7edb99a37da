namespace Cairnfall.Engine;

/// <summary>
/// A game's physics layers by name, and which of them collide. Queries select layers by a mask, one bit each. Layer 0 has no name:
/// a collider on it is found by no named mask and touches nothing.
/// </summary>
public sealed class PhysicsLayers(params string[] names)
{
    public const int Capacity = 32;

    private readonly string[] names = names.Length < Capacity
        ? ["", .. names]
        : throw new ArgumentException($"{names.Length} layers; there is room for {Capacity - 1}");
    private readonly int[] meeting = new int[Capacity];

    /// <summary>The layers of the game that this process plays: for reading content, and for matches that bring no others.</summary>
    public static PhysicsLayers Default { get; private set; } = new();

    /// <summary>Call it once, before content is loaded and the first match begins.</summary>
    public static void Register(PhysicsLayers layers) => Default = layers;

    /// <summary>1 to 31, or -1 for a name that is no layer.</summary>
    public int IndexOf(string name) => Array.IndexOf(names, name, 1);

    public string NameOf(int layer) => (uint)layer < (uint)names.Length ? names[layer] : "";

    public int MaskOf(params ReadOnlySpan<string> layers)
    {
        var mask = 0;
        foreach (var layer in layers)
            mask |= 1 << Known(layer);
        return mask;
    }

    /// <summary>Makes colliders on this layer and on the others report when they touch.</summary>
    public PhysicsLayers Meets(string layer, params ReadOnlySpan<string> others)
    {
        foreach (var other in others)
        {
            meeting[Known(layer)] |= 1 << Known(other);
            meeting[Known(other)] |= 1 << Known(layer);
        }
        return this;
    }

    /// <summary>The mask of the layers that report contacts with this one.</summary>
    public int Meeting(int layer) => meeting[layer & Capacity - 1];

    private int Known(string name)
        => IndexOf(name) is > 0 and var layer ? layer : throw new ArgumentException($"there is no layer \"{name}\"");
}
