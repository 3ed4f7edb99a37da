using System.Numerics;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A hero's face in a ring that runs out, with the seconds on a pill below it.</summary>
public sealed class CountdownDial : Behaviour
{
    private static readonly Icon Ring = new(p => Shapes.Ring(p, 0, 0, 0.9f, 0.16f));
    private static readonly PanelLook Track = new(Palette.Well.Top) { Radius = 999, Outline = 5 };
    private static readonly PanelLook Pill = Palette.Bubble with { Radius = 999, Shadow = 6 };

    private Picture ring = null!, face = null!;
    private Panel plate = null!;
    private Label counter = null!;

    public Rect Rect => Object.Get<Rect>()!;

    public static CountdownDial Create(Rect parent, Hue hue)
    {
        var rect = parent.AddPanel("Dial", Track).Rect;
        var dial = new CountdownDial { ring = rect.AddPicture("Ring", Ring, hue), plate = rect.AddPanel("Plate", Track) };
        dial.ring.Outline = 0;
        dial.ring.Fill = Fill.Clock;
        dial.plate.Rect.Fill(32, 32, 32, 32);
        dial.face = dial.plate.Rect.AddPicture("Face", null);
        dial.counter = rect.AddPanel("Pill", Pill).Rect.PinCenter(At.Bottom, 0, 6, 124, 68).AddLabel("Counter", "", 46, TextLook.Thick);
        return rect.Object.Add(dial);
    }

    public void SetHero(HeroViewConfig? hero)
    {
        if (hero is null)
            return;
        face.Icon = hero.HeroIcon;
        plate.Look = new PanelLook(hero.HeroDetailBg.Light, hero.HeroDetailBg.Full) { Radius = 999, Outline = 4 };
    }

    /// <summary>Until the next call, the ring loses the share of one second.</summary>
    public void ShowSeconds(string text, int left, int total, bool unscaled = false)
    {
        counter.Text = text;
        counter.Object.KillTweens(complete: true);
        counter.Object.PunchScale(new Vector3(0.25f), 0.25f, vibrato: 3, elasticity: 0.5f).Unscaled();
        Hold();
        var whole = (float)int.Max(total, 1);
        ring.FillAmount = left / whole;
        var run = Show.Tweens.Value(ring, () => ring.FillAmount, share => ring.FillAmount = share, int.Max(left - 1, 0) / whole, 1);
        run.Ease(Eases.Linear);
        if (unscaled)
            run.Unscaled();
    }

    public void Hold() => Show.Tweens.Kill(ring);
}
