/*
 * Carries a hero in co-op from temporary death to its return. LivingObjectDied creates a point
 * entity where the hero fell, and on each tick Update first counts the heroes near it and then
 * advances its progress. A full point, a finished locked area and a forced respawn all lead to
 * Revive, which respawns the hero and destroys the point. Progress and the last hero count live in
 * RespawnComponent, not in the system.
 */
using static Cairnfall.Sim.ParameterType;

namespace Cairnfall.Sim;

/// <summary>Brings fallen heroes back at the points where they fell.</summary>
public sealed class RespawnSystem : TickSystem, ISignalLivingObjectDied, ISignalCurrentLockedAreaFinished, ISignalForceRespawnHero
{
    private const int SpeedInCompany = 3;

    public override void Update(Frame frame)
    {
        foreach (var (pointRef, point, transform) in frame.FilterAlive<RespawnComponent, SimTransform>())
        {
            CountCloseHeroes(frame, ref point.Value, transform.Value.Position);
            Fill(frame, pointRef, ref point.Value);
        }
    }

    /// <summary>Creates a respawn point, but only in co-op and only for a hero that no perk brings back.</summary>
    public void LivingObjectDied(Frame frame, EntityHandle victim, EntityHandle killer, FrameBool permanentDeath, DamageType damageType)
    {
        // The SimTransform check lets CreatePoint read the hero's position with Get, without a
        // test of its own.
        if (permanentDeath || !frame.IsCoopGame || !frame.TryGet<Hero>(victim, out var hero) || frame.HasNot<SimTransform>(victim))
            return;
        if (frame.TryGet<HeroPerksComponent>(victim, out var perks) && perks.Value.IsPerkActive(frame, HeroPerkId.HeroResurrection))
            frame.Events.HeroResurrection(victim);
        else
            CreatePoint(frame, victim, hero.Value);
    }

    public void CurrentLockedAreaFinished(Frame frame)
    {
        foreach (var point in frame.Each<RespawnComponent>())
            Revive(frame, point.Entity, point.Value);
    }

    public void ForceRespawnHero(Frame frame, EntityHandle entityRef)
    {
        foreach (var point in frame.Each<RespawnComponent>())
        {
            if (point.Value.objectToRespawn == entityRef)
                Revive(frame, point.Entity, point.Value);
        }
    }

    private static void CreatePoint(Frame frame, EntityHandle heroRef, in Hero hero)
    {
        var config = frame.Find(frame.Find(hero.heroConfig)!.respawnComponentConfig)!;
        var pointRef = frame.Create(config.prototype.Id);
        if (!frame.TryGet<RespawnComponent>(pointRef, out var point) || !frame.TryGet<SimTransform>(pointRef, out var transform))
            return;
        transform.Value.Position = frame.Get<SimTransform>(heroRef).Position;
        var numbers = config.parameters.At(hero.heroLevel);
        // The whole component is replaced, so progress and closeHeroesCount start at 0 whatever
        // the template holds.
        point.Value = new RespawnComponent
        {
            objectToRespawn = heroRef,
            radius = numbers[Radius],
            respawnHealthPercent = numbers[HealthPercent],
            respawnDuration = numbers[Duration],
        };
    }

    /// <summary>Fallen heroes count as well.</summary>
    private static void CountCloseHeroes(Frame frame, ref RespawnComponent point, FixedVec3 position)
    {
        var count = 0;
        foreach (var (heroRef, _, transform) in frame.Each<Hero, SimTransform>())
        {
            // The fallen hero is left out because the point lies where it fell, and it would count
            // as its own helper.
            if (heroRef != point.objectToRespawn && FixedVec3.Distance(transform.Value.Position, position) <= point.radius)
                count++;
        }
        // The old count is compared before it is overwritten below, so events mark only the change
        // between none and some; going from one helper to two raises nothing.
        if (count > 0 && point.closeHeroesCount == 0)
            frame.Events.HeroesEnteredRespawnRadius();
        else if (count == 0 && point.closeHeroesCount > 0)
            frame.Events.HeroesLeftRespawnRadius();
        point.closeHeroesCount = count;
    }

    private static void Fill(Frame frame, EntityHandle pointRef, ref RespawnComponent point)
    {
        // The speed is the same for one helper or several. With a duration of 9, three seconds
        // alone fill a third, and a helper then fills the rest in two seconds instead of six.
        var duration = point.closeHeroesCount > 0 ? point.respawnDuration / SpeedInCompany : point.respawnDuration;
        point.progress += frame.DeltaTime / duration;
        frame.Events.LivingObjectRespawning(point.progress);
        if (point.progress >= 1 || point.isCompleted)
            Revive(frame, pointRef, point);
    }

    private static void Revive(Frame frame, EntityHandle pointRef, in RespawnComponent point)
    {
        if (!frame.TryGet<LivingObject>(point.objectToRespawn, out var living))
            return;
        // The percentage applies to the hero's current maximum: 50 with a maximum of 200 gives 100
        // health.
        living.Value.Respawn(frame, point.objectToRespawn, point.respawnHealthPercent);
        frame.Destroy(pointRef);
    }
}
