namespace Cairnfall.App.Tutorial;

public static partial class TutorialCheckpointsOrder
{
    public static Func<ITutorialCheckpoint>[] FirstGameCheckpoints() =>
    [
    ];
}
