namespace Cairnfall.Sim;

public struct DynamicMapModuleData
{
    /// <summary>The module's index in the match.</summary>
    public int globalModuleIndex;
    public FrameBool isNewLoaded;
    public AssetId mapAssetRef;

    // Positions on the merged map.
    public IntVector3 exitPosition;
    public IntVector3 offset;

    public readonly SimMap GetModuleMap(Frame frame) => frame.Find<SimMap>(mapAssetRef)!;
    public readonly MapModuleConfig GetModuleConfig(Frame frame) => frame.Find<MapModuleConfig>(GetModuleMap(frame).ModuleConfig)!;
}
