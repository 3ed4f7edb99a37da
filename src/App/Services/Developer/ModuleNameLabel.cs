using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>Names the map module that the local hero stands in, when the preference "Dev.ModuleName" is 1.</summary>
public sealed class ModuleNameLabel(Label text) : Behaviour
{
    private readonly BoolPP showModuleName = new("Dev.ModuleName", defaultValue: false);

    public Label Text => text;

    public static void Create(Rect canvas)
    {
        var container = canvas.AddRect("ModuleName").Pin(At.Bottom, 0, 8, 600, 40);
        container.Object.Add(new ModuleNameLabel(container.AddLabel("Text", "", 26)));
    }

    public void SetShown(bool isShown) => Object.Active = isShown;

    protected override void OnStart() => SetShown(showModuleName);

    protected override void OnEnabled() => StartRoutine(Refresh());

    protected override void OnDisabled() => StopRoutines();

    private static string CurrentModule()
        => KelSimulation.Frame is { } frame && GameplayAPI.LocalPlayerModel?.HeroEntityRef is { } hero && frame.Has<SimTransform>(hero)
            && frame.TryGetGlobalMapModule(hero, out var module) ? module.moduleName ?? "" : "";

    private IEnumerable<Wait> Refresh()
    {
        while (true)
        {
            text.Text = CurrentModule();
            yield return Wait.RealSeconds(1);
        }
    }
}
