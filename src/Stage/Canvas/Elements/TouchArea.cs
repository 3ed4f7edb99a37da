namespace Cairnfall.Stage;

/// Draws nothing and catches every touch on its rectangle.
public sealed class TouchArea : Graphic
{
    public TouchArea() => CatchesTouches = true;
}
