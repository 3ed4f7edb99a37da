using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Robot;

/// <summary>Starts the robot that plays the whole game, when the start options ask for it. It lives as long as the core context.</summary>
public sealed class WholeGameModule : ContextModule
{
    public override void BindActors()
    {
        if (GetInstance<StartOptions>().PlaysWholeGame)
            injectionBinder.Bind<WholeGameRobot>().Shared();
    }

    public override void Initialize()
    {
        if (GetInstance<StartOptions>().PlaysWholeGame)
            Show.Routines.StartGlobal(GetInstance<WholeGameRobot>().Play());
    }
}
