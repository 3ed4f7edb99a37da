namespace Cairnfall.Sim;

/// <summary>How strong enemies are in each module.</summary>
public sealed class Difficulty
{
    public int baseLevel = 1;
    public Fixed increasePerModuleMin, increasePerModuleMax;
    public Fixed variationMin, variationMax;
    public Fixed increasePerPlayer;

    public Difficulty WithBaseLevel(int level)
    {
        var copy = (Difficulty)MemberwiseClone();
        copy.baseLevel = level;
        return copy;
    }

    /// <summary>Draws twice from the match's generator, so every call may give another level.</summary>
    public int GetVariableDifficultyForModule(Frame frame, int moduleIndex, int playerCount)
    {
        var increase = frame.Rng.NextFixed(increasePerModuleMin, increasePerModuleMax);
        var variation = frame.Rng.NextFixed(variationMin, variationMax);
        var above = variation + increase * (moduleIndex - 1) + increasePerPlayer * (playerCount - 1);
        return int.Max(baseLevel + (int)above, 1);
    }

    internal void Serialize(SimBitStream stream)
    {
        stream.Serialize(ref baseLevel);
        stream.Serialize(ref variationMin);
        stream.Serialize(ref variationMax);
        stream.Serialize(ref increasePerModuleMin);
        stream.Serialize(ref increasePerModuleMax);
        stream.Serialize(ref increasePerPlayer);
    }
}
