/*
 * Strikes a circle of ground several times. The scroll holds the level's numbers, and the effect
 * is the running cast. OnCreated moves the effect to its target and sets the timers and the count;
 * after the delay, UpdateSpell calls NextVolley whenever ticksTimer has ended. NextVolley only
 * schedules the overlap query: PrePhysicsUpdate files it in the next tick, and UpdateSpell then
 * reads the hits and deals the damage. Count and period are copied at creation, but radius and
 * damage are read from the scroll at each volley.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>The Hunter's spell: volleys of arrows on a circle of the ground.</summary>
public partial struct RainOfArrowsScroll : IComponent
{
    public DamageOverTime damageOverTime;

    /// <summary>Seconds from the cast until the first volley is announced.</summary>
    public Fixed delay;
}

public partial struct RainOfArrowsEffect : IComponent
{
    public Timer delayTimer;

    /// <summary>Runs from the announcement of a volley to its landing.</summary>
    public Timer ticksTimer;
    public PhysicQueryIndex queryIndex;

    /// <summary>Volleys that have not landed yet.</summary>
    public int leftTicks;
}

public sealed class RainOfArrowsScrollSystem : GroundSpellScrollSystem<RainOfArrowsScroll>
{
    protected override bool UsesCurrentCooldown => true;

    protected override void CalculateParameters(
        Frame frame, SpellConfig config, ref SpellScroll scroll, ref RainOfArrowsScroll rain, Fixed level)
    {
        var numbers = config.parameters.At(level);
        scroll.spellRadius = numbers[Radius];
        scroll.spellRange = numbers[Basic_range];
        rain.delay = numbers[Delay];
        rain.damageOverTime = new DamageOverTime(config.parameters, level, DamageType.Spell);
    }
}

/// <summary>Announces each volley to the views one period before it lands, so that they can let the arrows fall.</summary>
public sealed class RainOfArrowsEffectSystem : BaseSpellEffectSystem<RainOfArrowsEffect>
{
    protected override void OnCreated(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref RainOfArrowsEffect rain)
    {
        if (!frame.TryGet<RainOfArrowsScroll>(effect.scrollRef, out var scroll))
            return;
        // CreateSpellEffect left the entity at the caster; the overlap query is centred on this
        // position.
        transform.Position = effect.targetPosition;
        rain.delayTimer.SetAndStartTimer(frame, scroll.Value.delay);
        // Only the length is set, because NextVolley knows its first call by the timer not being
        // started. ticksFrequency serves as a period here, not as a rate.
        rain.ticksTimer.SetTimer(scroll.Value.damageOverTime.ticksFrequency);
        rain.leftTicks = scroll.Value.damageOverTime.ticksCount;
    }

    protected override void PrePhysicsUpdate(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref RainOfArrowsEffect rain)
    {
        // Without the scroll there is no radius, so the volley is dropped. The else branch also
        // discards the index that UpdateSpell read in the tick before.
        if (rain.queryIndex.IsScheduled && frame.TryGet<SpellScroll>(effect.scrollRef, out var scroll))
            rain.queryIndex.SetIndex(frame, frame.Physics.FileOverlap(
                SimShape.Sphere(scroll.Value.spellRadius), transform.Position, FixedQuat.Identity, LayerUtils.GetHeroTargetsMask(frame)));
        else
            rain.queryIndex.Clear();
    }

    protected override void UpdateSpell(
        Frame frame, EntityHandle entity, ref SimTransform transform, ref SpellEffect effect, ref RainOfArrowsEffect rain)
    {
        if (!rain.delayTimer.IsCountingCompleted(frame))
            return;
        // This comes first because the last volley's hits arrive when leftTicks is already 0;
        // destroying the effect earlier would lose them.
        if (rain.queryIndex.IsReadyToRead(frame))
            ReadDamageQueryResult(frame, effect, rain);
        if (rain.leftTicks <= 0)
            DestroySpellEffect(frame, entity);
        else if (rain.ticksTimer.NotStartedOrCompleted(frame))
            NextVolley(frame, entity, ref rain);
    }

    /// <summary>The volley in the air lands in the next tick, and the next one is announced.</summary>
    private static void NextVolley(Frame frame, EntityHandle entity, ref RainOfArrowsEffect rain)
    {
        // With a ticksCount of 3, the first call only announces. The second and third each
        // schedule a strike and announce another, leaving 2 and then 1. The fourth schedules the
        // last strike, reaches 0 and returns without an announcement.
        if (rain.ticksTimer.IsStarted())
        {
            rain.queryIndex.Schedule();
            if (--rain.leftTicks <= 0)
                return;
        }
        rain.ticksTimer.StartTimer(frame);
        frame.Events.SpellDamageTick(entity, rain.ticksTimer.timeToCount);
    }

    private static void ReadDamageQueryResult(Frame frame, in SpellEffect effect, in RainOfArrowsEffect rain)
    {
        if (frame.TryGet<RainOfArrowsScroll>(effect.scrollRef, out var scroll))
            new Attack(effect.invoker, scroll.Value.damageOverTime.damagePerTick, DamageType.Spell)
                .AddMultipleTargets(frame.Physics.Hits(rain.queryIndex.VerboseRead(frame)))
                .Perform(frame);
    }
}
