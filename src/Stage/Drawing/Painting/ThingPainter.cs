using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>Gathers the visible models without bones, and the particles, into two layers.</summary>
internal sealed class ThingPainter(ShapeStore shapes) : IDisposable
{
    public ThingLayer Solid { get; } = new(shapes);
    public ThingLayer Translucent { get; } = new(shapes);

    /// <summary>In units. Objects just outside the view may still cast a shadow into it.</summary>
    public float ShadowMargin { get; init; } = 3;

    public void Gather(DrawList list, FrameView view)
    {
        Solid.Clear();
        Translucent.Clear();
        foreach (var batch in list.Batches)
        {
            if (batch.Things.Count + batch.Swarms.Count == 0 || !shapes.Has(batch.Model))
                continue;
            AddThings(batch, view);
            foreach (var swarm in batch.Swarms)
                AddParticles(swarm, view);
            Group(batch.Model);
        }
        foreach (var scatter in list.Scatters)
            AddScatter(scatter, view);
        Solid.Upload();
        Translucent.Upload();
    }

    public void Dispose()
    {
        Solid.Dispose();
        Translucent.Dispose();
    }

    private void Add(in Instance copy)
    {
        if (copy.Tint.W > 0)
            (copy.IsSolid ? Solid : Translucent).Add(copy);
    }

    private void Group(Model model)
    {
        Solid.Group(model);
        Translucent.Group(model);
    }

    private void AddScatter(Scatter scatter, FrameView view)
    {
        if (!shapes.Has(scatter.Model))
            return;
        foreach (var place in scatter.SeenBy(view.Seen, scatter.Model.CastsShadow ? ShadowMargin : 0))
            Add(Instance.Of(scatter, place));
        Group(scatter.Model);
    }

    private void AddThings(ModelBatch batch, FrameView view)
    {
        var shape = batch.Model.Rough;
        foreach (var thing in batch.Things)
        {
            var world = thing.Object.World;
            var size = new Vector3(world.M11, world.M12, world.M13).Length();
            if (view.Seen.Sees(Vector3.Transform(shape.Centre, world), shape.Radius * size + ShadowMargin))
                Add(Instance.Of(thing, world));
        }
    }

    private void AddParticles(ParticleSystem swarm, FrameView view)
    {
        var shape = swarm.Look.Shape.Rough;
        var world = swarm.Look.Follows ? swarm.Object.World : Matrix4x4.Identity;
        if (swarm.Look.Over > 0)
            world.Translation += Vector3.Normalize(view.Eye - swarm.Object.Position) * swarm.Look.Over;
        foreach (ref var particle in swarm.Live)
        {
            var place = ParticlePlace.Of(swarm, particle) * world;
            // A stretched particle is longest along its model's y.
            var size = new Vector3(place.M21, place.M22, place.M23).Length();
            if (!view.Seen.Sees(Vector3.Transform(shape.Centre, place), shape.Radius * size + ShadowMargin))
                continue;
            var tint = particle.Color.AsVector();
            if (swarm.Look.Fades)
                tint.W *= particle.Remaining / particle.Lifetime;
            Add(new Instance(place, tint, default));
        }
    }
}
