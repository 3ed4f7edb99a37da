using Raylib_cs;

namespace Cairnfall.Stage;

/// Detects a click that began and ended between two frames, as trackpads send it and the library forgets it. Every press changes
/// the library's gesture, so each frame plants a gesture that nothing else produces and checks whether it is still there. The
/// button is unknown and counts as the left one.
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
        wasDown = isDown;
        planted = !isDown;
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
