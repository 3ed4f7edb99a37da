namespace Cairnfall.Sim;

public partial struct PushableObject
{
    public void TryPush(Frame frame, PushEffectData? push) => throw new NotImplementedException("pushes");
}
