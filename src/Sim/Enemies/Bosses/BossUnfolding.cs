namespace Cairnfall.Sim;

/// <summary>How a boss changes with the stage, the number of times that the player has beaten it.</summary>
internal static class BossUnfolding
{
    /// <summary>The first stages each have their entry. Any other stage draws from the later entries, anew at every call.</summary>
    public static T Choose<T>(Frame frame, Fixed stage, T[] firstEntries, T[] laterEntries) =>
        stage >= 0 && stage < firstEntries.Length && stage == (int)stage
            ? firstEntries[(int)stage]
            : SimulationCollectionUtils.PickRandom(laterEntries, frame);

    public static void Check<T>(ContentCheck check, string field, T[] laterEntries)
    {
        if (laterEntries.Length == 0)
            check.Refuse(field, "needs at least one entry");
    }
}
