/*
 * Runs the random query comparison for seeds 100 to 699 in parallel and lists the failing seeds
 * together.
 */
namespace Cairnfall.Engine.Tests;
public class TempTest
{
    [Fact]
    public void Many() { var bad = new List<string>(); Parallel.For(100, 700, seed => { try { new QueriesTest().Queries_find_what_asking_everybody_finds(seed); } catch (Exception e) { lock (bad) bad.Add(seed + ": " + e.Message.Replace("\n", " ")); } }); Assert.Equal("", string.Join("\n", bad)); }
}
