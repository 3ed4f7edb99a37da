using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>The text rises from the middle of the anchor's upper edge, moved by the offset in screen pixels.</summary>
public sealed record InfoTextData(string Text, Rect? Anchor, Vector2 Offset = default);

/// <summary>Floating texts that say why a press did nothing: infoTextFactory.CreateInfoText(new("Not enough cards", button.Rect))</summary>
public sealed class InfoTextFactory : KelFactory<InfoTextView>
{
    /// <summary>Above windows, tooltips and popups.</summary>
    private const int SortingOrder = 300;

    public static void Create(SceneObject parent)
    {
        var canvas = Canvas.Create("InfoTexts", SortingOrder, parent);
        canvas.CatchesTouches = false;
        canvas.Object.Add(new InfoTextFactory { Template = InfoTextView.Template, Pooled = true });
    }

    /// <summary>Null without an anchor.</summary>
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

/// <summary>Mediates info texts and their triggers, in the menu and the tutorial.</summary>
public class InfoTextMenuModule : ContextModule
{
    public override void BindActors()
    {
        BindViewToMediator<InfoTextView, InfoTextMediator>();
        BindViewToMediator<InfoTextTriggerButton, InfoTextTriggerMediator>();
    }
}

/// <summary>Binds info texts and their triggers for the core context, which also owns the factory.</summary>
public sealed class InfoTextModule : InfoTextMenuModule
{
    public override void BindActors()
    {
        injectionBinder.BindFromScenes<InfoTextFactory>().Shared();
        base.BindActors();
    }
}
