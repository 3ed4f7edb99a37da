using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// A window, panel or tooltip as keys and gamepad see it. While it is enabled, it offers its buttons to the focus; the scope
/// enabled last comes first. Every Window has one; a panel adds its own and enables it while it is open.
public sealed partial class FocusScope : Behaviour
{
    /// The button that has the focus at first; setting it again moves the focus there. Null marks nothing until a key does.
    public KelButton? First
    {
        get;
        set => Current = field = value;
    }

    /// The button that back presses.
    public KelButton? Back { get; set; }

    /// Whether pointing at a button gives it the focus. If not, the confirming keys keep their meaning wherever the mouse happens to rest.
    public bool FollowsMouse { get; set; } = true;

    /// Buttons on a TabLook, from left to right.
    public List<KelButton> Tabs { get; } = [];

    /// Keys that press a button at once.
    public List<(Key Key, KelButton Button)> Shortcuts { get; } = [];

    /// For a tooltip, which has no back button: closes it.
    public Action? Dismiss { get; set; }

    /// The remembered focus. It may lie outside the scope, in the top bar for example.
    internal KelButton? Current { get; set; }

    /// Where the remembered control was last seen, in pixels.
    internal Vector2 LastPlace { get; set; }

    internal bool IsOverMatch { get; private set; }

    /// The enabled scopes, oldest first.
    internal static List<FocusScope> All => PerShow<List<FocusScope>>.Current;

    protected override void OnEnabled()
    {
        IsOverMatch = SceneManagerHelper.IsSceneLoaded(SceneName.GameplayScene)
            || SceneManagerHelper.IsSceneLoaded(SceneName.GameplayScene_Forest);
        if (IsOverMatch)
            ComeToLight();
        All.Add(this);
    }

    protected override void OnDisabled() => All.Remove(this);
}
