using System.Runtime.CompilerServices;
using Cairnfall.Engine;

namespace Cairnfall.App.Presentation;

/// <summary>
/// The key of an entry in a sound table, compared by reference: a misspelt key does not compile.
/// `SoundKey.Of` is the key of an event. Any other moment is a field of the controller that plays it,
/// `public static readonly SoundKey OnBlock = new();`, and a test fails while no look has an entry for it.
/// </summary>
public sealed class SoundKey([CallerMemberName] string name = "")
{
    /// <summary>Every controller plays these two if its table has them.</summary>
    public static readonly SoundKey OnInit = new(), ControlledDestruction = new();

    public static SoundKey Of<TEvent>() where TEvent : SimEvent => OfEvent<TEvent>.Key;

    public override string ToString() => name;

    private static class OfEvent<TEvent>
    {
        public static readonly SoundKey Key = new(typeof(TEvent).Name);
    }
}
