using System.Numerics;
using Cairnfall.App;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// A map module as a match shows it. By hand the camera walks along it; a picture says how far it stands: --along 20.
internal static class PlacesPage
{
    public static float? Along { get; set; }

    public static void Build(string module)
    {
        if (SimulationAssets.Find<MapModuleConfig>(module) is null)
        {
            SimulationAssets.BeginLoading();
            SimulationAssets.FinishLoading();
        }
        var camera = Studio.MatchCamera(new Vector3(0, 0, Along ?? 4));
        if (Along is null)
            camera.Object.Add(new Stroll(SimulationAssets.Find<MapModuleConfig>(module)!.Plan!.Rows * 2));
        Studio.Light();
        ModuleScenery.Build($"{module} 0 end");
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
