using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Meta;

public enum Hands { Mouse, Keyboard, Gamepad }

/// <summary>Fixture: the menu on a tier's prepared save, played with real devices. It fails at its end if an error was logged.</summary>
internal sealed class MenuVisit : IDisposable
{
    /// <summary>Seconds for a window or a panel to come or go.</summary>
    private const double Settle = 0.4;

    private static readonly (Vector2 Direction, Key Arrow, Key Cross)[] directions =
    [
        (Vector2.UnitX, Key.Right, Key.PadRight), (-Vector2.UnitX, Key.Left, Key.PadLeft),
        (Vector2.UnitY, Key.Up, Key.PadUp), (-Vector2.UnitY, Key.Down, Key.PadDown),
    ];

    private readonly MemoryDisk disk = new();
    private readonly int? tier;

    /// <summary>Without a tier the save has no trophies, items or opened chests.</summary>
    public MenuVisit(int? tier = 4, Hands hands = Hands.Mouse)
    {
        this.tier = tier;
        Hands = hands;
        Visit = Start();
    }

    public Visit Visit { get; private set; }
    public Hands Hands { get; set; }

    public Window? Top => Get<WindowModel>().GetTop();
    public PlayerSaveModel Player => Get<PlayerSaveModel>();

    /// <summary>The name of the button that has the focus.</summary>
    public string? Focused => Get<FocusModel>().Focused?.Object.Name;

    /// <summary>Anything that the menu's context can inject.</summary>
    public T Get<T>() where T : class => PerShow<ContextTree>.Current.Find<MenuContext>()!.InjectionBinder.Get<T>();

    /// <summary>The active views of a class, oldest first.</summary>
    public IReadOnlyList<T> All<T>() where T : class => Show.Scenes.FindAll<T>();

    /// <summary>The newest button of this name that a player could reach.</summary>
    public KelButton Button(string name)
        => All<KelButton>().LastOrDefault(button => button.Object.Name == name && FocusSearch.Now.CanReach(button))
            ?? throw new InvalidOperationException($"No button '{name}' can be reached. There are: {string.Join(", ", Reachable())}.");

    public List<string> Reachable() => [.. All<KelButton>().Where(FocusSearch.Now.CanReach).Select(button => button.Object.Name)];

    /// <summary>The texts of the active labels on and below a view, or of the top window.</summary>
    public List<string> Texts(Behaviour? below = null)
        => [.. (below ?? Top!).Object.GetBelow<Label>().Where(label => label.Object.ActiveInHierarchy).Select(label => label.Text)];

    /// <summary>Presses the buttons one after the other. Keyboard and gamepad first walk the focus there.</summary>
    public void Press(params string[] names)
    {
        foreach (var name in names)
            Press(Button(name));
    }

    /// <summary>Give it more than KelButton.CardHold seconds for a hold.</summary>
    public void Press(KelButton button, double seconds = 0.05)
    {
        if (Hands == Hands.Mouse)
            PointAt(button);
        else
            WalkTo(button);
        Tap(Hands switch { Hands.Mouse => Key.MouseLeft, Hands.Keyboard => Key.Enter, _ => Key.PadSouth }, seconds);
        Wait(Settle);
    }

    public void Back()
    {
        if (Hands == Hands.Mouse)
            PointAt(Get<FocusModel>().Back ?? throw new InvalidOperationException("There is no way back."));
        Tap(Hands switch { Hands.Mouse => Key.MouseLeft, Hands.Keyboard => Key.Escape, _ => Key.PadEast });
        Wait(Settle);
    }

    public void Tap(Key key, double seconds = 0.05)
    {
        Show.Devices.Press(key);
        Wait(seconds);
        Show.Devices.Release(key);
        Wait(0.05);
    }

    public T Open<T>(Action<T>? construct = null) where T : Window, new()
    {
        var made = Get<WindowFactory>().CreateWindow(construct);
        made.Show();
        Wait(Settle);
        return made.Instance;
    }

    public void Wait(double seconds) => Visit.Wait(seconds);

    /// <summary>Lets the computer sleep for this time with the menu open. A negative time sets its clock back.</summary>
    public void Pass(TimeSpan time)
    {
        Visit.Began += time;
        Wait(1.2);
    }

    /// <summary>Quits, and starts again on the same disk after the given time.</summary>
    public void Restart(TimeSpan away = default)
    {
        var then = Show.Device.Now + away;
        Show.Life.Quit();
        Wait(0.1);
        Dispose();
        Visit = Start(then);
    }

    public void Dispose()
    {
        Visit.Dispose();
        Assert.Empty(Visit.Errors);
    }

    private Visit Start(DateTime? at = null)
    {
        var visit = tier is null ? new Visit(disk) : new Visit(disk, "--tier", $"{tier}");
        visit.Began = at ?? visit.Began;
        visit.Wait(() => SceneManagerHelper.IsSceneLoaded(SceneName.MainScene)
            && !SceneManagerHelper.IsSceneLoaded(SceneName.LoadingScene));
        visit.Wait(Settle);
        return visit;
    }

    private void PointAt(KelButton button)
    {
        Get<FocusModel>().Reveal(button, seconds: 0);
        Show.Devices.MousePosition = button.Rect.ScreenArea.Center;
        Wait(0.05);
    }

    /// <summary>Fails if no keys lead there.</summary>
    public void WalkTo(KelButton button)
    {
        var focus = Get<FocusModel>();
        if (!focus.IsSteered)
            Tap(Hands == Hands.Keyboard ? Key.Shift : Key.PadStickLeft);
        for (var steps = 0; focus.Focused != button; steps++)
        {
            Assert.True(steps < 100, $"The focus does not arrive at {button.Object.Name}.");
            var (_, arrow, cross) = directions[focus.Focused is { } from ? FirstStep(from, button) : 0];
            Tap(Hands == Hands.Keyboard ? arrow : cross);
            Wait(0.2);
        }
    }

    /// <summary>The index of the direction with which the shortest way begins.</summary>
    private static int FirstStep(KelButton from, KelButton to)
    {
        var seen = new HashSet<KelButton> { from };
        var open = new Queue<(KelButton Button, int? First)>([(from, null)]);
        while (open.TryDequeue(out var at))
        {
            for (var i = 0; i < directions.Length; i++)
            {
                var next = FocusModel.Neighbour(at.Button, directions[i].Direction);
                if (next == to)
                    return at.First ?? i;
                if (next is not null && seen.Add(next))
                    open.Enqueue((next, at.First ?? i));
            }
        }
        throw new InvalidOperationException($"No keys lead from {from.Object.Name} to {to.Object.Name}.");
    }
}
