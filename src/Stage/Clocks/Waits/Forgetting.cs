namespace Cairnfall.Stage;

public static class Forgetting
{
    /// Lets it run. A failure becomes one line in the log and never reaches the starter; a cancelled task ends silently.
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
