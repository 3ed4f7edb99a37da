/*
 * Feeds module drawings to the content loader and checks which faults it refuses them with. The
 * main test takes a valid text, swaps one piece of it, writes it as the only file of a temporary
 * folder and loads that folder; Broken supplies the pieces and the expected faults. The other
 * tests hand their drawings to RoomMatch.Read as text. In both ways the faults arrive together in
 * one ContentException, each with a reason.
 */
namespace Cairnfall.Sim.Tests.Modes;

/// <summary>Valid modules with one line changed, and the error that the checker reports.</summary>
public class ModuleCheckTest
{
    /// <summary>
    /// Ford is only a key that selects FordSheet. The other names are map files in the game's
    /// folder, so a change to one of those files can move the lines that its rows below expect.
    /// </summary>
    private const string Ford = "ford", Landing = "start-landing", Bridge = "bridge-planks", Lessons = "tut-first-steps";
    private const string Saws = "std-saw-lane";

    /// <summary>Drawn here, so that the game's fights can change without moving the lines that the errors name.</summary>
    private const string FordSheet = """
        Standard, meadow

        #######,,#######
        #######,,#######
        #######,,#######
        #######GG#######  out 0
        ####...,,...####
        ##.w...,,...w.##
        ##....o..o....##
        ##.v...cB...v.##
        ##....o..o....##
        ##.w...,,...w.##
        ####...,,...####
        #######GG#######  in 0
        ####..,,,,..####
        ##.C.m,,,,m.H.##
        ##.....,,.....##
        ##...m.,,.....##
        ##~~:~~~~~~:~~##
        ##~~:~~~~~~:~~##  wake 0
        ##....s,,s....##
        ##.B.s,,,,..C.##
        ##..s..s,..s..##
        ##...s.,,.s...##
        ##..o..,,..o..##
        ####...,,...####
        #######,,#######
        #######,,#######
        #######,,#######

        s  Skeleton
        m  SkeletonMage
        c  champion SpearMan
        w  waves: Skeleton; SkeletonMage
        v  waves: Skeleton; SpearMan

        room 0  delay 1  waves 6 6
        """;

    public static TheoryData<string, string, string, string> Broken => new()
    {
        { Ford, "Standard, meadow", "Standart, meadow", "1:1 there is no ModuleTypeEnum \"Standart\"; did you mean \"Standard\"?" },
        { Ford, "##.w...,,...w.##\n##....o", "##.w...,,...w.#\n##....o", "8:16 this row has 15 cells, the top one 16" },
        { Ford, "##.C.m", "##.Q.m", "16:4 there is no sign \"Q\"" },
        { Ford, "##.C.m", ".#.C.m", "16:1 \".\" on the edge: shots fly on for ever; only # and % stop them there" },
        { Ford, "\n####...,,...####\n##.w",
            "\n####...,,...####\n####...,,...####\n####...,,...####\n####...,,...####\n####...,,...####\n##.w",
            "3:1 a module has at most 30 rows; this one has 31" },
        { Ford, "meadow\n\n#######,,#######\n#######,,", "meadow\n\n#######,,#######\n######.,,",
            "4:8 a doorway is 2 cells wide and straight for 2 rows" },
        { Ford, "##.C.m,,,,m.H.##\n##.....,,.....##", "##C#.m,,,,m.H.##\n###....,,.....##", "16:3 no way leads here" },
        { Ford, "#######GG#######  in 0", "######.GG#######  in 0", "14:8 GG must fill the only opening of its row" },
        { Ford, "GG#######  in 0", "GG#######", "14:8 a gate needs a note that says what it is for" },
        { Ford, "##...s.,,.s...##", "##..Cs.,,.s...##", "24:5 \"C\" is hidden behind the cover below it" },
        { Ford, "wake 0", "wake 12", "20:19 numbers go from 0 to 9" },
        { Ford, "wake 0", "woke 0",
            "20:19 there is no note \"woke\"; known are in, out, start, perks in, perks out, wake, torches and lesson" },
        { Ford, "v  waves: Skeleton; SpearMan", "v  waves: Skeleton", "10:4 v needs one entry for each of the 2 waves of its room" },
        { Ford, "waves 6 6", "waves 6 7", "37:1 wave 2 needs 1 to 6 spawners, as many as there are" },
        { Ford, "waves 6 6", "waves 6 5", "37:1 every wave uses all 6 spawners" },
        { Ford, "s  Skeleton\n", "s  Skeleton / SpearMan\n", "31:1 whoever is there from the beginning is of one kind" },
        { Ford, "s  Skeleton\n", "s  Skelleton\n", "31:4 there is no NpcId \"Skelleton\"; did you mean \"Skeleton\"?" },
        { Ford, "#######,,#######\n\ns", "#######s,#######\n\ns", "29:8 enemies keep 2 rows away from the edge row of the entrance" },
        { Ford, "##~~:~~~~~~:~~##\n##~~:~~~~~~:~~##", "##~~S~~~~~~:~~##\n##~~:~~~~~~:~~##", "19:5 there is no way round this trap" },
        { Ford, "\nroom 0  delay 1", "\nsaw 1 2  speed 4  level 2\n\nroom 0  delay 1",
            "37:1 a saw runs between at least 2 stops, each of which stands once in the picture" },
        { Ford, "##.C.m", "##.q.m", "16:4 the cast has no line for q" },
        { Ford, "##.C.m", "##.O.m", "16:4 a capture point stands in a capture room" },
        { Ford, "##.C.m", "##.1.m", "16:4 no saw stops at 1" },
        { Ford, "####..,,,,..####", "####..,S,,..####", "15:8 no trap lies at a gate" },
        { Ford, "##.C.m", "##.T.m", "0:0 there is no template things/chest for what stands here" },
        { Ford, "delay 1", "capture", "37:1 a Standard is drawn for modes in which a capture room never opens" },
        { Saws, "saw 1 2 ", "saw 1 1 ", "32:1 a saw runs between at least 2 stops, each of which stands once in the picture" },
        { Saws, "saw 3 4 5 6 3", "saw 3 4 5 6 5", "33:1 a saw comes to each stop once; only the last may be the first again" },
        { Saws, "saw 3 4 5 6 3", "saw 3 5 4 6 3", "33:1 something solid stands in the way of this saw" },
        { Landing, "oAAo", "o,,o", "1:1 a start has an altar below its gate, where heroes are still safe" },
        { Landing, "%~~.:P::.~~%", "%~~.::::.~~%", "1:1 heroes need at least 3 places to begin" },
        { Bridge, "%~~::::::~~%", "%~~::C:::~~%", "8:6 \"C\" has no place on a bridge" },
        { Bridge, "perks in", "perks out", "6:15 this one is there already" },
        { Lessons, "lesson UseSpellTrigger", "lesson DashTrigger", "20:17 DashTrigger comes before ClickWeaponTrigger" },
        { Lessons, "...,,...###\n####..,,..####  lesson DragWeaponTrigger", "...s,...###\n####..,,..####  lesson DragWeaponTrigger",
            "33:7 s can be shot before DragWeaponTrigger" },
    };

    [Theory]
    [InlineData("Skeleton", null)]
    [InlineData("Lancer", "g is too big for a way of one cell")]
    public void A_large_body_needs_more_than_a_narrow_way(string kind, string? refusal)
    {
        // The g stands between two solid cells, in a gap one cell wide. The same drawing is used
        // for both kinds, so only the size of the body can make the difference.
        var module = RoomMatch.WithYard("""
            ##........##
            ##........##
            ##..#g#...##
            ##........##
            ##........##
            ##........##
            ##..P..P..##
            ##.....P..##
            """, $"g  {kind}");
        // Record.Exception gives null when the module is accepted, so one test body serves the
        // accepted and the refused kind.
        var refused = Record.Exception(() => RoomMatch.Read(("modules/drawn.map", module))) as ContentException;
        // Single also demands that the refused drawing has no second fault. For the accepted one
        // the ?. yields null, which equals the null of the first row.
        Assert.Equal(refusal, refused?.Faults.Single().Reason);
    }

    [Fact]
    public void A_slip_in_one_enemy_is_not_reported_for_every_module()
    {
        // The drawing is valid; only the enemy's file has a misspelt field. The loader must name
        // that slip once and not add a fault for the module that was read along with it.
        var refused = Assert.Throws<ContentException>(() => RoomMatch.Read(
            ("modules/drawn.map", RoomMatch.SmallRoom), ("enemies/imp.toml", "type = \"NpcConfig\"\nnpcNam = \"Imp\"")));
        Assert.StartsWith("NpcConfig has no field \"npcNam\"", Assert.Single(refused.Faults).Reason);
    }

    [Theory, MemberData(nameof(Broken))]
    public void What_would_spoil_a_match_is_refused(string module, string line, string change, string refusal)
    {
        // The files are read from the game's folder but never changed there; the altered text goes
        // to the temporary folder.
        var text = module == Ford ? FordSheet : File.ReadAllText(Path.Combine(GameFolder.Path, "modules", $"{module}.map"));
        // Replace does nothing when the text is not found. Without this check a stale row would
        // load an unchanged module and fail with a misleading message.
        Assert.Contains(line, text);
        using var folder = new TemporaryFolder();
        File.WriteAllText(Path.Combine(folder.Path, "module.map"), text.Replace(line, change));
        var refused = Assert.Throws<ContentException>(() => GameContent.Load(folder.Path));
        // Looks for the expected fault among all that were reported, because one change may break
        // several rules and the folder holds nothing but this module.
        Assert.Contains(refusal, refused.Faults.Select(fault => $"{fault.Line}:{fault.Column} {fault.Reason}"));
    }
}
