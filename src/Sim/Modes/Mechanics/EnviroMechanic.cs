namespace Cairnfall.Sim;

/// The component shared by all traps and map objects. The kind's own component is on the same entity.
public partial struct EnviroMechanic : IComponent
{
    public EnviroMechanicId enviroMechanicId;
    public int moduleIndex;

    /// Drawn for the module when the mechanic was created.
    public int level;

    /// No rule uses it: the kinds that need one have a flag of their own.
    public FrameBool initialized;
}

public sealed class EnviroMechanicConfig : ConfigAsset
{
    public EnviroMechanicId enviroMechanicId;

    /// Read at the level of the mechanic.
    public ParametersCollection parameters = new();
}
