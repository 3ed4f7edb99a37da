namespace Cairnfall.Sim;

/// <summary>The state of a charge attack, shared by the lancer and the troll.</summary>
public partial struct ChargeData
{
    /// <summary>Targets already hit; a charge hits each target once.</summary>
    [Owned] public FrameHashSetPtr<EntityHandle> heroAfterDamage;

    // No rule uses these: the graphs say how far a charge runs.
    public Fixed chargeOvershoot;
    public Fixed chargeDuration;

    private static readonly Fixed Aside = 45 * Fixed.DegreesToRadians;

    /// <summary>Away from the charger and out of its lane, on the side where the victim already is.</summary>
    internal static FixedVec3 GetPushDirection(Frame frame, in Npc charger, EntityHandle victim)
    {
        if (!frame.TryGet<SimTransform>(charger.entityRef, out var from) || !frame.TryGet<SimTransform>(victim, out var to))
            return FixedVec3.Zero;
        var away = (to.Value.Position - from.Value.Position).XZ;
        return away.Rotated(FixedVec2.Cross(charger.attackingData.dirToTarget.XZ, away) < 0 ? -Aside : Aside).OnGround;
    }

    internal readonly void ForgetVictims(Frame frame) => frame.JexResolveHashSet(heroAfterDamage).Clear();

    /// <summary>False when this charge has hit the target before.</summary>
    internal readonly bool TryAddVictim(Frame frame, EntityHandle victim) => frame.JexResolveHashSet(heroAfterDamage).Add(victim);
}
