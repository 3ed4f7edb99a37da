/*
 * Checks when PushableObject.TryPush takes effect, how fast the push is and where it ends. Each
 * test enters a victim on a drawn map, pushes it to the right and reads either the distance
 * covered or the activePush state. The speeds expected for strong pushes are the momentum less the
 * body's weight.
 */
namespace Cairnfall.Sim.Tests;

public class PushTest
{
    private static readonly FixedVec3 Right = new(1, 0, 0);

    /// <summary>Bodies weigh 3.</summary>
    [Theory]
    [InlineData(10, 7)]
    [InlineData(2, 1)]
    [InlineData(0, 0)]
    public void The_heavier_somebody_is_the_slower_he_is_shoved(int momentum, double speed)
    {
        using var arena = new Arena("a.........");
        var victim = arena.Enter('a');
        arena.Do(frame => frame.Get<PushableObject>(victim).TryPush(frame, Right, momentum, Fixed.Half));
        arena.Wait(16);
        // Distance is speed times the half that the push lasts, so 10 - 3 = 7 gives 3.5. Momentum
        // 2 is below the weight and still gives speed 1, while 0 gives none.
        Assert.Equal(speed / 2, arena.PlaceOf(victim).X - arena.PlaceOf('a').X, 0.02);
        Assert.False(arena.Frame.Get<PushableObject>(victim).activePush.active);
    }

    [Fact]
    public void Only_a_stronger_push_replaces_one_that_lasts()
    {
        using var arena = new Arena("....a....");
        var victim = arena.Enter('a');
        Fixed PushedAt(Fixed momentum) => arena.Do(frame =>
        {
            ref var pushed = ref frame.Get<PushableObject>(victim);
            pushed.TryPush(frame, Right, momentum, Fixed.Half);
            return pushed.activePush.pushVelocity;
        });
        // The elements run in order on one victim. 10 gives 7; 7 does not exceed the running 7 and
        // changes nothing; 8 does exceed it and replaces it with 8 - 3 = 5, though that is slower.
        Assert.Equal([7, 7, 5], new[] { PushedAt(10), PushedAt(7), PushedAt(8) });
    }

    [Fact]
    public void Whoever_is_in_the_air_armored_or_a_champion_stands_firm()
    {
        using var arena = new Arena("....a....");
        // Each call enters a fresh victim, so no push or component carries over from the case
        // before.
        bool IsPushed(Action<Frame, EntityHandle> prepare) => arena.Do(frame =>
        {
            var victim = Arena.Enter(frame, arena['a']);
            prepare(frame, victim);
            ref var pushed = ref frame.Get<PushableObject>(victim);
            pushed.TryPush(frame, Right, 10, 1);
            return (bool)pushed.activePush.active;
        });
        Assert.True(IsPushed((frame, victim) => frame.Set(victim, new Npc())));
        Assert.False(IsPushed((frame, victim) => frame.Set(victim, new Npc { isChampion = true })));
        Assert.False(IsPushed((frame, victim) => frame.Set(victim, new Armor { armorValue = 1 })));
        Assert.False(IsPushed((frame, victim) => frame.Get<MovingObject>(victim).TryPerformJump(frame, arena['a'], arena['a'], 1, 1)));
    }

    [Fact]
    public void A_push_leads_past_others_and_ends_at_walls()
    {
        using var arena = new Arena("#a.b..#");
        var victim = arena.Enter('a');
        arena.Enter('b');
        // 23 - 3 = 20 for a duration of 1 would carry the victim far past the wall if nothing
        // stopped it.
        arena.Do(frame => frame.Get<PushableObject>(victim).TryPush(frame, Right, 23, 1));
        arena.Wait(32);
        Assert.InRange(arena.PlaceOf(victim).X, 4.5, 4.75);
    }
}
