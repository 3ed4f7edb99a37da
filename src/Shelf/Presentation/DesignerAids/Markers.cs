using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Marks a canvas group that a recording should leave out. It has no behaviour.</summary>
public sealed class HideCanvasGroupInRecordMode : Behaviour;

/// <summary>Names the list in which a test page shows log lines. It has no behaviour.</summary>
public sealed class UIState : Behaviour
{
    public ScrollView? LogScroller { get; init; }
}

/// <summary>An editor shows the value but does not let it be changed.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ReadOnlyAttribute : Attribute;

/// <summary>An editor offers to find the asset whose GUID is the value.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PingGUIDAttribute : Attribute;
