namespace Cairnfall.Sim;

public partial struct RealPlayerInputProvider
{
    public readonly InputData GetInput(Frame frame) => inputData;
}
