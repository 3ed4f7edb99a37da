namespace Cairnfall.Stage;

/// One thread beside the main one. It makes plain data; the main thread takes it over in step 1 of a later frame,
/// at most 4 ms a frame.
public sealed class Worker
{
    public void Make<T>(Func<T> make, Action<T> take) => throw new NotImplementedException();
}
