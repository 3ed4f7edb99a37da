/*
 * Reports perks being offered, taken or skipped. The hero signals name the hero, while the world
 * perk signal carries only the frame, where its listeners must look up the rest.
 */
namespace Cairnfall.Sim;

public interface ISignalHeroPerkActivated : ISignal
{
    void HeroPerkActivated(Frame frame, EntityHandle hero, HeroPerkId type);
}

public interface ISignalHeroPerkActivationSkipped : ISignal
{
    void HeroPerkActivationSkipped(Frame frame, EntityHandle hero);
}

/// <summary>An altar has offered perks to the hero.</summary>
public interface ISignalPerksReadyToPick : ISignal
{
    void PerksReadyToPick(Frame frame, EntityHandle entityRef);
}

public interface ISignalWorldPerkActivated : ISignal
{
    void WorldPerkActivated(Frame frame);
}
