using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// One query for each ray of a cone.
[InlineArray(Length)]
public partial struct ConeQueries
{
    public const int Length = 20;

    private PhysicQueryIndex first;
}
