using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// Marks a canvas group that a recording should leave out. It has no behaviour.
public sealed class HideCanvasGroupInRecordMode : Behaviour;

/// Names the list in which a test page shows log lines. It has no behaviour.
public sealed class UIState : Behaviour
{
    public ScrollView? LogScroller { get; init; }
}
