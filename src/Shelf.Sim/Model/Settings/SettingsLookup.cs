/*
 * Tells whether a collection of asset references has a given name, and evaluates a whole parameter
 * set at one level.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class SettingsLookup
{
    public static bool Exist(this AssetRefsCollection references, string name) => references.Parameters.ContainsKey(name);

    /// <summary>
    /// A key that occurs twice makes ToDictionary throw.
    /// </summary>
    public static Dictionary<ParameterType, Fixed> GetAllParametersByLevel(this ParametersCollection values, Fixed level) =>
        values.parameters.ToDictionary(parameter => parameter.key, parameter => parameter.GetValue(level));
}
