/*
 * Compares the faults that PureCode.Faults reads out of a compiled assembly with lists of expected
 * texts. The first test scans the engine and accepts just the statics named in Allowed. The second
 * scans this test assembly, where Cheat breaks the rules on purpose, so a scanner that has gone
 * blind is noticed.
 */
using System.Diagnostics;

namespace Cairnfall.Engine.Tests;

public class PureCodeTest
{
    /// <summary>The statics that may change outside the frames, and why no match depends on them.</summary>
    private static readonly SortedDictionary<string, string> Allowed = new(StringComparer.Ordinal)
    {
        ["AnswerKind.count: static"] = "numbers are given out once and mean nothing",
        ["AssetNames.Paths: static"] = "names for logs",
        ["ComponentTypes.All: static"] = "complete before the first frame",
        ["ComponentTypes.frameExists: static"] = "guards the line above",
        ["ContentValue.Members: static"] = "remembers how classes of content are read",
        ["FrameMemory.Unused: static"] = "blank memory that waits for the next frame",
        ["GlobalRecord.Size: static"] = "complete before the first frame",
        ["GlobalRecord.print: static"] = "complete before the first frame",
        ["GlobalRecord.shift: static"] = "complete before the first frame",
        ["Log.Sink: static"] = "where lines go",
        ["PhysicsLayers.Default: static"] = "chosen before content is read",
        ["SimRunner.Callbacks: static"] = "a door for the application",
        ["SimRunner.Default: static"] = "a door for the application",
        ["SimRunner.Events: static"] = "a door for the application",
    };

    /// <summary>
    /// The keys must match the faults exactly, so a new static fails here and so does an entry
    /// whose static is gone. The sorted dictionary yields its keys in ordinal order, and the faults
    /// must come in that order too.
    /// </summary>
    [Fact]
    public void A_match_depends_on_nothing_but_its_frame() =>
        Assert.Equal(Allowed.Keys, PureCode.Faults(typeof(Frame).Assembly.Location));

    [Fact]
    public void What_a_match_must_not_do_is_seen_in_compiled_code()
    {
        // Members of the nested Cheat are reported under the outer class, so this prefix finds
        // them. It also finds Allowed, because a readonly static counts as well.
        var faults = PureCode.Faults(typeof(Cheat).Assembly.Location).Where(fault => fault.StartsWith("PureCodeTest.")).ToList();

        Assert.Equal(
            ["PureCodeTest.Allowed: static", "PureCodeTest.Halve: floating point", "PureCodeTest.Look: Stopwatch",
                "PureCodeTest.looks: static"],
            faults);
    }

    private static class Cheat
    {
        private static int looks;

        public static long Look() => Stopwatch.GetTimestamp() + looks++;
        public static int Halve(int number) => (int)(number * 0.5f);
    }
}
