using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Lays itself out again whenever the window or what covers it changes.</summary>
public abstract class LayoutBehaviour : Behaviour
{
    private Vector2 size;

    public abstract void RefreshLayout();

    protected override void OnEnabled() => KelSafeArea.OnUpdate += RefreshAndApplyChanges;
    protected override void OnDisabled() => KelSafeArea.OnUpdate -= RefreshAndApplyChanges;

    protected override void OnLateUpdate()
    {
        if (size != Show.Canvases.ScreenSize)
            RefreshAndApplyChanges();
    }

    private void RefreshAndApplyChanges()
    {
        RefreshLayout();
        size = Show.Canvases.ScreenSize;
    }
}
