/*
 * Gives read access to the thrower's range field through a property.
 */
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

public static class BallisticManRange
{
    extension(in BallisticManNpc thrower)
    {
        public Fixed Range => thrower.range;
    }
}
