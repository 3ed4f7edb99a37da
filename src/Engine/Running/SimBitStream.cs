namespace Cairnfall.Engine;

public sealed class SimBitStream;
