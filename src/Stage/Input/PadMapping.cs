using System.Globalization;
using System.Text;

namespace Cairnfall.Stage;

/// <summary>
/// Finds out what the buttons and axes of a gamepad mean, from the device's lines in the kernel's list. The drawing library numbers
/// them in the order of their codes, and knows the meaning of the numbers only for certain pads and firmware.
/// </summary>
public static class PadMapping
{
    // Codes from linux/input-event-codes.h: axes, then buttons.
    private const int Z = 2, TurnX = 3, TurnY = 4, TurnZ = 5, Gas = 9, Brake = 10, Hat = 0x10, LastHat = 0x17;
    private const int FirstButton = 0x100, FirstOfJoysticks = 0x120, LastOfPads = 0x13f;
    private const int South = 0x130, C = 0x132, X = 0x133, Y = 0x134, LeftTrigger = 0x138, RightTrigger = 0x139, RightThumb = 0x13e,
        CrossUp = 0x220;

    /// <summary>The axes and buttons that have the same code on every pad.</summary>
    private static readonly (string Meaning, int Code)[] common =
    [
        ("leftx", 0), ("lefty", 1), ("a", South), ("b", 0x131), ("leftshoulder", 0x136), ("rightshoulder", 0x137),
        ("back", 0x13a), ("start", 0x13b), ("leftstick", 0x13d), ("rightstick", RightThumb),
        ("dpup", CrossUp), ("dpdown", 0x221), ("dpleft", 0x222), ("dpright", 0x223),
    ];

    /// <summary>Ids of the makers whose drivers send X, alias North, for the upper button and Y, alias West, for the left one.</summary>
    private static readonly string[] makersWithXAbove = ["054c", "057e"];

    public static string NameOf(string device) => After(device, "Name=\"").TrimEnd('"');

    /// <summary>False for a touchpad or motion sensor, which a gamepad may have as a device of its own.</summary>
    public static bool IsPad(string device) => Codes(device, "KEY=").Any(static code => code is >= FirstOfJoysticks and <= LastOfPads);

    /// <summary>The mapping in the library's notation. Null if the codes do not tell which button is which.</summary>
    public static string? Of(string device)
    {
        var buttons = Codes(device, "KEY=").Where(static code => code >= FirstButton).ToList();
        var axes = Codes(device, "ABS=").ToList();
        // Without a driver of its own, a pad's buttons get the codes one after another, whatever they are.
        if (!buttons.Contains(South) || buttons.Contains(C) && !buttons.Contains(RightThumb))
            return null;

        var mapping = new StringBuilder($"{Identify(device)},pad,platform:Linux,");
        if (axes.Contains(Hat) && !buttons.Contains(CrossUp))
            mapping.Append("dpup:h0.1,dpright:h0.2,dpdown:h0.4,dpleft:h0.8,");
        axes.RemoveAll(static code => code is >= Hat and <= LastHat);
        foreach (var (meaning, code) in common)
            Add(meaning, code);
        var hasXAbove = makersWithXAbove.Contains(After(device, "Vendor=")[..4]);
        Add("x", hasXAbove ? Y : X);
        Add("y", hasXAbove ? X : Y);
        var hasTurns = axes.Contains(TurnX);
        Add("rightx", hasTurns ? TurnX : Z);
        Add("righty", hasTurns ? TurnY : TurnZ);
        var (left, right) = axes.Contains(Gas) ? (Brake, Gas) : hasTurns && axes.Contains(Z) ? (Z, TurnZ) : (LeftTrigger, RightTrigger);
        Add("lefttrigger", left);
        Add("righttrigger", right);
        return mapping.ToString();

        void Add(string meaning, int code)
        {
            var number = (code < FirstButton ? axes : buttons).IndexOf(code);
            if (number >= 0)
                mapping.Append($"{meaning}:{(code < FirstButton ? 'a' : 'b')}{number},");
        }
    }

    /// <summary>The library's device id: bus, maker, product and version, low bytes first; without one of them, bus and name.</summary>
    private static string Identify(string device)
    {
        string[] ids = [.. new[] { "Bus=", "Vendor=", "Product=", "Version=" }.Select(field => After(device, field)[..4])];
        return ids.Contains("0000")
            ? Turned(ids[0]) + Convert.ToHexStringLower(Encoding.UTF8.GetBytes(NameOf(device).PadRight(11, '\0')), 0, 11) + "00"
            : string.Concat(ids.Select(Turned));

        static string Turned(string id) => $"{id[2..]}{id[..2]}0000";
    }

    /// <summary>The kernel prints the bits of a set in words of 64, highest first.</summary>
    private static IEnumerable<int> Codes(string device, string field)
    {
        var words = After(device, field).Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var code = 0; code < 64 * words.Length; code++)
        {
            if ((ulong.Parse(words[^(code / 64 + 1)], NumberStyles.HexNumber) >> code % 64 & 1) != 0)
                yield return code;
        }
    }

    private static string After(string device, string field)
        => device.IndexOf(field, StringComparison.Ordinal) is >= 0 and var at ? device[(at + field.Length)..].Split('\n')[0] : "";
}
