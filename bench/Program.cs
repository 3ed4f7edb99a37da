Cairnfall.Bench.Physics.Run();
