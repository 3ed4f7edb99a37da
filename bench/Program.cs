using System.Runtime.CompilerServices;

// dotnet run -c Release --project bench -- walk heap: runs the cases of these names; without a name, all of them.
var cases = typeof(Cairnfall.Bench.Measure).Assembly.GetTypes()
    .Where(type => type.GetMethod("Run") != null).OrderBy(type => type.Name).ToList();
if (args.Any(name => !cases.Exists(found => found.Name.Equals(name, StringComparison.OrdinalIgnoreCase))))
{
    Console.Error.WriteLine($"The cases are: {string.Join(", ", cases.Select(found => found.Name.ToLowerInvariant()))}");
    return 1;
}

// Registers the game's components now, since none may be registered after the first frame of any case.
RuntimeHelpers.RunModuleConstructor(typeof(Cairnfall.Sim.Hero).Module.ModuleHandle);
foreach (var found in cases.Where(found => args.Length == 0 || args.Contains(found.Name, StringComparer.OrdinalIgnoreCase)))
    found.GetMethod("Run")!.Invoke(null, null);
return 0;
