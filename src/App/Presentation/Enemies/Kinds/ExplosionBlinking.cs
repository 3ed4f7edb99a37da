using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Makes a figure or prop blink white, faster and faster until it explodes.</summary>
public sealed class ExplosionBlinking : Behaviour
{
    /// <summary>In half blinks a second, at the beginning and at the end.</summary>
    private const float MinFrequency = 3, MaxFrequency = 20;

    private const float Intensity = 1;

    private Tween? frequencyTween;
    private float currentFrequency, t;

    /// <summary>How white the brightest moment is; fully white would hide the face.</summary>
    public float Whiteness { get; init; } = 0.6f;

    private MaterialInputs Inputs => Object.Get<Drawn>()!.Values ??= new MaterialInputs();

    public void Play(float duration)
    {
        Stop();
        t = 0;
        Enabled = true;
        currentFrequency = MinFrequency;
        frequencyTween = Show.Tweens.Value(this, () => currentFrequency, value => currentFrequency = value, MaxFrequency, duration)
            .Ease(Eases.InCubic);
    }

    public void Stop()
    {
        Enabled = false;
        frequencyTween?.Kill();
        Inputs.Set("_Blend", 0);
    }

    protected override void OnUpdate()
    {
        Inputs.Set("_Blend", Whiteness * (Intensity - MathF.Abs(t % (2 * Intensity) - Intensity)));
        t += currentFrequency * Show.Clock.Delta;
    }
}
