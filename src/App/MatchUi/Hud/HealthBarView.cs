using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Shows health, armour and the share that corruption would take. An empty bar is hidden.</summary>
public sealed class HealthBarView : HudElementView
{
    private static readonly Color healed = new(0.5f, 1, 0.5f), hurt = new(1, 0.5f, 0.5f), armored = new(0.5f, 0.5f, 1);

    private float cachedHealthValue, cachedArmorValue, cachedCorruption;

    public AnimatedProgressBar? HealthBar { get; init; }
    public AnimatedProgressBar? ArmorBar { get; init; }
    public AnimatedProgressBar? CorruptionBar { get; init; }

    /// <summary>Shows the sum of health and armour.</summary>
    public Label? OverallLabel { get; init; }

    /// <summary>The time of the last loss, in seconds of the show's clock.</summary>
    public double HurtAt { get; private set; }

    /// <summary>Whether health or armour is less than full, or the character is corrupted.</summary>
    public bool IsHurt => IsPart(HealthBar, cachedHealthValue) || IsPart(ArmorBar, cachedArmorValue) || cachedCorruption > 0;

    /// <summary>Also the maximum of corruption, which is a share of health.</summary>
    public void SetMaxHealth(float value)
    {
        SetMax(HealthBar, value, cachedHealthValue);
        SetMax(CorruptionBar, value, cachedCorruption);
    }

    public void SetMaxArmor(float value) => SetMax(ArmorBar, value, cachedArmorValue);

    public void ChangeHealthValue(float value, bool animate)
    {
        if (IsAsGoodAs(value, cachedHealthValue))
            return;
        var grows = value > cachedHealthValue;
        if (grows)
            HealthBar?.Add(value, animate);
        else
            HealthBar?.Remove(value);
        if (!grows)
            HurtAt = Show.Clock.Now;
        if (animate)
            Flash(OverallLabel, grows ? healed : hurt);
        cachedHealthValue = value;
        Write();
    }

    public void ChangeArmorValue(float value, bool animate)
    {
        if (IsAsGoodAs(value, cachedArmorValue))
            return;
        var grows = value > cachedArmorValue;
        if (grows && animate)
            Flash(OverallLabel, armored);
        if (grows)
            ArmorBar?.Add(value, animate: true);
        else
            ArmorBar?.Remove(value);
        if (!grows)
            HurtAt = Show.Clock.Now;
        cachedArmorValue = value;
        Write();
    }

    public void ChangeCorruptionValue(float value)
    {
        if (IsAsGoodAs(value, cachedCorruption))
            return;
        var grows = value > cachedCorruption;
        CorruptionBar?.Object.Active = grows;
        if (grows)
            CorruptionBar?.Add(value, animate: true);
        else
            CorruptionBar?.Remove(value);
        cachedCorruption = value;
    }

    protected override void OnWake()
    {
        Watch(ArmorBar);
        Watch(HealthBar);
        Watch(CorruptionBar);
        base.OnWake();
    }

    private static void Watch(AnimatedProgressBar? bar)
    {
        if (bar is null)
            return;
        bar.AddCompleted += () => Refresh(bar);
        bar.RemoveCompleted += () => Refresh(bar);
        Refresh(bar);
    }

    /// <summary>The shown value has not changed, so the bar takes its new share without an animation.</summary>
    private static void SetMax(AnimatedProgressBar? bar, float value, float shown)
    {
        if (bar is null || bar.Max == value)
            return;
        bar.SetMaxProgress(value);
        bar.Add(shown, animate: false);
    }

    private static void Refresh(AnimatedProgressBar bar) => bar.Object.Active = bar.CurrentValue > 0;

    private static bool IsPart(AnimatedProgressBar? bar, float value) => value > 0 && bar is not null && value < bar.Max - 0.5f;

    private static bool IsAsGoodAs(float one, float other)
        => MathF.Abs(one - other) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(one), MathF.Abs(other)), 1e-6f);

    internal static void Flash(Label? label, Color color)
    {
        if (label is null)
            return;
        Show.Tweens.Kill(label, complete: true);
        label.Object.KillTweens(complete: true);
        label.TweenColor(color, 0.1f).Loops(2, LoopKind.ThereAndBack);
        label.Object.TweenScale(1.4f, 0.1f).Loops(2, LoopKind.ThereAndBack);
    }

    private void Write()
    {
        var left = (int)MathF.Ceiling(cachedHealthValue + cachedArmorValue);
        OverallLabel?.Text = left == 0 ? "" : left.ToString();
    }
}
