namespace Cairnfall.Sim;

/// What all mechanics of the map share. The kind's own component lies beside it.
public struct EnviroMechanic : IComponent
{
    public EnviroMechanicId enviroMechanicId;
    public FrameBool initialized;
    public int moduleIndex;

    /// Drawn for the module when the mechanic was created.
    public int level;
}

public sealed class EnviroMechanicConfig : ConfigAsset
{
    public EnviroMechanicId enviroMechanicId;

    /// Read at the level of the mechanic.
    public ParametersCollection parameters = new();
}
