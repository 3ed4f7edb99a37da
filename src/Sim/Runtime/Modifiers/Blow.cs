namespace Cairnfall.Sim;

/// What a formula may ask about a hit. The modifiers are those of whoever's formula it is, victim or aggressor.
internal readonly record struct Blow(
    Frame Frame, AllModifiersComponent Modifiers, EntityHandle Aggressor, EntityHandle Victim, DamageType Type, FixedVec3? Source)
{
    public bool IsExplosion { get; init; }
    public bool IsCritical { get; init; }

    public bool Is(DamageType part) => Type.Has(part);
    public bool IsBasicAttack => Is(DamageType.Weapon) && !Is(DamageType.Special);
    public bool IsByNpc => Frame.Has<Npc>(Aggressor);
    public bool IsByBoss => Frame.Has<BossComponent>(Aggressor);
    public bool IsOnNpc => Frame.Has<Npc>(Victim);
    public bool IsOnBoss => Frame.Has<BossComponent>(Victim);
    public bool IsOnChampion => Frame.TryGet<Npc>(Victim, out var npc) && npc.Value.isChampion;
    public bool IsOnFullHp => AllModifiersComponent.CheckIfVictimHasFullHp(Frame, Victim);

    /// The modifier says how wide the victim's front is.
    public bool IsFromFront(ModifierType modifier) =>
        Modifiers.IsModifierActive(Frame, modifier, out var data) && Modifiers.IsDamageFromFront(Frame, Victim, Source, data);
}
