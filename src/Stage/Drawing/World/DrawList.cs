namespace Cairnfall.Stage;

/// <summary>The enabled renderers, lights and cameras of a show, kept in lists so that a frame need not search the scenes.</summary>
internal sealed class DrawList
{
    [ThreadStatic] private static DrawList? here;

    private readonly Show? show;
    private readonly Dictionary<Model, ModelBatch> byModel = [];

    /// <summary>A list that its owner fills and that no frame animates: for stills.</summary>
    public DrawList()
    {
    }

    private DrawList(Show show)
    {
        this.show = show;
        show.Animate += Animate;
        show.Cull += LookAtSpheres;
    }

    public static DrawList Here => here?.show == Show.Current ? here : here = new DrawList(Show.Current);

    public List<ModelBatch> Batches { get; } = [];
    public List<SkinnedRenderer> Figures { get; } = [];
    public List<Scatter> Scatters { get; } = [];
    public List<GroundRenderer> Grounds { get; } = [];
    public List<GroundMark> Marks { get; } = [];
    public List<LineRenderer> Lines { get; } = [];
    public List<Trail> Trails { get; } = [];
    public List<Swoosh> Swooshes { get; } = [];
    public List<SpriteInWorld> Sprites { get; } = [];
    public List<TextInWorld> Texts { get; } = [];
    public List<CameraView> Cameras { get; } = [];
    public List<Sunlight> Suns { get; } = [];
    public List<Lamp> Lamps { get; } = [];
    public List<CullingSphere> Spheres { get; } = [];
    public List<Animator> Animators { get; } = [];

    public void Add(Drawn drawn)
    {
        switch (drawn)
        {
            case MeshRenderer thing: Of(thing.Model).Things.Add(thing); break;
            case ParticleSystem particles: Of(particles.Look.Shape).Swarms.Add(particles); break;
            case SkinnedRenderer figure: Figures.Add(figure); break;
            case Scatter scatter: Scatters.Add(scatter); break;
            case GroundRenderer ground: Grounds.Add(ground); break;
            case GroundMark mark: Marks.Add(mark); break;
            case LineRenderer line: Lines.Add(line); break;
            case Trail trail: Trails.Add(trail); break;
            case Swoosh swoosh: Swooshes.Add(swoosh); break;
            case SpriteInWorld sprite: Sprites.Add(sprite); break;
            case TextInWorld text: Texts.Add(text); break;
        }
    }

    public void Remove(Drawn drawn)
    {
        switch (drawn)
        {
            case MeshRenderer thing: Forget(Of(thing.Model), thing); break;
            case ParticleSystem particles: Forget(Of(particles.Look.Shape), particles); break;
            case SkinnedRenderer figure: Figures.Remove(figure); break;
            case Scatter scatter: Scatters.Remove(scatter); break;
            case GroundRenderer ground: Grounds.Remove(ground); break;
            case GroundMark mark: Marks.Remove(mark); break;
            case LineRenderer line: Lines.Remove(line); break;
            case Trail trail: Trails.Remove(trail); break;
            case Swoosh swoosh: Swooshes.Remove(swoosh); break;
            case SpriteInWorld sprite: Sprites.Remove(sprite); break;
            case TextInWorld text: Texts.Remove(text); break;
        }
    }

    public int CountParticles(Model shape)
    {
        var count = 0;
        if (byModel.TryGetValue(shape, out var batch))
        {
            foreach (var swarm in batch.Swarms)
                count += swarm.Live.Length;
        }
        return count;
    }

    /// <summary>Lowest order first. An insertion sort: cameras are few and nearly always in order.</summary>
    public void SortCameras()
    {
        for (var i = 1; i < Cameras.Count; i++)
        {
            for (var j = i; j > 0 && Cameras[j - 1].Order > Cameras[j].Order; j--)
                (Cameras[j - 1], Cameras[j]) = (Cameras[j], Cameras[j - 1]);
        }
    }

    private ModelBatch Of(Model model)
    {
        if (!byModel.TryGetValue(model, out var batch))
        {
            byModel[model] = batch = new ModelBatch(model);
            Batches.Add(batch);
        }
        return batch;
    }

    private void Forget(ModelBatch batch, Drawn drawn)
    {
        if (drawn is MeshRenderer thing)
            batch.Things.Remove(thing);
        if (drawn is ParticleSystem swarm)
            batch.Swarms.Remove(swarm);
        if (batch.Things.Count + batch.Swarms.Count > 0)
            return;
        byModel.Remove(batch.Model);
        Batches.Remove(batch);
    }

    /// <summary>Figures first, since trails and particles are attached to them.</summary>
    private void Animate()
    {
        var seconds = Show.Clock.Delta;
        for (var i = 0; i < Animators.Count; i++)
            Animators[i].Advance(seconds);
        for (var i = 0; i < Figures.Count; i++)
            Figures[i].Settle();
        for (var i = 0; i < Trails.Count; i++)
            Trails[i].Advance(seconds);
        for (var i = 0; i < Batches.Count; i++)
        {
            for (var j = 0; j < Batches[i].Swarms.Count; j++)
                Batches[i].Swarms[j].Advance(seconds);
        }
    }

    private void LookAtSpheres()
    {
        if (Spheres.Count == 0)
            return;
        CameraView? camera = null;
        var seen = default(Frustum);
        for (var i = Spheres.Count - 1; i >= 0 && i < Spheres.Count; i--)
        {
            var sphere = Spheres[i];
            if (sphere.Camera.IsDestroyed)
                continue;
            if (sphere.Camera != camera)
            {
                camera = sphere.Camera;
                seen = new Frustum(sphere.Camera);
            }
            sphere.Look(seen.Sees(sphere.Centre, sphere.Radius));
        }
    }
}

/// <summary>The renderers and particle systems that share a model; drawn with one call.</summary>
internal sealed class ModelBatch(Model model)
{
    public Model Model => model;
    public List<MeshRenderer> Things { get; } = [];
    public List<ParticleSystem> Swarms { get; } = [];
}
