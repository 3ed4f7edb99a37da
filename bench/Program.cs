// dotnet run -c Release --project bench -- frames: runs the class of that name; without a name, all of them.
// Each line says what was measured, its value, the unit and the aim.
foreach (var bench in typeof(Cairnfall.Bench.Measure).Assembly.GetTypes().Where(type => type.GetMethod("Run") != null))
{
    if (args.Length == 0 || args.Contains(bench.Name, StringComparer.OrdinalIgnoreCase))
        bench.GetMethod("Run")!.Invoke(null, null);
}
