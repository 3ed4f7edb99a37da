namespace Cairnfall.App.Tutorial;

public static partial class TutorialCheckpointsOrder
{
    public static Func<ITutorialCheckpoint>[] FirstGameCheckpoints() =>
    [
        static () => new PhoneCPListener(),
        static () => new MovementCPListener(),
        static () => new GoForwardAfterMovementListener(),
        static () => new GoForwardAfterMovementDoorsListener(),
        static () => new DashCPListener(),
        static () => new GoForwardAfterDashListener(),
        static () => new ClickAttackEnemyCPListener(),
        static () => new GoForwardAfterClickAttackListener(),
        static () => new DragAttackEnemyCPListener(),
        static () => new GoForwardAfterDragAttackListener(),
        static () => new SpellCPListener(),
        static () => new GoForwardAfterSpellListener(),
        static () => new FightWithLastEnemyListener(),
    ];
}
