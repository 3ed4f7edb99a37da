using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// <summary>
/// The values that views learn from an event and then keep. A rollback can change one without an event, so each is compared with the
/// frame, and the event is made up with the true value.
/// </summary>
internal sealed class ShownValues
{
    /// <summary>What the views were told, and the last tick in which the frame agreed.</summary>
    private readonly record struct Told(Fixed Value, int TrueAt);

    /// <summary>What is drawn by chance when an enemy comes from its pool.</summary>
    private readonly record struct Life(int Level, bool IsChampion, ModifierType Element);

    private readonly Dictionary<EntityHandle, Told> energies = [], shields = [];
    private readonly Dictionary<EntityHandle, Life> lives = [];

    public void Subscribe(object listener)
    {
        var events = SimRunner.Events;
        events.Subscribe<EventWeaponEnergyUpdated>(listener, energy => energies[energy.objectRef] = new(energy.currentEnergy, energy.Tick));
        events.Subscribe<EventUpdateStackingShield>(listener, stack => shields[stack.objectRef] = new(stack.damageReduction, stack.Tick));
        events.Subscribe<EventEntityTakenFromPool>(listener, taken => NoteEnemy(KelSimulation.Frame!, taken.objectRef));
    }

    public void NoteEnemy(Frame frame, EntityHandle entity)
    {
        if (frame.TryGet<Npc>(entity, out var npc))
            lives[entity] = LifeOf(npc.Value);
    }

    public void Compare(Frame frame)
    {
        foreach (var (entity, hero, perks) in frame.Each<Hero, HeroPerksComponent>())
        {
            CompareEnergy(frame, entity, hero.Value.weaponRef);
            CompareShield(frame, entity, perks.Value);
        }
        foreach (var (entity, npc) in frame.FilterAlive<Npc>())
        {
            if (!lives.TryGetValue(entity, out var shown) || shown == LifeOf(npc.Value))
                continue;
            lives[entity] = LifeOf(npc.Value);
            SimulationEventDispatcher.Tell(new EventEntityTakenFromPool { objectRef = entity });
        }
    }

    private static Life LifeOf(in Npc npc) => new(npc.npcLevel, npc.isChampion, npc.elementalType);

    private void CompareEnergy(Frame frame, EntityHandle hero, EntityHandle weaponRef)
    {
        if (!frame.TryGet<WeaponComponent>(weaponRef, out var weapon) || !IsStale(energies, frame, hero, weapon.Value.energy.currentEnergy))
            return;
        SimulationEventDispatcher.Tell(new EventWeaponEnergyUpdated
        {
            objectRef = hero,
            currentEnergy = weapon.Value.energy.currentEnergy,
            maxEnergy = weapon.Value.energy.maxEnergy,
            isLocked = weapon.Value.isLocked,
            hasSpecial = frame.HasNot<Laser>(weaponRef),
        });
    }

    private void CompareShield(Frame frame, EntityHandle hero, in HeroPerksComponent perks)
    {
        if (!perks.IsPerkActive(frame, HeroPerkId.StackingShield))
            return;
        var shield = perks.GetPerkValue(frame, HeroPerkId.StackingShield, ParameterType.DamagePercent);
        if (IsStale(shields, frame, hero, shield))
            SimulationEventDispatcher.Tell(new EventUpdateStackingShield { objectRef = hero, damageReduction = shield });
    }

    /// <summary>True, once, when the difference has lasted too long to be a change that a rollback has only moved.</summary>
    private static bool IsStale(Dictionary<EntityHandle, Told> shown, Frame frame, EntityHandle hero, Fixed value)
    {
        if (!shown.TryGetValue(hero, out var told) || (told.Value != value && frame.Number - told.TrueAt <= SimEvent.LongestShift))
            return false;
        shown[hero] = new Told(value, frame.Number);
        return told.Value != value;
    }
}
