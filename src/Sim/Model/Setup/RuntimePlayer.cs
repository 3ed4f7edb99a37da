namespace Cairnfall.Sim;

/// <summary>What a player sends once the match has begun.</summary>
public sealed class RuntimePlayer : PlayerRecord
{
    public HeroSetup heroSetup = new();

    public override void Serialize(SimBitStream stream) => SerializeUserData(stream);

    private void SerializeUserData(SimBitStream stream) => heroSetup.SerializePlayer(stream);
}
