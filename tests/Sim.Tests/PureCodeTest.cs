using Cairnfall.Engine.Tests;

namespace Cairnfall.Sim.Tests;

public class PureCodeTest
{
    /// <summary>The one exception is the pool of attacks' lists, which are empty when they are reused.</summary>
    [Fact]
    public void Rules_keep_nothing_beside_the_frame_and_ask_nothing_else() =>
        Assert.Equal(["AttackOrder.Free: static"], PureCode.Faults(typeof(SystemSetup).Assembly.Location));
}
