namespace Cairnfall.Stage;

/// <summary>The instances of one pass over models without bones, grouped by model; each group is one draw call.</summary>
internal sealed class ThingLayer(ShapeStore shapes) : IDisposable
{
    private readonly List<(Model Model, int First, int Count)> groups = [];

    /// <summary>Room for a meadow and its particles, which come slowly; a smaller buffer would grow seconds after a scene opens.</summary>
    private readonly InstanceBuffer copies = new(capacity: 2048);
    private int grouped;

    public void Clear()
    {
        groups.Clear();
        copies.Clear();
        grouped = 0;
    }

    public void Add(in Instance copy) => copies.Add(copy);

    /// <summary>The instances since the last group belong to this model.</summary>
    public void Group(Model model)
    {
        if (copies.Count > grouped)
            groups.Add((model, grouped, copies.Count - grouped));
        grouped = copies.Count;
    }

    /// <summary>Also moves the floors to the end, see Model.IsFloor.</summary>
    public void Upload()
    {
        copies.Upload();
        for (var i = groups.Count - 1; i >= 0; i--)
        {
            if (!groups[i].Model.IsFloor)
                continue;
            groups.Add(groups[i]);
            groups.RemoveAt(i);
        }
    }

    public void Draw(ShaderProgram program, Func<Model, bool> chosen)
    {
        foreach (var (model, first, count) in groups)
        {
            if (!chosen(model))
                continue;
            program.Set("sway", model.Sway);
            shapes.Get(model).Draw(copies, first, count);
        }
    }

    public void Dispose() => copies.Dispose();
}
