namespace Cairnfall.Sim;

/// Carries out what players asked for beside their input words.
public sealed class CommandsSystem : TickSystem
{
    public override void Update(Frame frame) { }
}
