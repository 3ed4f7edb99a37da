using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>
/// A window, panel or tooltip as keys and gamepad see it. While it is enabled, it offers its buttons to the focus; the scope
/// enabled last comes first. Every Window has one; a panel adds its own and enables it while it is open.
/// </summary>
public sealed partial class FocusScope : Behaviour
{
    /// <summary>The button with the initial focus; setting it again moves the focus there. Null marks nothing until a key does.</summary>
    public KelButton? First
    {
        get;
        set => Current = field = value;
    }

    /// <summary>Pressed by Escape and by the right face button of a gamepad.</summary>
    public KelButton? Back { get; set; }

    /// <summary>Whether pointing at a button gives it the focus. If not, the mouse never changes what the confirming keys press.</summary>
    public bool FollowsMouse { get; set; } = true;

    /// <summary>Buttons on a TabLook, from left to right.</summary>
    public List<KelButton> Tabs { get; } = [];

    /// <summary>Keys that press a button at once.</summary>
    public List<(Key Key, KelButton Button)> Shortcuts { get; } = [];

    /// <summary>For a tooltip, which has no back button: closes it.</summary>
    public Action? Dismiss { get; set; }

    /// <summary>The remembered focus. It may lie outside the scope, in the top bar for example.</summary>
    internal KelButton? Current { get; set; }

    /// <summary>Where the remembered control was last seen, in pixels.</summary>
    internal Vector2 LastPlace { get; set; }

    internal bool IsOverMatch { get; private set; }

    /// <summary>The enabled scopes, oldest first.</summary>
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
