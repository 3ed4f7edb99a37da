using Cairnfall.App.Shell;

namespace Cairnfall.App.Save;

public sealed class DateTimeResponse
{
    public DateTime dateTime;
}

/// <summary>Asks the server for its time and sets the clock. The caller's handler runs first and still sees the old time.</summary>
public sealed class SyncTimeFunction : RestFunction<DateTimeResponse>
{
    protected override string FunctionUrl => FunctionsConst.GET_SERVER_TIME;

    /// <summary>An answer without a date would set the clock to the year 1.</summary>
    protected override bool IsComplete(DateTimeResponse data) => data.dateTime != default;

    protected override void HandleResponse(DateTimeResponse data)
    {
        base.HandleResponse(data);
        AppLog.Log($"Received server time: {data.dateTime}", Tag);
        ServerTime.UpdateTime(data.dateTime);
    }
}
