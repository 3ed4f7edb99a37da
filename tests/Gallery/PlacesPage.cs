using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Meta;
using Cairnfall.App.Presentation;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// <summary>
/// Map modules, one behind the other, as a match shows them. By hand the camera walks along them; for a picture, --along 20 says how far
/// along it stands.
/// </summary>
internal static class PlacesPage
{
    public static float? Along { get; set; }
    public static Surroundings World { get; set; }
    public static int Layout { get; set; }

    public static void Build(params string[] modules)
    {
        if (SimulationAssets.Find<MapModuleConfig>(modules[0]) is null)
        {
            SimulationAssets.BeginLoading();
            SimulationAssets.FinishLoading();
        }

        // The views of gates and traps wait for a match, which never begins here.
        new SceneObject("Supervisor").Add<GameFlowSupervisor>();
        var begins = 0;
        foreach (var (index, module) in modules.Index())
        {
            var neighbours = $"{modules.ElementAtOrDefault(index - 1) ?? "-"} {modules.ElementAtOrDefault(index + 1) ?? "-"}";
            var plan = SimulationAssets.Find<MapModuleConfig>(module)!.Plan!;
            var joke = plan.Rooms.Count > 0 ? Layout : -1;
            ModuleScenery.Build($"{module} {begins} 0 {World} {Layout} {joke} {neighbours}").Position = new Vector3(0, 0, begins);
            begins += plan.Rows * 2;
        }
        var camera = Studio.MatchCamera(new Vector3(0, 0, Along ?? 4));
        if (Along is null)
            camera.Object.Add(new Stroll(begins));
        new SceneObject("Sun").Add<LightOfPlace>();
    }

    private sealed class Stroll(float length) : Behaviour
    {
        private const float UnitsPerSecond = 4;

        private float gone;

        protected override void OnUpdate()
        {
            var step = gone < length ? UnitsPerSecond * Show.Clock.Delta : -gone;
            gone += step;
            Object.Position += new Vector3(0, 0, step);
        }
    }
}
