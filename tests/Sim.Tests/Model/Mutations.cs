namespace Cairnfall.Sim.Tests.Model;

/// <summary>Damages records at random, as a faulty or hostile peer would.</summary>
internal static class Mutations
{
    /// <summary>The environment variable MUTATIONS multiplies the rounds, for a long run by hand.</summary>
    public static int Rounds(int usual) => usual * int.Parse(Environment.GetEnvironmentVariable("MUTATIONS") ?? "1");

    public static byte[] Of(byte[] sound, Random chance)
    {
        var bytes = sound.ToArray();
        for (var left = chance.Next(1, 4); left > 0 && bytes.Length > 0; left--)
        {
            var place = chance.Next(bytes.Length);
            bytes[place] = chance.Next(2) == 0 ? (byte)chance.Next(256) : (byte)(bytes[place] ^ 1 << chance.Next(8));
        }
        return bytes;
    }

    /// <summary>Fills the empty record from a mutation of the sound one. Null if it is unreadable: the engine drops such records.</summary>
    public static T? Read<T>(T empty, T sound, Random chance) where T : StreamRecord
    {
        try
        {
            return empty.From(Of(sound.ToByteArray(), chance));
        }
        catch (UnreadableStreamException)
        {
            return null;
        }
    }

    /// <summary>Effects at the limits of what passes the check.</summary>
    public static HeroItemEffect[] Equipment(Random chance) =>
    [
        .. Enum.GetValues<ItemEffectId>().Shuffle(chance).Take(16).Select(id => new HeroItemEffect(
            id,
            id is ItemEffectId.IncreaseArrowCount or ItemEffectId.IncreaseSpawnCount ? 24 : chance.GetItems([0, 100, 1000], 1)[0],
            new(ParameterType.HealthPercent, chance.Next(2) * 360),
            new(ParameterType.Special_angle, chance.Next(2) * 360))).SelectMany(effect => new[] { effect, effect }),
    ];

    private static IEnumerable<T> Shuffle<T>(this T[] all, Random chance) => all.OrderBy(_ => chance.Next());
}
