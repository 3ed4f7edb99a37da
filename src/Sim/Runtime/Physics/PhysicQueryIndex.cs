namespace Cairnfall.Sim;

/// <summary>A query that was filed for this tick's physics step. The answer can be read in that tick only.</summary>
public partial struct PhysicQueryIndex
{
    /// <summary>-1 after clearing, -2 when a query is wanted but not filed yet.</summary>
    public int _index;

    /// <summary>The tick in which the query was filed.</summary>
    public int frame;

    private const int Cleared = -1;
    private const int Scheduled = -2;

    /// <summary>A query is wanted; the next step before physics files it.</summary>
    public readonly bool IsScheduled => _index == Scheduled;

    public void Clear() => (_index, frame) = (Cleared, 0);
    public void Schedule() => _index = Scheduled;
    public void SetIndex(Frame frame, int index) => (_index, this.frame) = (index, frame.Number);

    /// <summary>True only in the tick in which the query was filed. Asking later logs that the result is lost.</summary>
    public readonly bool IsReadyToRead(Frame frame)
    {
        if (_index < 0 || this.frame == 0)
            return false;
        if (this.frame < frame.Number)
            SimLog.LogError("This index will never be ready to read as it missed it's read timeframe!");
        return this.frame == frame.Number;
    }

    public readonly int VerboseRead(Frame frame)
    {
        if (!IsReadyToRead(frame))
            SimLog.LogError("Getting index not ready to read! This will be disastrous.");
        return _index;
    }
}
