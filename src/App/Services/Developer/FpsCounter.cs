using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>Shows the smoothed frame rate on the label of its object.</summary>
public class FpsCounter : Behaviour
{
    private const float Smoothing = 0.1f;

    private float frameTime;

    public int FramesPerSecond { get; private set; }

    protected override void OnUpdate()
    {
        frameTime += Smoothing * (Show.Clock.UnscaledDelta - frameTime);
        var rate = frameTime > 0 ? (int)MathF.Round(1 / frameTime, MidpointRounding.ToEven) : 0;
        if (rate == FramesPerSecond)
            return;
        FramesPerSecond = rate;
        Object.Get<Label>()!.Text = $"{rate} fps";
    }
}
