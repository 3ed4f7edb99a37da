using System.Numerics;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>The trophies at the foot of an island: a bar while the player is on it, otherwise the number at which it opens.</summary>
public sealed class IslandProgress
{
    private const float Height = -226, CountSeconds = 0.5f;

    /// <summary>The middle of the bar's trophy, from the middle of the island.</summary>
    public static readonly Vector2 SignPlace = new(-190, Height);

    private readonly Slider progressSlider;
    private readonly Counter total;
    private int currentTrophies, maxTrophies;

    public IslandProgress(Rect island, Rect foot)
    {
        progressSlider = island.AddBar("Progress", Palette.Gold, "", 30);
        var bar = progressSlider.Object.Get<Rect>()!.PinCenter(At.Center, SignPlace.X + 156, Height, 280, 46);
        progressSlider.Label!.Rect.Fill(22, 0, 10);
        bar.AddPicture("Sign", Signs.Trophy).Rect.PinCenter(At.Left, -16, 2, 84, 84);
        total = foot.AddCounter("Total", Signs.Trophy, new Hue(Color.White, Color.White), "");
        total.Panel.Rect.PinCenter(At.Center, 0, 0, 156, 50);
        total.Panel.CatchesTouches = false;
    }

    public void Hide() => progressSlider.Object.Active = total.Panel.Object.Active = false;

    public void SetRange(int min, int max)
    {
        progressSlider.Minimum = min;
        progressSlider.Maximum = maxTrophies = max;
        currentTrophies = int.Max(currentTrophies, min);
    }

    public void SetProgressTrophies(int current, bool animate)
    {
        Hide();
        progressSlider.Object.Active = true;
        Show.Tweens.Kill(progressSlider, complete: true);
        var from = currentTrophies;
        currentTrophies = current;
        if (!animate || current == from)
        {
            Write(current);
            return;
        }
        Write(from);
        Show.Tweens.Value(progressSlider, () => from, Write, current, CountSeconds).Unscaled();
        progressSlider.Object.KillTweens(complete: true);
        progressSlider.Object.PunchScale(new Vector3(0.2f), 0.1f).Loops(5).Unscaled();
    }

    public void SetTotalTrophies(int value)
    {
        Hide();
        total.Panel.Object.Active = true;
        total.Label.Text = $"{value}";
    }

    private void Write(float trophies)
    {
        progressSlider.Value = trophies;
        progressSlider.Label!.Text = $"{(int)MathF.Round(trophies)}/{maxTrophies}";
    }
}
