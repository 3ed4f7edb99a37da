namespace Cairnfall.Sim;

public partial struct TrollBossPileEffect : IComponent
{
    public Fixed radius;
    public Fixed pushMomentum, pushTime;

    /// <summary>Seconds for which the landing place is marked.</summary>
    public Fixed showDuration;
    public Fixed damage;
    public Timer delayTimer;
}

/// <summary>The rule of the troll's piles: after a warning a pile turns solid. It hurts a hero who touches it, and breaks.</summary>
public sealed class TrollBossPileEffectSystem : BaseSpellEffectSystem<TrollBossPileEffect>, ISpellWithCollider
{
    private static readonly int SolidLayer = GameLayers.Table.IndexOf("Destructible");

    public void OnSpellCollideWithHero(Frame frame, EntityHandle spellRef, EntityHandle heroRef)
    {
        if (!frame.TryGet<TrollBossPileEffect>(spellRef, out var pile) || frame.HasNot<DestructibleObject>(spellRef)
            || !frame.TryGet<SimTransform>(spellRef, out var from) || !frame.TryGet<SimTransform>(heroRef, out var hero))
            return;
        new Attack(frame.Get<SpellEffect>(spellRef).invoker, pile.Value.damage, DamageType.Character | DamageType.Range | DamageType.Spell)
            .AddSingleTarget(heroRef)
            .AddPushDirection((hero.Value.Position - from.Value.Position).Normalized, pile.Value.pushMomentum, pile.Value.pushTime)
            .Perform(frame);
        frame.Signals.DestructibleObjectDestroyed(spellRef);
        frame.Events.ControlledDestruction(spellRef);
        DestructibleObject.Destruct(frame, spellRef);
    }

    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref TrollBossPileEffect pile)
    {
        if (!frame.TryGet<SimCollider>(entity, out var collider) || !frame.TryGet<Npc>(effect.invoker, out var npc)
            || !frame.TryGet<TrollBossNpc>(effect.invoker, out var troll) || troll.Value.GetCurrentAttack(frame) is not { } attack)
            return;
        collider.Value.Shape.Radius = pile.radius;
        pile.damage = attack.GetDamageValue(npc.Value.npcLevel);
        DangerMarker.AddStaticDanger(frame, entity, pile.damage, pile.radius, LayerUtils.GetCharacterMask(frame), FixedVec3.Zero);
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref TrollBossPileEffect pile)
    {
        if (pile.delayTimer.IsNotStarted())
            pile.delayTimer.SetAndStartTimer(frame, pile.showDuration);
        if (pile.delayTimer.IsCountingCompleted(frame) && frame.TryGet<SimCollider>(entity, out var collider))
            collider.Value.Layer = SolidLayer;
    }
}
