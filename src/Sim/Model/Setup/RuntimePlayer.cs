namespace Cairnfall.Sim;

/// What a player sends once the match has begun.
public sealed class RuntimePlayer : PlayerRecord
{
    public HeroSetup heroSetup = new();

    public static byte[] ToByteArray(RuntimePlayer player)
    {
        var stream = new SimBitStream();
        player.Serialize(stream);
        return stream.ToArray();
    }

    public static RuntimePlayer FromByteArray(byte[] bytes)
    {
        var player = new RuntimePlayer();
        player.Serialize(new SimBitStream(bytes));
        return player;
    }

    public override void Serialize(SimBitStream stream) => SerializeUserData(stream);

    private void SerializeUserData(SimBitStream stream) => heroSetup.SerializePlayer(stream);
}
