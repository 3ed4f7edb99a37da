/*
 * Checks how gamepads are recognised and heard, with simulated pads in place of hardware.
 * `SomePads` is the device source of the show: a frame calls its `Read`, which passes the call to
 * a real `Gamepads`, and that asks the same `SomePads` for names, buttons and axes. `Listed` plays
 * the kernel's device list, and `Learnt` collects the mappings that `Gamepads` derives from it.
 * The first test needs none of this and gives `PadMapping` a device description directly.
 */
using System.Numerics;
using Raylib_cs;

namespace Cairnfall.Stage.Tests;

public sealed class GamepadTests : IDisposable
{
    /// <summary>
    /// The order matters: the `places` strings of the theory below list their entries in this same
    /// order.
    /// </summary>
    private static readonly string[] meanings =
    [
        "leftx", "lefty", "rightx", "righty", "lefttrigger", "righttrigger", "a", "b", "x", "y",
        "leftshoulder", "rightshoulder", "back", "start", "leftstick", "rightstick", "dpup", "dpright", "dpdown", "dpleft",
    ];

    private readonly Show show = new();
    private readonly SomePads pads = new();

    public GamepadTests()
    {
        Show.Devices.Source = pads;
        // Without the focus no input is heard, as the focus test shows.
        Show.Life.SetFocus(true);
    }

    public void Dispose() => show.Dispose();

    /// <summary>What the kernel says of a pad, and where each of `meanings` must be found: a is an axis, b a button, h the D-pad.</summary>
    [Theory]
    [InlineData("0003 045e 0b12 0511", "7cdb000000000000 0 8000000000 0 0", "3003f", "030000005e040000120b000011050000",
        "a0 a1 a3 a4 a2 a5 b0 b1 b2 b3 b4 b5 b6 b7 b9 b10 h0.1 h0.2 h0.4 h0.8")]
    [InlineData("0005 045e 0b13 0515", "7fff000000000000 0 0 0 0", "30627", "050000005e040000130b000015050000",
        "a0 a1 a2 a3 a5 a4 b0 b1 b3 b4 b6 b7 b10 b11 b13 b14 h0.1 h0.2 h0.4 h0.8")]
    [InlineData("0003 054c 0df2 8111", "7fdb000000000000 0 0 0 0", "3003f", "030000004c050000f20d000011810000",
        "a0 a1 a3 a4 a2 a5 b0 b1 b3 b2 b4 b5 b8 b9 b11 b12 h0.1 h0.2 h0.4 h0.8")]
    [InlineData("0005 057e 2009 8001", "7ffb000000000000 0 0 0 0", "3001b", "050000007e0500000920000001800000",
        "a0 a1 a2 a3 b7 b8 b0 b1 b3 b2 b5 b6 b9 b10 b12 b13 h0.1 h0.2 h0.4 h0.8")]
    [InlineData("0005 1234 5678 0000", "f00000000 0 0 0 7cdb000000000000 0 0 0 0", "1b", "05000000506f636b657420506c617900",
        "a0 a1 a2 a3 - - b0 b1 b2 b3 b4 b5 b6 b7 b9 b10 b11 b14 b12 b13")]
    public void What_Linux_says_of_a_pad_tells_what_its_buttons_mean(string ids, string keys, string axes, string id, string places)
    {
        var mapping = PadMapping.Of(List(ids, "Pocket Player", keys, axes))!.Split(',');
        Assert.Equal(id, mapping[0]);
        Assert.Contains("platform:Linux", mapping);
        // The colon keeps "b" from matching "back". From "leftx:a0" the cut leaves "a0". Two
        // entries for one meaning would make `SingleOrDefault` throw.
        Assert.Equal(places, string.Join(' ', meanings.Select(meaning =>
            mapping.SingleOrDefault(part => part.StartsWith(meaning + ':'))?[(meaning.Length + 1)..] ?? "-")));
    }

    [Fact]
    public void Every_pad_plays_but_only_for_the_window_with_the_focus()
    {
        // The first pad stays idle and must not hide what the second one does.
        pads.Connect("One");
        var second = pads.Connect("Two");
        second.Down.Add(GamepadButton.RightFaceDown);
        second.Axes[(int)GamepadAxis.LeftX] = 1;
        AssertHeard(Vector2.UnitX, isDown: true);

        Show.Life.SetFocus(false);
        AssertHeard(Vector2.Zero, isDown: false);
        Show.Life.SetFocus(true);
        // After the focus returns the stick counts at once, but a button that was held all along
        // does not. It has to be released and pressed again, as the next lines do.
        AssertHeard(Vector2.UnitX, isDown: false);
        second.Down.Clear();
        AssertHeard(Vector2.UnitX, isDown: false);
        second.Down.Add(GamepadButton.RightFaceDown);
        AssertHeard(Vector2.UnitX, isDown: true);

        // The frames above have already run this path, so one-time allocations are over. The
        // counter covers this thread, the one that calls `Frame`.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 0; frame < 100; frame++)
            show.Frame(0.01);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Pads_that_the_library_does_not_know_are_looked_up_and_those_without_an_answer_named_once()
    {
        const string longName = "Long Name Entertainment Company of the Hills Wireless Controller Two";
        const string keys = "7fdb000000000000 0 0 0 0", axes = "3003f";
        pads.Listed =
        [
            List("0003 054c 0001 0001", longName, keys, axes), List("0005 054c 0001 0002", longName, keys, axes),
            List("0003 054c 0001 0001", "Touchpad", "2420 10000 0 0 0 0", "260800000000003"),
            List("0003 1234 5678 0110", "Numbered", "fff00000000 0 0 0 0", "30027"),
            List("0003 1234 5679 0110", "In a row", "3fff000000000000 0 0 0 0", "3003f"), "",
        ];
        var said = new List<string>();
        Show.Log.Noticed += notice => said.Add(notice.Text);

        // The first name holds 64 of the long name's 68 characters with another name attached, and
        // must still find both listed entries. "Touchpad" leads to neither a mapping nor a notice,
        // and "Numbered" comes twice to show that it is named once.
        foreach (var name in (string[])[longName[..64] + "Touchpad", "Known", "Touchpad", "Numbered", "In a row", "Numbered", "Hidden"])
        {
            pads.Connect(name, isKnown: name == "Known");
            show.Frame(0.1);
            // A second frame with the same pad must not learn or report it again.
            show.Frame(0.1);
            pads.Connected.Clear();
            // One frame without a pad lets the reader notice the departure before the next pad
            // takes the same number.
            show.Frame(0.1);
        }

        // An id is 32 hexadecimal digits long. The two differ in bus and version, so both listed
        // pads of that name were learnt.
        Assert.Equal(["030000004c0500000100000001000000", "050000004c0500000100000002000000"], pads.Learnt.Select(static one => one[..32]));
        // The name stands between the first pair of single quotes in the notice.
        Assert.Equal(["Numbered", "In a row", "Hidden"], said.Select(static text => text.Split('\'')[1]));
    }

    private void AssertHeard(Vector2 stick, bool isDown)
    {
        show.Frame(0.1);
        Assert.Equal((stick, isDown), (Show.Devices.LeftStick, Show.Devices.IsDown(Key.PadSouth)));
    }

    /// <summary>
    /// Builds an entry in the form of the Linux list of input devices. Keys and axes are bit masks
    /// in hexadecimal.
    /// </summary>
    private static string List(string ids, string name, string keys, string axes)
    {
        var id = ids.Split(' ');
        return $"I: Bus={id[0]} Vendor={id[1]} Product={id[2]} Version={id[3]}\nN: Name=\"{name}\"\nP: Phys=\nH: Handlers=event5 js0 \n"
            + $"B: PROP=0\nB: EV=20000b\nB: KEY={keys}\nB: ABS={axes}\nB: FF=107030000 0";
    }

    private sealed class SomePad(string name, bool isKnown)
    {
        public string Name => name;
        public HashSet<GamepadButton> Down { get; } = [];
        /// <summary>
        /// Being known shows only in the last two axes: the triggers of a known pad rest at -1,
        /// while an unknown pad reports zero everywhere.
        /// </summary>
        public float[] Axes { get; } = isKnown ? [0, 0, 0, 0, -1, -1] : new float[6];
    }

    /// <summary>Simulated pads. Numbers begin at the second, as if a touchpad were the first.</summary>
    private sealed class SomePads : IPads, IDeviceSource
    {
        private readonly Gamepads reader;

        /// <summary>
        /// Set in the constructor because a field initialiser cannot refer to `this`.
        /// </summary>
        public SomePads() => reader = new Gamepads(this);

        public List<SomePad> Connected { get; } = [];
        public List<string> Learnt { get; } = [];
        public string[] Listed { get; set; } = [];

        public SomePad Connect(string name, bool isKnown = true)
        {
            Connected.Add(new SomePad(name, isKnown));
            return Connected[^1];
        }

        public void Read(Devices devices) => reader.Read(devices);
        /// <summary>
        /// Number 0 is not connected, and pad 1 is the first in the list. The members below
        /// subtract one and rely on the caller having asked here first.
        /// </summary>
        public bool IsConnected(int pad) => pad > 0 && pad <= Connected.Count;
        public string NameOf(int pad) => Connected[pad - 1].Name;
        public bool IsDown(int pad, GamepadButton button) => Connected[pad - 1].Down.Contains(button);
        public float At(int pad, GamepadAxis axis) => Connected[pad - 1].Axes[(int)axis];
        public void Learn(string mapping) => Learnt.Add(mapping);
        public string[] ListDevices() => Listed;
    }
}
