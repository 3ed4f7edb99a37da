namespace Cairnfall.Sim;

/// <summary>The component shared by all traps and map objects. The kind's own component is on the same entity.</summary>
public partial struct EnviroMechanic : IComponent
{
    public EnviroMechanicId enviroMechanicId;
    public int moduleIndex;

    /// <summary>Drawn for the module when the mechanic was created.</summary>
    public int level;

    /// <summary>No rule uses it: the kinds that need one have a flag of their own.</summary>
    public FrameBool initialized;
}

public sealed class EnviroMechanicConfig : ConfigAsset
{
    public EnviroMechanicId enviroMechanicId;

    /// <summary>Read at the level of the mechanic.</summary>
    public ParametersCollection parameters = new();
}
