/*
 * Compiles the common vertex shader with a given fragment main and remembers where its matrix
 * goes. Use must come before the draw call it is meant for, because it makes the program current
 * and sets its matrix.
 */
using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Cairnfall.Stage;

/// <summary>A shader program for 2D drawing.</summary>
internal sealed unsafe class InkProgram
{
    /// <summary>
    /// The locations 0 to 3 must match the slots that InkBuffer sets up. Ink is flat, so it is not
    /// blended across a triangle.
    /// </summary>
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 uvIn;
        layout(location = 2) in vec4 colorIn;
        layout(location = 3) in vec4 inkIn;
        uniform mat4 toClip;
        out vec2 uv;
        out vec4 color;
        flat out vec4 ink;
        void main() {
            uv = uvIn;
            color = colorIn;
            ink = inkIn;
            gl_Position = toClip * vec4(place, 1.0);
        }
        """;

    /// <summary>
    /// The empty last line ends the text with a line break, so main starts on its own line.
    /// </summary>
    private const string Head = """
        #version 330
        in vec2 uv;
        in vec4 color;
        flat in vec4 ink;
        uniform sampler2D picture;
        out vec4 result;

        """;

    private readonly uint id;
    private readonly int toClip;

    /// <summary>`main` is the fragment shader's main; it can use uv, color, ink and one texture, picture.</summary>
    public InkProgram(string main)
    {
        // Raylib reads C strings, hence the closing zero; fixed holds the arrays in place during
        // the call.
        fixed (byte* vertex = Encoding.ASCII.GetBytes(Vertex + '\0'), fragment = Encoding.ASCII.GetBytes(Head + main + '\0'))
            id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (id == 0 || id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException("The graphics card refuses the interface's shader.");
        fixed (byte* name = "toClip\0"u8)
            toClip = Rlgl.GetLocationUniform(id, (sbyte*)name);
    }

    public void Use(in Matrix4x4 matrix)
    {
        Rlgl.EnableShader(id);
        // System.Numerics keeps the translation in the last row, but the shader multiplies a
        // column vector, hence the transposition.
        Rlgl.SetUniformMatrix(toClip, Matrix4x4.Transpose(matrix));
    }
}
