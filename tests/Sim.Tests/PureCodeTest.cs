using Cairnfall.Engine.Tests;

namespace Cairnfall.Sim.Tests;

public class PureCodeTest
{
    [Fact]
    public void Rules_keep_nothing_beside_the_frame_and_ask_nothing_else() =>
        Assert.Equal([], PureCode.Faults(typeof(SystemSetup).Assembly.Location));
}
