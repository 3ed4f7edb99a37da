using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class BrokenMatch
{
    extension(CreateNewGameCommand)
    {
        /// For developers: start it as a routine to see how the application takes a match that breaks off. The time is in seconds.
        public static IEnumerable<Wait> SimulateError(float time)
        {
            AppLog.Log($"SimulateError in {time}.", LogTag.Matchmaking);
            yield return Wait.Seconds(time);
            AppLog.LogError("Simulate error NOW.", LogTag.Matchmaking);
            SimRunner.Default?.Shutdown();
        }
    }
}
