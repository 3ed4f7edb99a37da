namespace Cairnfall.Sim;

/// The state machine of ordinary enemies. A kind brings its own numbers and, in a subclass, at most one state of its own.
public partial class Fighter : StateMachine<AIContext>
{
    public Fighter()
    {
        var sleep = State("Sleep");
        Hunt = State("Hunt");
        var ready = Hunt.State("Ready");
        var chase = Hunt.State("Chase");
        Attack = State("Attack");
        Warn = Attack.State("Warn");
        var threaten = Warn.State("Threaten");
        var swing = Warn.State("Swing");
        var rest = Attack.State("Rest");
        var stunned = State("Stunned");

        AnyState.GoTo(stunned, when: IsStunned);
        sleep.GoTo(Hunt, when: IsAwake);
        stunned.OnEnter(Stand, new StaggerEnter()).GoTo(sleep, when: !IsStunned);

        Hunt.OnUpdate(LookAround);
        ready.OnEnter(Stand).OnUpdate(FacePrey).OnExit(Aim, FacePrey)
            .GoTo(swing, MayAttack, HasPreyInReach, IsQuick)
            .GoTo(Warn, MayAttack, HasPreyInReach)
            .GoTo(chase, PreyLives, !HasPreyInReach);
        chase.OnUpdate(new TryClearTheWayFromDestructibles(), new NoticeEscape(), new ChasePathfinding(Prey))
            .On(TryClearTheWayFromDestructibles.ForceAttack, goTo: Warn, when: IsBlockedByDestructible)
            .GoTo(ready, when: HasPreyInReach)
            .GoTo(ready, when: !PreyLives);

        Attack.OnExit(new FinishAttack(), new ResetAttackCooldown(), new AttackExit());
        Warn.OnEnter(Stand, new AttackWarning(WarningDuration)).GoTo(Hunt, when: !PreyLives);
        threaten.GoTo(swing, when: After(WarningDuration, less: SwingDuration));
        swing.OnEnter(new PrepareAttack()).GoTo(rest, when: After(SwingDuration));
        rest.OnEnter(new PerformAttack()).GoTo(Hunt, when: After(RestDuration));
    }

    protected MachineState<AIContext> Hunt { get; }

    /// However this state is left, the attack is finished and the cooldown begins.
    protected MachineState<AIContext> Attack { get; }

    protected MachineState<AIContext> Warn { get; }
}
