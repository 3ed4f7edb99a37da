using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// Who touched whom in the last physics step, in the order of the reports. State of the frame: a tick that is
/// taken back and played again reports the same enters and exits.
internal struct ContactPairs : ISingletonComponent
{
    public const int Capacity = 512;

    public int Count;
    public Places Pairs;

    [UnscopedRef]
    public ReadOnlySpan<ContactPair> All => Pairs[..Count];

    /// What lies behind the last pair stays zero.
    public void Keep(ReadOnlySpan<ContactPair> pairs)
    {
        Count = pairs.Length;
        pairs.CopyTo(Pairs);
        Pairs[Count..].Clear();
    }

    [InlineArray(Capacity)]
    public struct Places
    {
        private ContactPair first;
    }
}
