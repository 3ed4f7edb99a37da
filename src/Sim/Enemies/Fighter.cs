namespace Cairnfall.Sim;

/// <summary>The state machine of ordinary enemies. A kind brings its numbers and, in a subclass, at most one state of its own.</summary>
public partial class Fighter : EnemyGraph
{
    public Fighter() : this(givesUpWithoutPrey: true) { }

    protected Fighter(bool givesUpWithoutPrey)
    {
        Sleep = State("Sleep");
        Hunt = State("Hunt");
        var ready = Hunt.State("Ready");
        var chase = Hunt.State("Chase");
        Attack = State("Attack");
        Warn = Attack.State("Warn");
        var threaten = Warn.State("Threaten");
        var swing = Warn.State("Swing");
        Rest = Attack.State("Rest");
        Stunned = State("Stunned");

        AnyState.GoTo(Stunned, when: IsStunned);
        Sleep.GoTo(Hunt, when: IsAwake);
        Stunned.OnEnter(Stand, new StaggerEnter()).GoTo(Sleep, when: !IsStunned);

        Hunt.OnUpdate(LookAround);
        ready.OnEnter(Stand).OnUpdate(FacePrey).OnExit(Aim, FacePrey)
            .GoTo(swing, MayAttack, HasPreyInReach, IsQuick)
            .GoTo(Warn, MayAttack, HasPreyInReach)
            .GoTo(chase, PreyLives, !HasPreyInReach);
        chase.OnUpdate(new TryClearTheWayFromDestructibles(), new NoticeEscape(), new ChasePathfinding(Prey))
            .On(TryClearTheWayFromDestructibles.ForceAttack, goTo: Warn, when: IsBlockedByDestructible)
            .GoTo(ready, when: HasPreyInReach)
            .GoTo(ready, when: !PreyLives);

        Attack.OnEnter(new SetBlackboardBool(true, BlackboardUtils.IsAttacking)).OnExit(EndAttack);
        Warn.OnEnter(Stand, new AttackWarning(WarningDuration));
        if (givesUpWithoutPrey)
            Warn.GoTo(Hunt, when: !PreyLives);
        threaten.GoTo(swing, when: After(WarningDuration, less: SwingDuration));
        swing.OnEnter(new PrepareAttack()).GoTo(Rest, when: After(SwingDuration));
        Rest.OnEnter(new PerformAttack()).GoTo(Hunt, when: After(RestDuration));
    }

    protected MachineState<AIContext> Sleep { get; }
    protected MachineState<AIContext> Hunt { get; }

    /// <summary>However this state is left, the attack is finished and the cooldown begins.</summary>
    protected MachineState<AIContext> Attack { get; }

    protected MachineState<AIContext> Warn { get; }

    /// <summary>Begins with the blow. A lunge or a charge runs in this state.</summary>
    protected MachineState<AIContext> Rest { get; }

    protected MachineState<AIContext> Stunned { get; }
}
