using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using static Cairnfall.App.Tutorial.FirstTutorialGameTipId;
using static Cairnfall.Sim.TutorialTriggerId;

namespace Cairnfall.App.Tutorial;

/// <summary>
/// Base of the steps between two lessons: a tip until the hero has crossed a trigger. The triggers' names say nothing about the
/// lesson that follows them.
/// </summary>
public abstract class GoForwardListener(FirstTutorialGameTipId tip, TutorialTriggerId trigger) : AbstractTutorialCPListener
{
    protected override bool IsDone => progress.HasCrossed(trigger);

    public override void Run() => ShowTip(tip);

    public override void Terminate() => tutorialHideTipSignal.Dispatch();
}

/// <summary>Also starts measuring the frame rate, until the last fight is over.</summary>
public sealed class GoForwardAfterMovementListener() : GoForwardListener(GoForwardAfterMovementCP, GoForwardTrigger)
{
    [Inject] private readonly StartCountingAverageFrameTimeSignal startCountingAverageFrameTimeSignal = null!;

    public override void Run()
    {
        base.Run();
        startCountingAverageFrameTimeSignal.DispatchWithManualStop();
    }
}

public sealed class GoForwardAfterMovementDoorsListener() : GoForwardListener(GoForwardAfterMovementDoorsCP, DashTrigger);

public sealed class GoForwardAfterDashListener() : GoForwardListener(GoForwardAfterDashCP, DragWeaponTrigger);

/// <summary>A step between two lessons on attacking. A held attack does not carry over, and the next tip replaces this one.</summary>
public abstract class GoForwardAfterAttackListener(FirstTutorialGameTipId tip, TutorialTriggerId trigger) : GoForwardListener(tip, trigger)
{
    public override void Run()
    {
        base.Run();
        BreakJoystickHolding<WeaponJoystickView>();
    }

    public override void Terminate() { }

    protected override void FinishCheckpoint()
    {
        BreakJoystickHolding<WeaponJoystickView>();
        base.FinishCheckpoint();
    }
}

public sealed class GoForwardAfterClickAttackListener() : GoForwardAfterAttackListener(GoForwardAfterClickAttackCP, ClickWeaponTrigger);

public sealed class GoForwardAfterDragAttackListener() : GoForwardAfterAttackListener(GoForwardAfterDragAttackCP, UseSpellTrigger);

/// <summary>From here on every control is free.</summary>
public sealed class GoForwardAfterSpellListener() : GoForwardListener(GoForwardAfterSpellCP, KillThemAllTrigger)
{
    public override void Run()
    {
        base.Run();
        var weapon = Find<WeaponJoystickView>("attackJoystickView");
        weapon?.SetBlockedClick(false);
        weapon?.SetBlockedDrag(false);
        Find<SpellJoystickView>("spellJoystickView")?.SetBlockedClick(false);
    }
}
