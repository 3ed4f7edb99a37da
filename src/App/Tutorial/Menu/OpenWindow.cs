using Cairnfall.App.Shell;

namespace Cairnfall.App.Tutorial;

/// <summary>Frames the button that opens a window, unless that window is open already.</summary>
public sealed class OpenWindow<TButton, TWindow> : ClickButton<TButton> where TButton : KelButton where TWindow : Window
{
    public override void Run()
    {
        if (windowModel.TryGetWindow<TWindow>(out _))
            FinishCheckpoint();
        else
            base.Run();
    }
}
