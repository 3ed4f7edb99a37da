namespace Cairnfall.Sim;

/// <summary>
/// The parameters of a record at one level: `var numbers = config.parameters.At(level); giant.pushTime = numbers[PushTime];`.
/// The short names come with `using static Cairnfall.Sim.ParameterType;`.
/// </summary>
public readonly struct LevelNumbers(ParametersCollection parameters, Fixed level)
{
    /// <summary>A missing parameter logs an error and reads 0.</summary>
    public Fixed this[ParameterType name] => parameters.GetParameterByLevel(name, level);

    /// <summary>Reads a parameter that the record may leave out.</summary>
    public Fixed Or(ParameterType name, Fixed fallback) => parameters.Exist(name) ? this[name] : fallback;
}
