using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The description of a hero's view: figure, effects, sounds and animation.</summary>
public sealed record HeroLook(string Path, Figure Figure)
{
    public required Func<CharacterEffectsController> Effects { get; init; }
    public required Func<HeroSFXController> Sounds { get; init; }
    public Func<HeroAnimationController> Animation { get; init; } = () => new HeroAnimationController();

    /// <summary>Null for a weapon whose full energy means no special attack.</summary>
    public ChargeLook? Charge { get; init; }

    /// <summary>Adds this hero's own parts to the figure.</summary>
    public Action<SceneObject>? Also { get; init; }

    public EntityLook ToEntityLook() => new(Path, root =>
    {
        root.Add<HeroAnimationDataProvider>();
        root.Add<RegisterObjectToCamera>();
        root.Add<OwnHeroSilhouette>();
        root.Add<GlassFriend>();
        root.Add<HeroNavigationComponent>();
        root.Add<CharacterHitpointsView>();
        root.Add<TargetIndicatorController>();
        root.Add<HeroPerksView>();
        if (Charge is not null)
            root.Add(new WeaponChargeView(Charge));
        root.Add(Sounds());
        var figure = CharacterBody.Stand(root, Figure, Effects());
        figure.Add(Animation());
        Also?.Invoke(figure);
    });
}
