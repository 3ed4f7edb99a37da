namespace Cairnfall.Sim;

/// Makes the enemies of the match before it begins.
public sealed class NpcPoolFillSystem : SignalOnlySystem
{
}
