using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Activates different objects for each state of the button on its object. A state without an entry shows none of them.</summary>
public sealed class ButtonStateSwitcher : Behaviour
{
    private KelButton? button;

    public Dictionary<ButtonState, SceneObject[]> States { get; init; } = [];

    public void Refresh(ButtonState state)
    {
        foreach (var item in States.Values.SelectMany(objects => objects))
            item.Active = false;
        foreach (var item in GetState(state) ?? [])
            item.Active = true;
    }

    public SceneObject[]? GetState(ButtonState state) => States.GetValueOrDefault(state);

    protected override void OnWake()
    {
        button = Object.Get<KelButton>();
        if (button is null)
            return;
        button.StateChanged += Refresh;
        Refresh(button.State);
    }

    protected override void OnDestroyed() => button?.StateChanged -= Refresh;
}
