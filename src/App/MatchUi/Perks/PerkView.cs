using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>Shows one perk: its picture, and its name and text where the view has labels for them.</summary>
public class PerkView : KelButton
{
    // The shake during a roll in canvas units; the punch after it as a share of the size, and in seconds.
    private const float ShakeStrength = 25, PunchSize = 0.2f, PunchSeconds = 0.2f;
    private const int ShakeVibrato = 25;

    /// <summary>Its object shakes and punches, and is active only while there is a picture.</summary>
    public required Picture Icon { get; init; }
    public Label? NameField { get; init; }
    public Label? DescriptionField { get; init; }

    /// <summary>Null until Initialize, and for a perk without a view configuration.</summary>
    public PerkViewConfig? Config { get; private set; }

    private SceneObject Container => Icon.Object;

    /// <summary>The name is left as it is.</summary>
    public virtual void Initialize(PerkViewConfig? config)
    {
        Config = config;
        SetIcon(config?.PerkIcon);
        SetDescription(config?.Description ?? "");
    }

    public void SetIcon(Icon? icon)
    {
        Icon.Icon = icon ?? Icon.Icon;
        Container.Active = icon is not null;
    }

    public void SetName(string name) => NameField?.Text = name;

    public void SetDescription(string description) => DescriptionField?.Text = description;

    public void AnimateShake(float seconds)
    {
        Container.KillTweens(complete: true);
        Container.ShakePosition(seconds, ShakeStrength * Icon.Rect.Size.Y / HeroPerkButton.PictureSize, ShakeVibrato, fadeOut: false);
    }

    public void AnimatePunch()
    {
        Container.KillTweens(complete: true);
        Container.PunchScale(new Vector3(PunchSize), PunchSeconds);
    }
}
