using System.Collections.Concurrent;

namespace Cairnfall.Stage;

public enum NoticeKind { Information, Warning, Error, Exception }

/// <summary>One line of the log.</summary>
public sealed record Notice(NoticeKind Kind, string Text, string Stack);

/// <summary>Writable from any thread. Listeners run on the main thread; lines from other threads reach them in step 1 of a frame.</summary>
public sealed class Log
{
    private readonly ConcurrentQueue<Notice> fromElsewhere = new();

    public event Action<Notice>? Noticed;

    internal int HomeThread { get; set; }

    public void Info(string text) => Write(NoticeKind.Information, text);
    public void Warning(string text) => Write(NoticeKind.Warning, text);
    public void Error(string text) => Write(NoticeKind.Error, text);

    /// <summary>`where` names the class that failed.</summary>
    public void Exception(Exception exception, string? where = null)
        => Write(NoticeKind.Exception, where is null ? exception.ToString() : $"{where}: {exception}");

    internal void HearOthers()
    {
        while (fromElsewhere.TryDequeue(out var notice))
            Tell(notice);
    }

    /// <summary>Calls every handler; an exception is logged and does not stop the others.</summary>
    internal void Run(Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler();
            }
            catch (Exception exception)
            {
                Exception(exception, ClassOf(handler));
            }
        }
    }

    internal void Run<T>(Action<T>? handlers, T value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(value);
            }
            catch (Exception exception)
            {
                Exception(exception, ClassOf(handler));
            }
        }
    }

    private static string? ClassOf(Delegate handler) => handler.Method.DeclaringType?.FullName;

    private void Write(NoticeKind kind, string text)
    {
        if (kind != NoticeKind.Information)
            Console.Error.TryWriteLine(text);
        var notice = new Notice(kind, text, Noticed is null ? "" : Environment.StackTrace);
        if (Environment.CurrentManagedThreadId == HomeThread)
            Tell(notice);
        else
            fromElsewhere.Enqueue(notice);
    }

    /// <summary>A listener's exception must not be logged: the listener would be called with it again.</summary>
    private void Tell(Notice notice)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(Noticed))
        {
            try
            {
                listener(notice);
            }
            catch (Exception exception)
            {
                Console.Error.TryWriteLine(exception.ToString());
            }
        }
    }
}
