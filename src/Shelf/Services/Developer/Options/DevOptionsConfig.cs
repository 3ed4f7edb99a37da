using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed class DevOptionsConfig : AbstractConfig
{
    /// <summary>Objects that show what the match costs.</summary>
    public Template? simulationProfilers;
}
