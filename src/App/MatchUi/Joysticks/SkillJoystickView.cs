using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The round button of a skill: tap or drag to use it. It also shows the cooldown.</summary>
public abstract class SkillJoystickView(JoystickParts parts) : JexJoystick(parts)
{
    /// <summary>Seconds for which the button looks pressed at least; a key tap can be over within a frame.</summary>
    private const double ShortestPress = 0.1;

    /// <summary>Opacity of the cooldown shade while the skill has a charge left, and while it has none.</summary>
    private const float UsableShade = 0.34f, RestingShade = 0.72f;

    private double pressedAt = -ShortestPress;
    private int secondsShown;

    public abstract SkillType SkillType { get; }

    /// <summary>The joystick's handle.</summary>
    public SkillButton Button { get; } = parts.Handle.Object.Get<SkillButton>()!;

    /// <summary>The button's colour while the touch is not in the cancel area.</summary>
    protected Hue Hue { get; set; } = parts.Handle.Object.Get<SkillButton>()!.Hue;

    /// <summary>The local hero's weapon, spell scroll or dash; null until the hero exists.</summary>
    public EntityHandle? EntityRef { get; private set; }
    public bool Initialized => EntityRef is not null;

    /// <summary>The cooldown is over.</summary>
    public event Action? OnReady;

    public void Initialize(EntityHandle skillEntity) => EntityRef = skillEntity;

    /// <summary>Progress runs from 0 to 1 during the cooldown. The seconds are not shown while a stack is left.</summary>
    public void SetCooldownProgress(float progress, float seconds, int stacks)
    {
        var isResting = seconds > float.Epsilon;
        if (Button.Cooldown.Object.Active && !isResting)
        {
            Button.Object.PunchScale(new Vector3(0.14f), 0.25f, vibrato: 2);
            OnReady?.Invoke();
        }
        Button.Cooldown.Object.Active = isResting;
        Button.Cooldown.FillAmount = 1 - progress;
        Button.Cooldown.Alpha = stacks > 0 ? UsableShade : RestingShade;
        Button.Seconds.Object.Active = stacks <= 0;
        Count(isResting ? (int)MathF.Ceiling(seconds) : 0);
    }

    protected override void OnWake()
    {
        Button.Cooldown.Object.Active = false;
        OnJoystickDown += () => pressedAt = Show.Clock.Unscaled;
        base.OnWake();
    }

    protected override void OnUpdate()
    {
        Button.IsPressed = IsPressed || Show.Clock.Unscaled < pressedAt + ShortestPress;
        Button.Hue = IsPressed && IsCancelled ? Palette.Red : Hue;
    }

    private void Count(int seconds)
    {
        if (seconds == secondsShown)
            return;
        secondsShown = seconds;
        Button.Seconds.Text = seconds > 0 ? seconds.ToString() : "";
    }
}
