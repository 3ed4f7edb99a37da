using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>Base of the dialogs: a framed window in the middle, which its red cross or a click beside it closes.</summary>
public abstract class MenuDialog : Window
{
    private const float ButtonsHeight = 116;

    protected MenuDialog() => HideOnFadeClick = true;

    public Label TitleLabel => Frame.Title;

    protected WindowFrame Frame { get; private set; } = null!;

    /// <summary>The row at the foot. Add the main button last, so that it stands rightmost.</summary>
    protected ButtonRow Buttons => field ??= Frame.Content.AddButtonRow(ButtonSize.Dialog);

    protected abstract string Title { get; }
    protected virtual Vector2 Size => new(880, 560);

    protected internal sealed override void Build(Rect window)
    {
        Frame = window.AddWindow("Frame", Title);
        Frame.Panel.Rect.PinCenter(At.Center, 0, -20, Size.X, Size.Y);
        Frame.Title.Shrinks = true;
        BackButton = Frame.Panel.Rect.AddCross<CloseWindowButton>();
        BuildDialog(Frame.Content.AddRect("Body").Fill(0, ButtonsHeight));
        EnterButton ??= BackButton;
    }

    /// <summary>The body lies between the title and the buttons; a dialog without buttons uses Frame.Content.</summary>
    protected abstract void BuildDialog(Rect body);

    /// <summary>Fills the body with a well: the picture on the left, on rays, and the returned room for words on the right.</summary>
    protected static (Picture Picture, Rect Words) AddPictureAndWords(Rect body, Icon? icon, float pictureWidth = 300)
    {
        var well = body.AddWell();
        var left = well.AddRect("Left").PinCenter(At.Left, pictureWidth / 2 + 16, 0, pictureWidth, pictureWidth);
        left.AddRays(Palette.Golden.WithAlpha(0.5f)).Rect.Fill(-16, -16, -16, -16);
        left.AddGlow(Palette.Golden.WithAlpha(0.4f)).Rect.Fill(20, 20, 20, 20);
        var picture = left.AddPicture("Picture", icon);
        picture.Rect.Fill(24, 24, 24, 24);
        return (picture, well.AddRect("Words").Fill(pictureWidth + 40, MenuLayout.Gap, 32, MenuLayout.Gap));
    }
}
