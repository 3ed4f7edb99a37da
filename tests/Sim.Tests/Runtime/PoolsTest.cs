/*
 * Checks how pooled enemies are handed out, killed, parked and handed out again. Take draws an
 * enemy, puts it on the map's marker and initializes it with 100, and IsInPlay then reads three
 * states that must change together. Reuse is recognised by comparing handles, so the order of
 * kill, wait and take matters.
 */
namespace Cairnfall.Sim.Tests;

public class PoolsTest
{
    private static readonly AssetId<EntityTemplate> Body = new(AssetId.Of("arena/body"));

    [Fact]
    public void Dead_enemies_lie_for_a_while_and_are_used_again()
    {
        using var arena = new Arena("a.........");
        var first = Take(arena);
        Assert.True(IsInPlay(arena, first));
        arena.Do(frame => new Attack(EntityHandle.None, 100, DamageType.Inevitable).AddSingleTarget(first).Perform(frame));
        arena.Wait(55);
        // 55 ticks after the blow the body still lies where it fell, though it is already out of
        // play.
        Assert.Equal((arena.PlaceOf('a'), false), (arena.PlaceOf(first), IsInPlay(arena, first)));
        // The pool is still empty.
        var second = Take(arena);
        Assert.NotEqual(first, second);

        arena.Wait(10);
        // The later ticks have moved the body to the first parking place, and only now may the
        // pool return its handle.
        Assert.Equal((10000, 10003), (arena.PlaceOf(first).X, arena.PlaceOf(first).Z));
        Assert.Equal(first, Take(arena));
        Assert.True(IsInPlay(arena, first) && IsInPlay(arena, second));
    }

    [Fact]
    public void Each_pool_has_a_row_of_places_far_away()
    {
        using var arena = new Arena("a");
        arena.Do(frame => EntityPoolSystem.CreatePoolForPrototype(frame, Body, 3));
        var parked = new List<float>();
        foreach (var entity in arena.Frame.Each<PoolObjectComponent>())
            parked.Add(arena.PlaceOf(entity.Entity).Z);
        // Places in the row are 3 apart: 10000 + 3, + 6 and + 9.
        Assert.Equal([10003, 10006, 10009], parked);
        Assert.Equal(EntityHandle.None, arena.Do(frame => EntityPoolSystem.GetEntityFromPool(frame, default)));
    }

    private static EntityHandle Take(Arena arena) => arena.Do(frame =>
    {
        var enemy = EntityPoolSystem.GetEntityFromPool(frame, Body);
        frame.Get<SimTransform>(enemy).Position = arena['a'];
        frame.Get<LivingObject>(enemy).Initialize(frame, 100);
        return enemy;
    });

    private static bool IsInPlay(Arena arena, EntityHandle enemy) =>
        arena.Frame.HasNot<DeadObject>(enemy) && arena.Frame.Get<SimCollider>(enemy).Enabled
        && arena.Frame.Get<PoolObjectComponent>(enemy).IsActive;
}
