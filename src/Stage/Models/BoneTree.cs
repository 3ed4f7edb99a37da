using System.Globalization;
using System.Numerics;

namespace Cairnfall.Stage;

/// <summary>
/// The bones of a figure, read from text with one a line: name, parent (or -), offset from the parent. Parents come first.
/// The names of bones on the left and right side end in L and R; the right side is at positive x.
/// </summary>
public sealed class BoneTree
{
    private readonly string text;
    private readonly string[] names;
    private readonly byte[] opposites;

    public BoneTree(string text)
    {
        this.text = text;
        var rows = text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToArray();
        names = [.. rows.Select(row => row[0])];
        Parents = [.. rows.Select(row => row[1] == "-" ? -1 : Index(row[1]))];
        Offsets = [.. rows.Select(row => ReadVector(row.AsSpan(2)))];
        Rest = new Vector3[names.Length];
        for (var i = 0; i < names.Length; i++)
            Rest[i] = Offsets[i] + (Parents[i] < 0 ? default : Rest[Parents[i]]);
        opposites = [.. names.Select(name => (byte)Index(name[^1] switch { 'L' => name[..^1] + 'R', 'R' => name[..^1] + 'L', _ => name }))];
    }

    public int Count => names.Length;
    internal int[] Parents { get; }
    internal Vector3[] Offsets { get; }

    /// <summary>Each joint's position in the model, in the rest pose.</summary>
    internal Vector3[] Rest { get; }

    /// <summary>These bones and some more. A pose of this tree becomes one of the new tree through Pose.With.</summary>
    public BoneTree With(string more) => new(text + '\n' + more);

    public bool Has(string name) => Array.IndexOf(names, name) >= 0;

    public int Index(string name)
    {
        var index = Array.IndexOf(names, name);
        return index >= 0 ? index : throw new ArgumentException($"There is no bone {name}; there are {string.Join(", ", names)}.");
    }

    internal byte Opposite(int bone) => opposites[bone];

    internal static Vector3 ReadVector(ReadOnlySpan<string> words)
        => new(ReadNumber(words[0]), ReadNumber(words[1]), ReadNumber(words[2]));

    private static float ReadNumber(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    /// <summary>Computes each bone's matrix in model space for a pose.</summary>
    internal void Solve(Pose pose, Span<Matrix4x4> places)
    {
        for (var i = 0; i < Count; i++)
        {
            var turn = pose.Turns[i] * (MathF.PI / 180);
            var local = Matrix4x4.CreateScale(pose.Sizes[i]) * Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
            local.Translation = Offsets[i] + pose.Shifts[i];
            places[i] = Parents[i] < 0 ? local : local * places[Parents[i]];
        }
    }

    /// <summary>Turns a bone about its joint, with everything that hangs on it.</summary>
    internal void Turn(Span<Matrix4x4> places, int joint, Quaternion turn)
    {
        var pivot = places[joint].Translation;
        var change = Matrix4x4.CreateTranslation(-pivot) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(pivot);
        for (var bone = joint; bone < Count; bone++)
        {
            var above = bone;
            while (above > joint)
                above = Parents[above];
            if (above == joint)
                places[bone] *= change;
        }
    }
}
