using Cairnfall.Sim.Tests.Enemies;
using Cairnfall.Sim.Tests.Modes;

namespace Cairnfall.Sim.Tests.Heroes;

/// <summary>Three heroes; the first goes into the room.</summary>
public class ForcedTeleportTest
{
    private const int Countdown = 300;

    [Theory]
    [InlineData("stands", 0)]
    [InlineData("lies dead", 0)]
    [InlineData("dies while its place is sought", 0)]
    [InlineData("dies and will get up by a perk", 0)]
    [InlineData("is in a leap", 0)]
    [InlineData("never lands", 1)]
    public void Both_stragglers_are_brought_in_although_one(string trouble, int errors)
    {
        using var log = new LogLines(LogLevel.Error);
        using var match = new RoomMatch(RoomMatch.SmallRoom, heroes: 3);
        var late = match.Heroes[2];
        var moved = match.Hear<EventHeroForcedTeleport>(teleport => $"{Array.IndexOf(match.Heroes, teleport.objectRef)}");
        if (trouble == "dies and will get up by a perk")
            match.Do(frame => frame.Get<HeroPerksComponent>(late).ActivatePerk(
                frame, HeroPerkId.HeroResurrection, frame.GetHeroPerkConfig(HeroPerkId.HeroResurrection)!.parameters));
        match.GoIn(match.Heroes[0]);
        match.Wait(Countdown - 20);
        if (trouble == "lies dead")
            BotsTest.Kill(match, late);
        else if (trouble is "is in a leap" or "never lands")
            match.Do(frame => Leap(frame, late, seconds: trouble == "never lands" ? 100 : 2));
        while (!match.Frame.Has<TS_SafePositionValidation>(late))
            match.Wait(1);
        Assert.Empty(moved);
        if (trouble is "dies while its place is sought" or "dies and will get up by a perk")
            BotsTest.Kill(match, late);

        match.Wait(110);
        Assert.Equal(["1", "2"], moved);
        Assert.Equal(0, match.Frame.Global.activeLockedArea);
        Assert.InRange((int)(match.Frame.Get<SimTransform>(late).Position.Z - match.At(0, 0).Z), 9, 13);
        Assert.Equal(GameLayers.Table.IndexOf("Hero"), match.Frame.Get<SimCollider>(late).Layer);
        Assert.Equal(errors, log.Errors.Count());
    }

    [Fact]
    public void Heroes_who_follow_in_time_are_left_alone()
    {
        using var match = new RoomMatch(RoomMatch.SmallRoom, heroes: 3);
        var cancelled = match.Hear<EventForcedTeleportProcessCanceled>(_ => "");
        var moved = match.Hear<EventHeroForcedTeleport>(_ => "");
        match.GoIn(match.Heroes[0]);
        match.Put(match.Heroes[0], -4, 15);
        match.GoIn(match.Heroes[1]);
        match.Put(match.Heroes[1], 4, 15);
        match.Wait(Countdown - 60);
        Assert.Empty(cancelled);
        match.GoIn(match.Heroes[2]);
        match.Wait(120);
        Assert.Single(cancelled);
        Assert.Empty(moved);
    }

    /// <summary>The landing place of a leap is sought for two ticks, and the teleport may begin in between.</summary>
    [Fact]
    public void A_leap_that_the_teleport_overtakes_does_not_lead_out_of_the_room_again()
    {
        for (var delay = 0; delay < 8; delay++)
        {
            using var match = new RoomMatch(RoomMatch.SmallRoom, missing: 1);
            var warrior = AddWarrior(match);
            match.Put(warrior, 0, 3);
            match.GoIn(match.Heroes[0]);
            match.Wait(Countdown - 6 + delay);
            Press(match, warrior, PracticeGround.AimSpell(20));
            match.Wait(60);
            Assert.True(match.Frame.Get<SimTransform>(warrior).Position.Z > match.At(0, 9).Z, $"outside after a delay of {delay}");
            Assert.Equal(GameLayers.Table.IndexOf("Hero"), match.Frame.Get<SimCollider>(warrior).Layer);
        }
    }

    [Fact]
    public void A_gate_that_shuts_during_a_leap_never_leaves_the_leaper_outside()
    {
        for (var delay = 0; delay < 12; delay++)
        {
            using var match = new RoomMatch(RoomMatch.SmallRoom, missing: 1);
            var warrior = AddWarrior(match);
            match.GoIn(warrior);
            match.Put(match.Heroes[0], 1, 9);
            Press(match, warrior, PracticeGround.AimSpell(100, angle: 180));
            match.Wait(delay);
            match.Put(match.Heroes[0], 4, 13);
            match.Wait(30);
            var isInside = match.Frame.Get<SimTransform>(warrior).Position.Z > match.At(0, 9).Z;
            Assert.True(isInside == (match.Frame.Global.activeLockedArea == 0), $"inside: {isInside} after a delay of {delay}");
        }
    }

    private static EntityHandle AddWarrior(RoomMatch match) => match.Do(frame => HeroFactory.CreateHero(
        frame, new() { heroId = HeroId.Warrior, heroLevel = 1, dashConfigRef = new(AssetId.Of("dash/roll")) }));

    /// <summary>Sends the input for one tick. A Bot without an AI is only an input record.</summary>
    private static void Press(RoomMatch match, EntityHandle hero, InputData input)
    {
        match.Do(frame => frame.Set(hero, new Bot { botConfig = frame.GlobalGameConfig.botConfig, botInput = input }));
        match.Do(frame => frame.Remove<Bot>(hero));
    }

    /// <summary>A hero whose leap never ends also stays on a layer that enemies ignore.</summary>
    private static void Leap(Frame frame, EntityHandle hero, int seconds)
    {
        var place = frame.Get<SimTransform>(hero).Position;
        frame.Get<MovingObject>(hero).TryPerformJump(frame, place, place, 1, seconds);
        if (seconds > 10)
            frame.Get<SimCollider>(hero).Layer = GameLayers.Table.IndexOf("IgnoreHeroCollision");
    }
}
