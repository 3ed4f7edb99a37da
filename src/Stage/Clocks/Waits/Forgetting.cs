namespace Cairnfall.Stage;

public static class Forgetting
{
    /// <summary>Fire and forget: an exception is logged and never reaches the caller; a cancelled task ends silently.</summary>
    public static async void Forget(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception exception)
        {
            Show.Log.Exception(exception, "Unobserved failure");
        }
    }
}
