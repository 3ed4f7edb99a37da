namespace Cairnfall.App.Shell;

/// <summary>The sizes that buttons come in, in canvas units, each with the height of its text.</summary>
public readonly record struct ButtonSize(float Width, float Height, float Text)
{
    /// <summary>In the row at the foot of a dialog.</summary>
    public static readonly ButtonSize Dialog = new(300, 88, 32);

    /// <summary>The orange button at the lower right of a screen.</summary>
    public static readonly ButtonSize Main = new(440, 132, 48);

    /// <summary>To the left of the main button.</summary>
    public static readonly ButtonSize Second = new(320, 104, 36);

    /// <summary>The only button of a celebration or of a match's end.</summary>
    public static readonly ButtonSize Celebration = new(440, 112, 40);

    /// <summary>The red cross on a dialog's corner.</summary>
    public static readonly ButtonSize Cross = new(72, 72, 28);
}
