using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

public sealed class LocalPlayerModel
{
    private EntityHandle? heroEntityRef;

    /// <summary>Null until the hero has joined; then cached for the whole match.</summary>
    public EntityHandle? HeroEntityRef => heroEntityRef ??= FindHero();

    /// <summary>A copy from the current frame.</summary>
    public Hero? HeroComponent
        => HeroEntityRef is { } entity && KelSimulation.Frame is { } frame && frame.TryGet<Hero>(entity, out var hero) ? hero.Value : null;

    public HeroId? HeroId => HeroComponent is { } hero ? KelSimulation.Frame!.Find(hero.heroConfig)?.heroId : null;

    /// <summary>The index in the map of the module that holds the hero; null if none does.</summary>
    public int? ModuleIndex
        => HeroEntityRef is { } entity && KelSimulation.Frame is { } frame && frame.TryGetGlobalMapModuleIndex(entity, out var index)
            ? index
            : null;

    public ModuleTypeEnum? ModuleType => ModuleIndex is { } index && KelSimulation.Frame is { } frame
        ? frame.RuntimeConfig.proceduralMap.modules[index].GetModuleConfig(frame).moduleTypeEnum
        : null;

    /// <summary>By slot, not by account id: the other player's record may claim any id.</summary>
    private static EntityHandle? FindHero()
        => KelSimulation.Game is { LocalPlayers: [var slot, ..] } game
            && RealPlayer.FindHero(game.PredictedFrame, slot) is { IsValid: true } hero ? hero : null;
}
