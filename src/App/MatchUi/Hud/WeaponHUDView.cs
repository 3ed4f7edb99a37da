using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The weapon's energy under a hero's health bar.</summary>
public sealed class WeaponHUDView : HudElementView
{
    private static readonly PanelLook
        defaultSprite = new(Palette.Charge.Light, Palette.Charge.Full) { Radius = 999 },
        lockedSprite = new(Color.Hex(0xFFC2EC), Color.Hex(0xD0609E)) { Radius = 999 },
        track = new(Palette.Track) { Radius = 999, Outline = 3 },
        white = new(Color.White) { Radius = 999 };

    private static readonly Template separator = new("Separator", root =>
    {
        root.Add<Rect>().SizeDelta = new Vector2(2.5f, 0);
        root.Add(new Panel { Look = new PanelLook(Palette.Ink) { Radius = 0 } });
    });

    private Sequence? sequence;

    public required WeaponEnergyProgressBar ProgressBar { get; init; }
    public required Panel PotionFlashImage { get; init; }

    public static WeaponHUDView Build(Rect widget)
    {
        var flash = widget.AddPanel("Flash", new PanelLook(Palette.Charge.Light) { Radius = 999 });
        flash.Rect.Fill(-7, -7, -7, -4);
        flash.Alpha = 0;
        var bar = new WeaponEnergyProgressBar
        {
            OverallMax = widget.AddPanel("OverallMax", track),
            CurrentMax = AddFill(widget, "CurrentMax", track),
            ContinuousSlider = AddFill(widget, "Continuous", defaultSprite, alpha: 0.62f),
            CurrentProgress = AddFill(widget, "Segments", defaultSprite),
            SeparatorsParent = widget.AddRect("Separators"),
            TransitionSlider = AddFill(widget, "Highlight", white, alpha: 0),
            SeparatorObject = separator,
        };
        return widget.Object.Add(new WeaponHUDView { ProgressBar = widget.Object.Add(bar), PotionFlashImage = flash });
    }

    public void InitializeWeaponEnergyProgressBar(float maxEnergy)
    {
        var max = maxEnergy == 0 ? 1 : maxEnergy;
        ProgressBar.Initialize(max, 1 / max);
        ProgressBar.SetCurrentMax((int)MathF.Ceiling(max));
        if (maxEnergy == 0)
            Show.Log.Error("Can't divide by 0!");
    }

    public void ChangeEnergyValue(float energy, bool isLocked, bool animate)
    {
        ProgressBar.SetSliderImages(isLocked ? lockedSprite : defaultSprite);
        ProgressBar.UpdateProgress(energy);
        if (animate)
            AnimateEnergyAdded();
    }

    public void AnimateEnergyAdded()
    {
        ProgressBar.AnimateFlash();
        sequence?.Kill(complete: true);
        sequence = Show.Tweens.Sequence(this)
            .Append(PotionFlashImage.TweenAlpha(1, 0.1f)).Join(Object.TweenScale(1.2f, 0.1f))
            .Append(PotionFlashImage.TweenAlpha(0, 0.5f)).Join(Object.TweenScale(1, 0.1f));
    }

    private static Slider AddFill(Rect widget, string name, PanelLook look, float alpha = 1)
    {
        var panel = widget.AddPanel(name, look);
        panel.Fill = Fill.Right;
        panel.Alpha = alpha;
        return panel.Object.Add(new Slider { FillImage = panel });
    }
}

/// <summary>Keeps the energy bar up to date, flashes it when it is full, and hides it while the hero is beaten.</summary>
public sealed class WeaponHUDMediator : HudElementMediator<WeaponHUDView>
{
    protected override void Initialize()
    {
        Listen<EventWeaponEnergyUpdated>(energy
            => view.ChangeEnergyValue(energy.currentEnergy.ToStage(), energy.isLocked, animate: energy.currentEnergy == energy.maxEnergy));
        Listen<EventHeroKilled>(_ => view.Object.Active = false);
        Listen<EventHeroRespawned>(_ => view.Object.Active = true);
        if (KelSimulation.Frame is not { } frame || !frame.TryGet<Hero>(EntityRef, out var hero)
            || !frame.TryGet<WeaponComponent>(hero.Value.weaponRef, out var weapon))
            return;
        view.InitializeWeaponEnergyProgressBar(weapon.Value.energy.maxEnergy.ToStage());
        view.ChangeEnergyValue(weapon.Value.energy.currentEnergy.ToStage(), isLocked: false, animate: true);
    }
}
