using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// <summary>One query for each ray of a cone.</summary>
[InlineArray(Length)]
public partial struct ConeQueries
{
    public const int Length = 20;

    private PhysicQueryIndex first;
}
