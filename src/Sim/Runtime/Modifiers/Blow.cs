namespace Cairnfall.Sim;

/// <summary>The facts of a hit that a formula's conditions test. The modifiers belong to the formula's side, victim or aggressor.</summary>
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

    /// <summary>The modifier's Angle is the width of the victim's front.</summary>
    public bool IsFromFront(ModifierType modifier) =>
        Modifiers.IsModifierActive(Frame, modifier, out var data) && Modifiers.IsDamageFromFront(Frame, Victim, Source, data);
}
