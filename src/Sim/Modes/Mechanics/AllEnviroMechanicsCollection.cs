/*
 * Finds the config reference of an enviro mechanic by its id, through a dictionary made from the
 * listed rows.
 */
namespace Cairnfall.Sim;

public sealed class AllEnviroMechanicsCollection : ConfigAsset
{
    public List<EnviroMechanicConfigRefWithInfo> mechanics = [];

    /// <summary>
    /// Built at the first lookup and then kept, so a row added to the list later is not found.
    /// </summary>
    private Dictionary<EnviroMechanicId, EnviroMechanicConfigRefWithInfo> Rows =>
        field ??= Catalogue.Of(mechanics, row => row.enviroMechanicId);

    public EnviroMechanicConfigRefWithInfo? GetMechanicById(EnviroMechanicId id) => Rows.GetValueOrDefault(id);
}

public sealed class EnviroMechanicConfigRefWithInfo
{
    public EnviroMechanicId enviroMechanicId;
    public AssetId<EnviroMechanicConfig> enviroMechanicConfigRef;
}
