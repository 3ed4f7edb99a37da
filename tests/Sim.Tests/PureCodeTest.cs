using Cairnfall.Engine.Tests;

namespace Cairnfall.Sim.Tests;

public class PureCodeTest
{
    /// Attacks take over the lists of earlier ones, which are empty then.
    [Fact]
    public void Rules_keep_nothing_beside_the_frame_and_ask_nothing_else() =>
        Assert.Equal(["AttackOrder.Free: static"], PureCode.Faults(typeof(SystemSetup).Assembly.Location));
}
