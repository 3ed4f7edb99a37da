/*
 * Flashes a coloured glow along the screen edges when damage lands on the local hero. Create puts
 * an EdgeGlow and this view on one canvas object, with the glow fully transparent. From GameReady
 * until destruction the view listens for damage events, and each hit runs a tween sequence that
 * writes the glow's colour through VignetteColor.
 */
using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>Turns the edges of the screen red when the local hero is hurt.</summary>
public sealed class CameraGlowView : GameBehaviour
{
    /// <summary>Seconds.</summary>
    private const float Rise = 0.1f, Fall = 1;

    private static readonly Color damageColor = Color.Hex(0xFF2F3A, 0.8f);

    private Color defaultVignetteColor;
    private Sequence? sequence;

    public required EdgeGlow VignetteImage { get; init; }

    public Color VignetteColor
    {
        get => VignetteImage.Color;
        set => VignetteImage.Color = value;
    }

    public static CameraGlowView Create(Canvas canvas)
    {
        var image = canvas.Rect.AddRect("Vignette").Fill();
        var glow = image.Object.Add(new EdgeGlow { Color = damageColor.WithAlpha(0) });
        return image.Object.Add(new CameraGlowView { VignetteImage = glow });
    }

    protected override void GameReady()
    {
        base.GameReady();
        SimRunner.Events.Subscribe<EventObjectDealDamage>(this, HandleDamage);
        // Create has already set the damage colour with zero alpha, so fading back to this value
        // changes the opacity and keeps the hue.
        defaultVignetteColor = VignetteColor;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        SimRunner.Events.Unsubscribe(this);
    }

    /// <summary>Each hit restarts the flash.</summary>
    private void HandleDamage(EventObjectDealDamage hit)
    {
        if (!hit.objectRef.IsLocalHeroEntity)
            return;
        // The running flash must end first, or two sequences would write the same colour at once.
        sequence?.Kill(complete: true);
        sequence = Show.Tweens.Sequence(Object)
            .Append(To(damageColor, Rise))
            .Append(To(defaultVignetteColor, Fall));
    }

    private Tween To(Color color, float seconds)
        => Show.Tweens.Value(Object, () => VignetteColor, value => VignetteColor = value, color, seconds, Color.Lerp);
}
