namespace Cairnfall.App.Shell;

/// The sizes that buttons come in, in canvas units, each with the height of its text.
public readonly record struct ButtonSize(float Width, float Height, float Text)
{
    /// In the row at the foot of a dialog.
    public static readonly ButtonSize Dialog = new(300, 88, 32);

    /// The orange button at the lower right of a screen.
    public static readonly ButtonSize Main = new(440, 132, 48);

    /// To the left of the main button.
    public static readonly ButtonSize Second = new(320, 104, 36);

    /// The only button of a celebration or of a match's end.
    public static readonly ButtonSize Celebration = new(440, 112, 40);

    /// The red cross on a dialog's corner.
    public static readonly ButtonSize Cross = new(72, 72, 28);
}
