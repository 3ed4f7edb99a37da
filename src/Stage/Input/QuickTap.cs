using Raylib_cs;

namespace Cairnfall.Stage;

/// Notices a click that began and ended between two frames, as trackpads send it: the library forgets such a press.
/// Its gesture does change with every press, though; so one is planted each frame that nothing else leaves or brings about.
/// Which button it was cannot be told: it counts as the left one.
internal sealed unsafe class QuickTap
{
    private const uint SetGesture = 17;
    private const Gesture Planted = Gesture.Drag;

    private bool planted;
    private bool wasDown;

    public bool HappenedUnseen()
    {
        var isDown = false;
        for (var button = MouseButton.Left; button <= MouseButton.Back; button++)
            isDown |= Raylib.IsMouseButtonDown(button);
        var unseen = planted && !isDown && !wasDown && Raylib.GetGestureDetected() != Planted;
        (wasDown, planted) = (isDown, !isDown);
        if (!isDown)
            Plant();
        return unseen;
    }

    private static void Plant()
    {
        var play = new AutomationEvent { Type = SetGesture };
        play.Params[0] = (int)Planted;
        Raylib.PlayAutomationEvent(play);
    }
}
