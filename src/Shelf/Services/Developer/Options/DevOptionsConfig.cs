using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public sealed class DevOptionsConfig : AbstractConfig
{
    /// Objects that show what the match costs.
    public Template? simulationProfilers;
}
