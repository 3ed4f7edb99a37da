using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static class BrokenMatch
{
    extension(CreateNewGameCommand)
    {
        /// <summary>For developers: a routine to test how the application takes a match that breaks off after `time` seconds.</summary>
        public static IEnumerable<Wait> SimulateError(float time)
        {
            AppLog.Log($"SimulateError in {time}.", LogTag.Matchmaking);
            yield return Wait.Seconds(time);
            AppLog.LogError("Simulate error NOW.", LogTag.Matchmaking);
            SimRunner.Default?.Shutdown();
        }
    }
}
