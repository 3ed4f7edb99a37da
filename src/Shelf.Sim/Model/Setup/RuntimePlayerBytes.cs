/*
 * Turns a RuntimePlayer into bytes and back through the same Serialize method; the stream decides
 * the direction, writing when created empty and reading when created over bytes.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class RuntimePlayerBytes
{
    extension(RuntimePlayer)
    {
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
    }
}
