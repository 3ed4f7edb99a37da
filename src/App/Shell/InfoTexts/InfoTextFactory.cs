using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The text rises from the middle of the anchor's upper edge, moved by the offset in screen pixels.
public sealed record InfoTextData(string Text, Rect? Anchor, Vector2 Offset = default);

/// Floating texts that say why a press did nothing: infoTextFactory.CreateInfoText(new("Not enough cards", button.Rect))
public sealed class InfoTextFactory : KelFactory<InfoTextView>
{
    /// Above windows, tooltips and popups.
    private const int SortingOrder = 300;

    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Create("InfoTexts", SortingOrder, parent);
        canvas.CatchesTouches = false;
        canvas.Object.Add(new InfoTextFactory { Template = InfoTextView.Template, Pooled = true });
    }

    /// Null without an anchor.
    public InfoTextView? CreateInfoText(InfoTextData data)
    {
        if (data.Anchor is not { } anchor)
        {
            AppLog.LogError("[InfoTextFactory] InterfaceRect is null. Can't create info text properly.");
            return null;
        }
        if (anchor.Canvas is null)
            AppLog.LogWarning("[InfoTextFactory] Canvas is null. Can't read scale factor. Info text can show on wrong position.");
        var view = GetInstance();
        view.Play(data.Text, (anchor.ScreenArea.At(At.Top) + data.Offset) / (anchor.Canvas?.ScaleFactor ?? 1));
        return view;
    }
}

/// Mediates info texts and their triggers, in the menu and the tutorial.
public class InfoTextMenuModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<InfoTextView, InfoTextMediator>();
        BindViewToMediator<InfoTextTriggerButton, InfoTextTriggerMediator>();
    }
}

/// The same bindings for the core context, which also owns the factory.
public sealed class InfoTextModule : InfoTextMenuModule
{
    public override void BindActors()
    {
        injectionBinder.BindFromScenes<InfoTextFactory>().Shared();
        base.BindActors();
    }
}
