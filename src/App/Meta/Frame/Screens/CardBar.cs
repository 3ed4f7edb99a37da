using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A hero's cards on the way to the next level, such as "7/10": blue, and with enough cards green with an arrow.</summary>
public sealed class CardBar : Behaviour
{
    private static readonly PanelLook collecting = new(Palette.Charge.Light, Palette.Blue.Full) { Radius = 999, Gloss = 0.4f };
    private static readonly PanelLook enough = new(Palette.Health.Light, Palette.Green.Full) { Radius = 999, Gloss = 0.4f };

    private readonly SceneObject arrow;

    private CardBar(Slider bar)
    {
        Bar = bar;
        var rect = bar.Object.Get<Rect>()!;
        rect.AddPicture("Sign", Signs.HeroCard).Rect.PinCenter(At.Left, 8, 2, 62, 62);
        arrow = rect.AddPicture("Arrow", Icons.Arrow, Palette.Health).Rect.PinCenter(At.Right, -10, 4, 56, 56).Object;
        arrow.LocalRotation = Angles.Euler(0, 0, 90);
        bar.Label!.Rect.Fill(36, 0, 28);
    }

    public Slider Bar { get; }
    public Rect Rect => Object.Get<Rect>()!;

    public void Show(HeroProgressionData progress)
    {
        Show(progress.CollectedCards, progress.NeededCardsToNextLevel);
        if (!progress.IsHighestLevel)
            return;
        Bar.Share = 1;
        Bar.Label!.Text = "Highest level";
        arrow.Active = false;
    }

    public void Show(int collected, int needed)
    {
        Bar.Share = (float)collected / needed;
        Bar.Label!.Text = $"{collected}/{needed}";
        Bar.FillImage!.Look = collected >= needed ? enough : collecting;
        arrow.Active = collected >= needed;
    }

    /// <summary>A good height for the bar is 36 to 44 canvas units.</summary>
    internal static CardBar Create(Rect parent, float textSize)
    {
        var bar = parent.AddBar("Cards", Palette.Blue, "", textSize);
        return bar.Object.Add(new CardBar(bar));
    }
}
