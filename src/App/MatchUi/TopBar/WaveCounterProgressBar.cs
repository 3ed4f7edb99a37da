using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Divides a bar into one segment for each wave: past waves are filled, and the current one is marked in red.</summary>
internal sealed class WaveCounterProgressBar
{
    /// <summary>In seconds.</summary>
    private const float FillDuration = 0.1f, FlashDuration = 0.2f;

    /// <summary>In canvas units.</summary>
    private const float SeparatorWidth = 6;

    private readonly Slider progress;
    private readonly Panel current, highlight;
    private readonly Rect separators;

    public WaveCounterProgressBar(Slider progress)
    {
        this.progress = progress;
        var track = progress.Object.Get<Rect>()!;
        current = track.AddPanel("Current", new PanelLook(Palette.Wound.Light, Palette.Wound.Full) { Radius = 999, Gloss = 0.4f });
        current.Object.SiblingIndex = 0;
        current.Fill = Fill.Right;
        highlight = track.AddPanel("Highlight", new PanelLook(Color.White) { Radius = 999 });
        highlight.Color = Color.White.WithAlpha(0);
        separators = track.AddRect("Separators");
    }

    public void Initialize(int waves, float width)
    {
        progress.Maximum = waves;
        for (var wave = 1; wave < waves; wave++)
        {
            separators.AddPanel("Separator", new PanelLook(Palette.Ink) { Radius = 0 }).Rect
                .PinCenter(At.Left, width * wave / waves, 0, SeparatorWidth, separators.Size.Y + 2);
        }
    }

    public void UpdateProgress(int wavesDone)
    {
        Show.Tweens.Kill(progress);
        progress.TweenValue(wavesDone, FillDuration).Ease(Eases.Linear);
        current.FillAmount = MathF.Min(1, (wavesDone + 1) / progress.Maximum);
    }

    public void AnimateFlash()
    {
        Show.Tweens.Kill(highlight);
        highlight.Color = Color.White.WithAlpha(0);
        highlight.TweenAlpha(1, FlashDuration).Loops(2, LoopKind.ThereAndBack);
    }

    public void SetWaveCounterProgressBarFull()
    {
        UpdateProgress((int)progress.Maximum);
        current.Object.Active = false;
    }
}
