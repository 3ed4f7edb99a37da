namespace Cairnfall.Stage;

/// <summary>The cache of shapes on the GPU. A shape that has not been drawn for a while is unloaded.</summary>
internal sealed class ShapeStore(int quality) : IDisposable
{
    private const int PatienceFrames = 1800;

    private readonly Dictionary<Shape, Entry> entries = [];
    private readonly List<Shape> stale = [];
    private long frame;
    private bool isMissingOne;

    /// <summary>Every model that the last frame asked for was sculpted.</summary>
    public bool HadAll { get; private set; }

    public bool Has(Model model)
    {
        var isReady = model.IsReady(quality);
        isMissingOne |= !isReady;
        return isReady;
    }

    public GpuShape Get(Model model) => Get(model.At(quality));

    public GpuShape Get(Shape shape)
    {
        if (entries.TryGetValue(shape, out var entry) && entry.OnCard.Version == shape.Version)
        {
            entry.LastUse = frame;
            return entry.OnCard;
        }
        entry?.OnCard.Dispose();
        entries[shape] = entry = new Entry(new GpuShape(shape)) { LastUse = frame };
        return entry.OnCard;
    }

    public void NextFrame()
    {
        HadAll = !isMissingOne;
        isMissingOne = false;
        if (++frame % PatienceFrames != 0)
            return;
        foreach (var (shape, entry) in entries)
        {
            if (frame - entry.LastUse > PatienceFrames)
                stale.Add(shape);
        }
        foreach (var shape in stale)
        {
            entries[shape].OnCard.Dispose();
            entries.Remove(shape);
        }
        stale.Clear();
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.OnCard.Dispose();
        entries.Clear();
    }

    private sealed class Entry(GpuShape onCard)
    {
        public GpuShape OnCard => onCard;
        public long LastUse { get; set; }
    }
}
