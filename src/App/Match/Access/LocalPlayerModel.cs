using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// The hero of whoever plays on this machine.
public sealed class LocalPlayerModel
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;

    private EntityHandle? heroEntityRef;

    /// None until it has joined; from then on the same one for the whole match.
    public EntityHandle? HeroEntityRef => heroEntityRef ??= KelSimulation.TryGetRealPlayerHero(playerSaveModel.AccountID ?? "");

    /// As it is now.
    public Hero? HeroComponent
        => HeroEntityRef is { } entity && KelSimulation.Frame is { } frame && frame.TryGet<Hero>(entity, out var hero) ? hero.Value : null;

    public HeroId? HeroId => HeroComponent is { } hero ? KelSimulation.Frame!.Find(hero.heroConfig)?.heroId : null;
}
