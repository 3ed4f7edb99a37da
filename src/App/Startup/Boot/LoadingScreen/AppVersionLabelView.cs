using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

public sealed class AppVersionLabelView : KelView
{
    public void SetLabel(string text) => Object.Get<Label>()!.Text = text;
}

public sealed class AppVersionLabelMediator : KelMediator<AppVersionLabelView>
{
    public override void OnRegister() => view.SetLabel($"Version: {Show.Device.Version}");
}
