/*
 * Reads the possible NPCs of a configuration, and checks a serialized one by rebuilding it first.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class RuntimeConfigReading
{
    extension(RuntimeConfig config)
    {
        // Each read builds a new list, so adding to it does not change the configuration.
        public List<NpcId> GetPossibleNpcs => [.. config.possibleNpcs];
    }

    extension(RuntimeConfigCheck)
    {
        /// <summary>Checks a configuration that is still in bytes.</summary>
        public static string? FindFault(byte[] received, AssetDatabase assets)
        {
            try
            {
                // An unreadable stream becomes a fault text; other exceptions reach the caller.
                return RuntimeConfigCheck.FindFault(RuntimeConfig.FromByteArray(received), assets);
            }
            catch (UnreadableStreamException error)
            {
                return $"RuntimeConfig: {error.Message}";
            }
        }
    }
}
