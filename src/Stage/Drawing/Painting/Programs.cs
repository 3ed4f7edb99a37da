namespace Cairnfall.Stage;

/// <summary>
/// The shader programs of one painter. Each is linked when it is first asked for, since it takes a megabyte in software.
/// Shadows: 0 none, 1 hard, 2 soft.
/// </summary>
internal sealed class Programs(FrameView view, int shadows, bool hasTwoLamps) : IDisposable
{
    private readonly List<ShaderProgram> all = [];
    private readonly string light = $"SHADOWS={shadows}" + (hasTwoLamps ? " TWO_LAMPS" : "");

    public ShaderProgram Things => field ??= Make("figure.vertex", "toon", light);
    public ShaderProgram Figures => field ??= Make("figure.vertex", "toon", light + " SKIN");
    public ShaderProgram ThingHulls => field ??= Make("figure.vertex", "hull", "SHADOWS=0 HULL");
    public ShaderProgram FigureHulls => field ??= Make("figure.vertex", "hull", "SHADOWS=0 HULL SKIN");
    public ShaderProgram Silhouettes => field ??= Make("figure.vertex", "flat", "NEARER SKIN");
    public ShaderProgram Halos => field ??= Make("figure.vertex", "flat", "NEARER HULL SKIN");

    // Figures that are moved towards the eye and translucent, for FindablePainter.
    public ShaderProgram NearFigures => field ??= Make("figure.vertex", "toon", light + " NEARER SKIN");
    public ShaderProgram NearHulls => field ??= Make("figure.vertex", "hull", "SHADOWS=0 NEARER HULL SKIN");

    public ShaderProgram ThingDepth => field ??= Make("figure.vertex", "depth");
    public ShaderProgram FigureDepth => field ??= Make("figure.vertex", "depth", "SKIN");
    public ShaderProgram Ground => field ??= Make("ground.vertex", "ground", light);

    /// <summary>The ground without a canopy. Software rendering would read the canopy's texture even in a branch not taken.</summary>
    public ShaderProgram OpenGround => field ??= Make("ground.vertex", "ground", light + " OPEN_SKY");
    public ShaderProgram PavedGround => field ??= Make("ground.vertex", "ground", light + " PAVED");
    public ShaderProgram Inlays => field ??= Make("figure.vertex", "inlay", light);
    public ShaderProgram Water => field ??= Make("ground.vertex", "water", light);
    public ShaderProgram Sky => field ??= Make("ground.vertex", "sky", "SHADOWS=0");
    public ShaderProgram Grass => field ??= Make("grass.vertex", "grass", light);
    public ShaderProgram Present => field ??= Make("present.vertex", "present");
    public ShaderProgram Marks => field ??= Make("mark.vertex", "mark");
    public ShaderProgram Blobs => field ??= Make("blob.vertex", "blob");
    public ShaderProgram Ribbons => field ??= Make("ribbon.vertex", "ribbon");

    public void TellAll()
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
        view.Tell(program);
        return program;
    }
}
