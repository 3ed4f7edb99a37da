using System.Numerics;
using System.Reflection;
using System.Text;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>A program on the graphics card, from the .glsl files beside the other shaders.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly uint id;
    private readonly Dictionary<string, int> places = [];

    /// <summary>Defines switch parts of the files on: "SKIN SHADOWS=2".</summary>
    public ShaderProgram(string vertexFile, string fragmentFile, string defines = "")
    {
        var head = "#version 330\n" + string.Concat(defines.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(define => $"#define {define.Replace('=', ' ')}\n"));
        fixed (byte* vertex = Text(head + Read(vertexFile)), fragment = Text(head + Read(fragmentFile)))
            id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The graphics card refuses {vertexFile} with {fragmentFile} ({defines}).");
    }

    public void Use() => Rlgl.EnableShader(id);

    public void UseForBodies()
    {
        Rlgl.SetCullFace(Gl.Front);
        Use();
    }

    /// <summary>Hulls are bodies turned inside out and enlarged: only an outline shows. `width` is a share of half the picture.</summary>
    public void UseForHulls(Vector2 width)
    {
        Rlgl.SetCullFace(Gl.Back);
        Use();
        Set("outline", width);
    }

    public void Set(string name, float value) => Send(name, &value, ShaderUniformDataType.Float, 1);
    public void Set(string name, int value) => Send(name, &value, ShaderUniformDataType.Int, 1);
    public void Set(string name, Vector2 value) => Send(name, &value, ShaderUniformDataType.Vec2, 1);
    public void Set(string name, Vector3 value) => Send(name, &value, ShaderUniformDataType.Vec3, 1);
    public void Set(string name, Vector4 value) => Send(name, &value, ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Send(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, ReadOnlySpan<Vector3> values)
    {
        fixed (Vector3* first = values)
            Send(name, first, ShaderUniformDataType.Vec3, values.Length);
    }

    public void Set(string name, Matrix4x4 matrix)
    {
        if (Find(name) is >= 0 and var place)
            Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(matrix));
    }

    /// <summary>Binds a texture for the whole frame. Slot 0 is left to the interface and to uploads, which change it at any time.</summary>
    public void SetTexture(string name, uint texture, int slot)
    {
        if (Find(name) is < 0)
            return;
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
        Set(name, slot);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    private void Send(string name, void* value, ShaderUniformDataType type, int count)
    {
        if (Find(name) is >= 0 and var place)
            Rlgl.SetUniform(place, value, (int)type, count);
    }

    /// <summary>A uniform's location, or -1 if this program lacks it: the painters set every uniform on every program.</summary>
    private int Find(string name)
    {
        if (places.TryGetValue(name, out var place))
            return place;
        fixed (byte* text = Text(name))
            return places[name] = Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    private static byte[] Text(string text) => Encoding.ASCII.GetBytes(text + '\0');

    /// <summary>A line "#use light" stands for the whole file light.glsl.</summary>
    private static string Read(string file)
    {
        using var stream = Assembly.GetExecutingAssembly().GetManifestResourceStream(file + ".glsl")
            ?? throw new FileNotFoundException($"No shader {file}.glsl in the program.");
        var lines = new StreamReader(stream).ReadToEnd().Split('\n');
        return string.Join('\n', lines.Select(line => line.StartsWith("#use ") ? Read(line[5..].Trim()) : line));
    }
}
