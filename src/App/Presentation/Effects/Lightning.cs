using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

internal static class Lightning
{
    public static LineRenderer Bolt(float width)
    {
        var bolt = new LineRenderer { IsBolt = true, Width = width };
        bolt.OwnMaterial.Set("_Color", Color.Hex(0xFFD92E));
        return bolt;
    }

    /// <summary>Draws another zigzag from now on.</summary>
    public static void Reshape(MaterialInputs bolt, Random random)
    {
        bolt.Set("_XOffset", random.Next(100) / 100f);
        bolt.Set("_FadeValue", random.Next(40, 60) / 100f);
        bolt.Set("_ImageIndex", (float)random.Next(4));
    }
}
