namespace Cairnfall.Sim;

/// Executes the players' commands. It is the only system that can end a pause.
public sealed class CommandsSystem : TickSystem
{
    public override bool RunsInPause => true;

    public override void Update(Frame frame)
    {
        for (var player = 0; player < frame.Match.PlayerCount; player++)
        {
            if (frame.GetPlayerCommand(player) is KelSimulationCommand command)
                command.Execute(frame, player);
        }
    }
}
