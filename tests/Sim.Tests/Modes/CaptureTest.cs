/*
 * Tests the mode in which heroes fill a bar by standing on capture points, using a room drawn as
 * text. Begin builds the match and leads the heroes in. Bar then gives the tests direct access to
 * the counter, so that they can start it half full or almost full instead of waiting.
 */
namespace Cairnfall.Sim.Tests.Modes;

public class CaptureTest
{
    /// <summary>The points stand at (-5, 15) and (5, 15). The skeleton before the gate is no part of the room.</summary>
    private const string TwoPoints = """
        CaptureObjective, meadow

        #####,,#####
        #####,,#####
        #####,,#####
        #####GG#####  out 0
        ##........##
        ##.w....w.##
        ##.O....O.##
        ##........##
        ##........##
        #####GG#####  in 0
        ##s.......##
        ##..P..P..##
        ##.....P..##
        ############

        s  Skeleton
        w  waves: Skeleton

        room 0  waves 2
        """;

    /// <summary>For each hero: how far beside the left point he stands, or that he lies dead on it. The bar begins half full.</summary>
    [Theory]
    [InlineData("0", "5", 53.5)]
    [InlineData("3", "dead", 53.5)]
    [InlineData("0", "2", 56)]
    [InlineData("0", "10", 56)]
    [InlineData("4", "dead", 49)]
    public void The_bar_follows_the_living_heroes_on_the_points(string first, string second, double percentAfterASecond)
    {
        // In one second the bar gains 3.5 percent for one living hero on a point and 6 for two,
        // and loses 1 when there is none. Standing 3 beside a point still counts, 4 does not. A
        // distance of 5 is the middle between the points, and 10 is the right one.
        using var match = Begin(2);
        foreach (var (hero, place) in match.Heroes.Zip([first, second]))
            match.Put(hero, place == "dead" ? -5 : int.Parse(place) - 5, 15);
        if (second == "dead")
        {
            // The immunity has to go first, because this case needs a hero who is really dead.
            match.Do(frame => frame.Get<AllModifiersComponent>(match.Heroes[1]).DeactivateModifierManually(frame, ModifierType.Immune));
            match.Do(frame => DeathMark.UseDeathMark(frame, match.Heroes[1]));
        }
        match.Do(frame => Bar(frame) = Fixed.Half);
        match.Wait(30);
        // A full bar has the raw value 65536, so dividing by 655.36 gives percent.
        Assert.Equal(percentAfterASecond, Bar(match.Frame).Raw / 655.36, 0.1);
    }

    [Fact]
    public void A_full_bar_ends_the_endless_waves_and_fells_the_enemies_of_the_room_alone()
    {
        using var match = Begin(1, "room 1  capture\n");
        // This place is inside the room but more than 5 away from both points, so the bar does not
        // fill while the waves come.
        match.Put(match.Heroes[0], 0, 12);
        match.Wait(100);
        match.Do(frame => KillWave(frame));
        match.Wait(110);
        // Two skeletons of the next wave, one for each w, and the one before the gate.
        Assert.Equal(3, match.Frame.Living<Npc>().Count);
        Assert.Equal(match.At(5, 15), CaptureTheObjectiveGameMode.GetClosestCapturePoint(match.Frame, match.At(1, 0)).position);

        match.Put(match.Heroes[0], 5, 15);
        var fills = match.Hear<EventCapturing>(bar => $"{bar.fillValue} of room {bar.currentArea}");
        var finished = match.Hear<EventLockedAreaFinished>(room => $"{room.lockedAreaId}");
        // Almost full, the bar needs only a moment with the hero on the point.
        match.Do(frame => Bar(frame) = Fixed.Ratio(9999, 10000));
        match.Wait(5);
        Assert.Equal(("1 of room 0", "0", (Fixed)0), (fills[^1], Assert.Single(finished), Bar(match.Frame)));
        // The skeleton before the gate is the survivor.
        Assert.Single(match.Frame.Living<Npc>());
        // With the room finished there is no point left to find, and the result carries an invalid
        // entity.
        Assert.False(CaptureTheObjectiveGameMode.GetClosestCapturePoint(match.Frame, default).entityRef.IsValid);
    }

    /// <summary>Starts a match with the heroes inside the room. With a further room, the first alone does not win the match.</summary>
    private static RoomMatch Begin(int heroes, string furtherRoom = "")
    {
        // The further room is added twice, as a line among the rules and as rows above the exit of
        // room 0. Replace returns the text unchanged if it finds nothing, so these strings must
        // match TwoPoints to the letter.
        var module = furtherRoom == "" ? TwoPoints : TwoPoints.Replace("room 0", furtherRoom + "room 0").Replace(
            "#####GG#####  out 0", "#####GG#####  out 1\n##........##\n#####GG#####  in 1\n#####GG#####  out 0");
        var match = new RoomMatch(module, heroes, mode: GameModeId.CaptureTheObjectiveMode);
        foreach (var hero in match.Heroes)
            match.GoIn(hero);
        return match;
    }

    /// <summary>
    /// Returned by reference, so that a test can assign to the counter in the frame as well as read
    /// it.
    /// </summary>
    private static ref Fixed Bar(Frame frame) => ref frame.GetSingleton<CaptureTheObjectiveGameModeSingleton>().captureCounter;

    /// <summary>
    /// Goes by LockedAreaEnemy, which spares the skeleton before the gate.
    /// </summary>
    private static void KillWave(Frame frame)
    {
        foreach (var enemy in frame.FilterAlive<LockedAreaEnemy>())
            DeathMark.UseDeathMark(frame, enemy.Entity);
    }
}
