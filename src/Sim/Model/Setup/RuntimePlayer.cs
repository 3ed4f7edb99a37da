namespace Cairnfall.Sim;

/// What a player sends once the match has begun.
public sealed class RuntimePlayer : PlayerRecord
{
    public HeroSetup heroSetup = new();

    public override void Serialize(SimBitStream stream) => SerializeUserData(stream);

    private void SerializeUserData(SimBitStream stream) => heroSetup.SerializePlayer(stream);
}
