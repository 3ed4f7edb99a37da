using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// The round button of a skill. Tapped or pushed, it uses the skill; it shows how long the skill still rests.
public abstract class SkillJoystickView(JoystickParts parts) : JexJoystick(parts)
{
    /// A tap of a key is over within a frame, and must still be seen.
    private const double ShortestPress = 0.1;

    /// How dark the waiting time lies over a button that can be used meanwhile, and over one that cannot.
    private const float UsableShade = 0.34f, RestingShade = 0.72f;

    private double pressedAt = -ShortestPress;
    private int secondsShown;

    public abstract SkillType SkillType { get; }

    /// What is pushed.
    public SkillButton Button { get; } = parts.Handle.Object.Get<SkillButton>()!;

    /// Of the button, as long as letting go would use the skill.
    protected Hue Hue { get; set; } = parts.Handle.Object.Get<SkillButton>()!.Hue;

    /// The weapon, spell scroll or dash of our hero; none until he is there.
    public EntityHandle? EntityRef { get; private set; }
    public bool Initialized => EntityRef is not null;

    public void Initialize(EntityHandle skillEntity) => EntityRef = skillEntity;

    /// Progress runs to 1 while the skill rests. Who can use it meanwhile needs no seconds.
    public void SetCooldownProgress(float progress, float seconds, int stacks)
    {
        var isResting = seconds > float.Epsilon;
        if (Button.Cooldown.Object.Active && !isResting)
            Button.Object.PunchScale(new Vector3(0.14f), 0.25f, vibrato: 2);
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
