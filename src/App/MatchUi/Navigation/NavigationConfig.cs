using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>The look of one kind of arrow: a sign or a hero's face on a disc of this hue.</summary>
public sealed record NavigationData(NavigationTargetData TargetData, Icon Icon, Hue Hue)
{
    /// <summary>Whether the tip turns towards the target.</summary>
    public bool Rotatable { get; init; } = true;

    /// <summary>How far the arrow stays away from the edge of the screen, in canvas units.</summary>
    public float ScreenOffset { get; init; } = 130;
}

public sealed class NavigationConfig(IReadOnlyList<NavigationData> notificationData) : AbstractConfig
{
    public static NavigationConfig For(IEnumerable<HeroViewConfig> heroes) => new(
    [
        new(new(NavigationTargetType.Enemy), Icons.Skull, Palette.Wound),
        new(new(NavigationTargetType.Door), ModeSigns.Gate, Palette.Gold),
        .. heroes.Select(hero => new NavigationData(new(NavigationTargetType.Hero, hero.HeroId), hero.HeroIcon, hero.HeroDetailBg)),
    ]);

    public NavigationData? GetNavigationData(NavigationTargetData target)
        => notificationData.FirstOrDefault(data => data.TargetData == target);
}
