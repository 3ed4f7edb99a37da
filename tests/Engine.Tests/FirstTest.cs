/*
 * Passes whenever the test runner works, as it calls no engine code.
 */
namespace Cairnfall.Engine.Tests;

public class FirstTest
{
    [Fact]
    public void Runs() => Assert.Equal(4, 2 + 2);
}
