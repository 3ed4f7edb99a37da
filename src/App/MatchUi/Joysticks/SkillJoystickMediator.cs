using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.MatchUi;

/// Uses a skill of our hero, and shows how long it rests.
public abstract class SkillJoystickMediator<T> : JoystickMediator<T> where T : SkillJoystickView
{
    [Inject] protected readonly LocalPlayerModel localPlayerModel = null!;
    [Inject] private readonly IHaptics haptics = null!;

    private bool savedDrag;
    private bool savedCancell;

    public override void OnRegister()
    {
        base.OnRegister();
        inputModel.OnSkillDone += GoOn;
    }

    public override void OnRemove()
    {
        inputModel.OnSkillDone -= GoOn;
        base.OnRemove();
    }

    public override void OnUpdate()
    {
        if (KelSimulation.Frame is not { } frame || localPlayerModel.HeroComponent is not { } hero)
            return;
        if (!view.Initialized)
            InitializeView(frame, hero);
        if (view.EntityRef is { } skill)
            UpdateCooldownProgress(frame, skill);
    }

    protected abstract void InitializeView(Frame frame, in Hero hero);
    protected abstract void UpdateCooldownProgress(Frame frame, EntityHandle skill);

    protected override void OnJoystickDown() => inputModel.SetSkillJoystickDown(view.SkillType);

    /// The hand feels that it aims, and where letting go does nothing.
    protected override void OnJoystickDrag(Vector2 direction, bool isCancelled)
    {
        if (!savedDrag)
            haptics.LightImpact();
        if (isCancelled != savedCancell)
            haptics.LightImpact();
        (savedDrag, savedCancell) = (true, isCancelled);
        inputModel.SetSkillJoystickDrag(view.SkillType, direction, isCancelled);
    }

    protected override void OnJoystickUp(Vector2 direction, bool isCancelled)
    {
        (savedDrag, savedCancell) = (false, false);
        inputModel.SetSkillJoystickUp(view.SkillType, direction, isCancelled);
    }

    /// What the thumb has done so far, once more.
    protected virtual void Repeat()
    {
        inputModel.SetSkillJoystickDown(view.SkillType);
        if (view.IsDragged)
            inputModel.SetSkillJoystickDrag(view.SkillType, view.Direction, view.IsCancelled);
    }

    protected void ShowCooldown(in CooldownData cooldown)
        => view.SetCooldownProgress(cooldown.Progress.ToStage(), cooldown.SecondsRemaining.ToStage(), cooldown.Stacks);

    /// The match hears of one skill at a time, and after each of none. Who still holds this one goes on.
    private void GoOn(SkillType done)
    {
        if (done != view.SkillType && view.IsPressed)
            Repeat();
    }
}
