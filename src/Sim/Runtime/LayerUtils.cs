namespace Cairnfall.Sim;

/// Which layers a question to physics is about.
public static class LayerUtils
{
    public static int GetNpcTargetsMask(Frame frame) => frame.Match.Layers.MaskOf("Hero", "Destructible", "AllyNPC");

    public static int GetHeroTargetsMask(Frame frame) => frame.Match.Layers.MaskOf("NPC", "Destructible", "Dummy");
}
