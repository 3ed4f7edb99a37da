using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// Marks a canvas group that a recording should leave out. It has no behaviour.
public sealed class HideCanvasGroupInRecordMode : Behaviour;

/// Names the list in which a test page shows log lines. It has no behaviour.
public sealed class UIState : Behaviour
{
    public ScrollView? LogScroller { get; init; }
}

/// An editor shows the value but does not let it be changed.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyAttribute : Attribute;

/// An editor offers to find the asset whose GUID is the value.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PingGUIDAttribute : Attribute;
