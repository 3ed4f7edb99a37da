using System.Numerics;

namespace Cairnfall.Stage;

/// Draws models without bones, and particles; all instances of a model in one call.
internal sealed class ThingPainter(ShapeStore shapes) : IDisposable
{
    private readonly List<(Model Model, int First, int Count)> groups = [];

    /// Room for a meadow and its particles, which come slowly; a smaller buffer would grow seconds after a scene has opened.
    private readonly InstanceBuffer copies = new(capacity: 2048);

    /// In units. Objects just outside the view may still cast a shadow into it.
    public float ShadowMargin { get; init; } = 3;

    public void Gather(DrawList list, FrameView view)
    {
        groups.Clear();
        copies.Clear();
        foreach (var batch in list.Batches)
        {
            if (batch.Things.Count + batch.Swarms.Count == 0 || !shapes.Has(batch.Model))
                continue;
            var first = copies.Count;
            AddThings(batch, view);
            foreach (var swarm in batch.Swarms)
                AddParticles(swarm, view.Eye);
            if (copies.Count > first)
                groups.Add((batch.Model, first, copies.Count - first));
        }
        foreach (var scatter in list.Scatters)
            AddScatter(scatter, view);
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

    private void AddScatter(Scatter scatter, FrameView view)
    {
        if (!shapes.Has(scatter.Model))
            return;
        var first = copies.Count;
        foreach (var place in scatter.SeenBy(view.Seen, scatter.Model.CastsShadow ? ShadowMargin : 0))
            copies.Add(Instance.Of(scatter, place));
        if (copies.Count > first)
            groups.Add((scatter.Model, first, copies.Count - first));
    }

    private void AddThings(ModelBatch batch, FrameView view)
    {
        var shape = batch.Model.Rough;
        foreach (var thing in batch.Things)
        {
            var world = thing.Object.World;
            var size = new Vector3(world.M11, world.M12, world.M13).Length();
            if (view.Seen.Sees(Vector3.Transform(shape.Centre, world), shape.Radius * size + ShadowMargin))
                copies.Add(Instance.Of(thing, world));
        }
    }

    private void AddParticles(ParticleSystem swarm, Vector3 eye)
    {
        var world = swarm.Look.Follows ? swarm.Object.World : Matrix4x4.Identity;
        if (swarm.Look.Over > 0)
            world.Translation += Vector3.Normalize(eye - swarm.Object.Position) * swarm.Look.Over;
        foreach (ref var particle in swarm.Live)
        {
            var tint = particle.Color.AsVector();
            if (swarm.Look.Fades)
                tint.W *= particle.Remaining / particle.Lifetime;
            copies.Add(new Instance(ParticlePlace.Of(swarm, particle) * world, tint, default));
        }
    }
}
