namespace Cairnfall.Stage;

/// <summary>Draws nothing and catches every touch on its rectangle.</summary>
public sealed class TouchArea : Graphic
{
    public TouchArea() => CatchesTouches = true;
}
