using Cairnfall.App.Match;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>A panel that shows what one bot senses and decides. F3 opens it for the first bot of the match, and closes it.</summary>
public sealed class BotDebugger(Rect container, Label title, Label description, BotDiagram[] diagrams) : Behaviour
{
    private const int SortingOrder = 800;

    /// <summary>In canvas units.</summary>
    private const float Margin = 20, DiagramSize = 170, Width = 3 * DiagramSize + 4 * Margin, Height = 920;

    /// <summary>Updates a second. With 0 the panel is filled once.</summary>
    public int UpdateFrequency { get; set; } = 15;

    public bool IsShown => container.Object.Active;
    public Label Title => title;
    public Label Description => description;

    public static BotDebugger Create()
    {
        var canvas = Canvas.Create("BotDebugger", SortingOrder);
        var panel = canvas.Rect.AddPanel("Container", Palette.Dark).Rect.Pin(At.UpperLeft, 24, -110, Width, Height);
        panel.Object.Active = false;
        var overall = AddPlace(panel, 2, "Overall");
        var legend = overall.AddLabel("Legend", "EscapeDir", 22);
        legend.Color = Palette.Bad;
        legend.Rect.PinCenter(At.Bottom, 0, -46, DiagramSize, 28);
        BotDiagram[] diagrams =
        [
            AddPlace(panel, 0, "Danger").Object.Add<BotAngleHeatMapDiagram>(),
            AddPlace(panel, 1, "Walls").Object.Add<BotWallSensorDiagram>(),
            overall.Object.Add<BotOverallDiagram>(),
            overall.AddRect("Directions").Object.Add<BotDirectionsDiagram>(),
        ];
        var title = AddText(panel, "Title", 14, 90);
        return canvas.Object.Add(new BotDebugger(panel, title, AddText(panel, "Description", 326, 580), diagrams));
    }

    public void ObserveRandomBot()
    {
        if (KelSimulation.Frame is not { } frame)
            return;
        foreach (var bot in frame.Each<Bot>())
        {
            ObserveBot(bot.Entity);
            return;
        }
    }

    public void ObserveBot(EntityHandle bot)
    {
        container.Object.Active = true;
        StopRoutines();
        StartRoutine(Observe(bot));
    }

    protected override void OnUpdate()
    {
        if (!Show.Devices.WentDown(Key.F3))
            return;
        if (IsShown)
            container.Object.Active = false;
        else
            ObserveRandomBot();
    }

    private IEnumerable<Wait> Observe(EntityHandle bot)
    {
        while (KelSimulation.Frame is { } frame)
        {
            if (IsShown && frame.Has<Bot>(bot))
                Refresh(frame, bot);
            yield return Wait.Seconds(1.0 / UpdateFrequency);
        }
    }

    private void Refresh(Frame frame, EntityHandle bot)
    {
        foreach (var diagram in diagrams)
            diagram.Refresh(frame, bot);
        var (tree, state) = frame.TryGet<BehaviourTreeAgent>(bot, out var agent)
            ? ($"{agent.Value.root}".Split('/')[^1], agent.Value.BranchName(frame))
            : ("Unknown", "Unknown");
        title.Text = $"Bot EntityRef:{bot.Index}\nBT name: {tree}\nBT state: {state}";
        description.Text = frame.TryGet<Blackboard>(bot, out var blackboard)
            ? "Blackboard:\n" + string.Concat(blackboard.Value.List(frame).Select(entry => $"{entry.Name}:{entry.Value}\n"))
            : "";
    }

    private static Rect AddPlace(Rect panel, int column, string caption)
    {
        var place = panel.AddRect(caption).Pin(At.UpperLeft, Margin + column * (DiagramSize + Margin), -112, DiagramSize, DiagramSize);
        place.AddLabel("Caption", caption, 22).Rect.PinCenter(At.Bottom, 0, -20, DiagramSize + 2 * Margin, 28);
        return place;
    }

    private static Label AddText(Rect panel, string name, float top, float height)
    {
        var label = panel.AddLabel(name, "", 22);
        label.Alignment = At.UpperLeft;
        label.Rect.Pin(At.UpperLeft, Margin, -top, Width - 2 * Margin, height);
        return label;
    }
}
