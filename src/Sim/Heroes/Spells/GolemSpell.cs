using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Shaman's spell: a golem drops onto the ground and stays as an ally.</summary>
public partial struct GolemSpellScroll : IComponent
{
    /// <summary>Shared by all golem effects of the scroll: they end when it completes.</summary>
    public Timer castTime;
}

/// <summary>The golem's landing. The golem itself is an ally with a life of its own.</summary>
public partial struct GolemSpellEffect : IComponent
{
    public PhysicQueryIndex queryIndex;

    /// <summary>No rule uses it.</summary>
    public Fixed duration;
}

public sealed class GolemSpellScrollSystem : LandingSpellScrollSystem<GolemSpellScroll>
{
    protected override bool UsesCurrentCooldown => true;

    protected override void CalculateParameters(
        Frame frame, SpellConfig config, ref SpellScroll scroll, ref GolemSpellScroll golem, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Radius];
        scroll.spellRange = numbers[Basic_range];
    }

    protected override Fixed GetMaxObstacleHeight(in GolemSpellScroll golem) => 2;
}

/// <summary>Spawns the golem at once; a tick later its landing strikes the destructibles around, and no enemy.</summary>
public sealed class GolemSpellEffectSystem : BaseSpellEffectSystem<GolemSpellEffect>
{
    /// <summary>In seconds.</summary>
    private static readonly Fixed CastTime = 1;

    private static readonly Fixed LandingRadius = 3, LandingDamage = 1;
    private static readonly int Destructibles = GameLayers.Table.MaskOf("Destructible");

    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref GolemSpellEffect landing)
    {
        if (!frame.TryGet<GolemSpellScroll>(effect.scrollRef, out var scroll))
            return;
        transform.Position = effect.targetPosition;
        scroll.Value.castTime.SetAndStartTimer(frame, CastTime);
        landing.queryIndex.Schedule();
        if (frame.Find(effect.spellConfig)!.relatedAssets.TryGetAsset("golem", out var golem))
            AllyNpcSystem.TrySpawnAllyNpc(frame, EntityHandle.None, effect.invoker, golem, transform, isSpell: true);
    }

    protected override void PrePhysicsUpdate(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref GolemSpellEffect landing)
    {
        if (landing.queryIndex.IsScheduled)
            landing.queryIndex.SetIndex(frame, frame.Physics.FileOverlap(
                SimShape.Sphere(LandingRadius), transform.Position, FixedQuat.Identity, Destructibles));
        else
            landing.queryIndex.Clear();
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref GolemSpellEffect landing)
    {
        if (landing.queryIndex.IsReadyToRead(frame))
            new Attack(effect.invoker, LandingDamage, DamageType.Character | DamageType.Spell)
                .AddMultipleTargets(frame.Physics.Hits(landing.queryIndex.VerboseRead(frame)))
                .Perform(frame);

        // A stopped timer means that another effect of this scroll has just ended, and this one ends with it.
        if (!frame.TryGet<GolemSpellScroll>(effect.scrollRef, out var scroll) || !scroll.Value.castTime.NotStartedOrCompleted(frame))
            return;
        scroll.Value.castTime.StopTimer();
        DestroySpellEffect(frame, entity);
    }
}
