namespace Cairnfall.App.Tests.Together;

/// <summary>
/// The tests whose match runs on the wall clock. A player who gets too little of the processor for thirty ticks a second never
/// catches up, so they run one by one, and never beside the other tests of their process.
/// </summary>
[CollectionDefinition(DisableParallelization = true)]
public sealed class RealTime;
