namespace Cairnfall.Stage;

/// The shader programs of one quality level.
internal sealed class Programs : IDisposable
{
    private readonly List<ShaderProgram> all = [];

    /// Shadows: 0 none, 1 hard, 2 soft.
    public Programs(int shadows, bool hasTwoLamps)
    {
        var light = $"SHADOWS={shadows}" + (hasTwoLamps ? " TWO_LAMPS" : "");
        Things = Make("figure.vertex", "toon", light);
        Figures = Make("figure.vertex", "toon", light + " SKIN");
        ThingHulls = Make("figure.vertex", "hull", "SHADOWS=0 HULL");
        FigureHulls = Make("figure.vertex", "hull", "SHADOWS=0 HULL SKIN");
        Silhouettes = Make("figure.vertex", "flat", "NEARER SKIN");
        Halos = Make("figure.vertex", "flat", "NEARER HULL SKIN");
        ThingDepth = Make("figure.vertex", "depth");
        FigureDepth = Make("figure.vertex", "depth", "SKIN");
        Ground = Make("ground.vertex", "ground", light);
        OpenGround = Make("ground.vertex", "ground", light + " OPEN_SKY");
        PavedGround = Make("ground.vertex", "ground", light + " PAVED");
        Inlays = Make("figure.vertex", "inlay", light);
        Water = Make("ground.vertex", "water", light);
        Sky = Make("ground.vertex", "sky", "SHADOWS=0");
        Grass = Make("grass.vertex", "grass", light);
        Present = Make("present.vertex", "present");
        Marks = Make("mark.vertex", "mark");
        Blobs = Make("blob.vertex", "blob");
        Ribbons = Make("ribbon.vertex", "ribbon");
    }

    public ShaderProgram Things { get; }
    public ShaderProgram Figures { get; }
    public ShaderProgram ThingHulls { get; }
    public ShaderProgram FigureHulls { get; }
    public ShaderProgram Silhouettes { get; }
    public ShaderProgram Halos { get; }
    public ShaderProgram ThingDepth { get; }
    public ShaderProgram FigureDepth { get; }
    public ShaderProgram Ground { get; }

    /// The ground without a canopy; in software a branch would not save its texture.
    public ShaderProgram OpenGround { get; }
    public ShaderProgram PavedGround { get; }
    public ShaderProgram Inlays { get; }
    public ShaderProgram Water { get; }
    public ShaderProgram Sky { get; }
    public ShaderProgram Grass { get; }
    public ShaderProgram Present { get; }
    public ShaderProgram Marks { get; }
    public ShaderProgram Blobs { get; }
    public ShaderProgram Ribbons { get; }

    public void TellAll(FrameView view)
    {
        foreach (var program in all)
            view.Tell(program);
    }

    public void Dispose()
    {
        foreach (var program in all)
            program.Dispose();
    }

    private ShaderProgram Make(string vertex, string fragment, string defines = "")
    {
        var program = new ShaderProgram(vertex, fragment, defines);
        all.Add(program);
        return program;
    }
}
