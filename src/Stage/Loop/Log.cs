using System.Collections.Concurrent;

namespace Cairnfall.Stage;

public enum NoticeKind { Information, Warning, Error, Exception }

/// One line of the log.
public sealed record Notice(NoticeKind Kind, string Text, string Stack);

/// May be written to from any thread; listeners hear everything on the main one, lines of others in step 1 of a frame.
public sealed class Log
{
    private readonly ConcurrentQueue<Notice> fromElsewhere = new();

    public event Action<Notice>? Noticed;

    internal int HomeThread { get; set; }

    public void Info(string text) => Write(NoticeKind.Information, text);
    public void Warning(string text) => Write(NoticeKind.Warning, text);
    public void Error(string text) => Write(NoticeKind.Error, text);

    /// Where: the class that failed.
    public void Exception(Exception exception, string? where = null)
        => Write(NoticeKind.Exception, where is null ? exception.ToString() : $"{where}: {exception}");

    internal void HearOthers()
    {
        while (fromElsewhere.TryDequeue(out var notice))
            Tell(notice);
    }

    /// Calls every handler; one that fails becomes a line and stops none of the others.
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
            Console.Error.WriteLine(text);
        var notice = new Notice(kind, text, Noticed is null ? "" : Environment.StackTrace);
        if (Environment.CurrentManagedThreadId == HomeThread)
            Tell(notice);
        else
            fromElsewhere.Enqueue(notice);
    }

    /// A listener that fails must not be logged: it would hear that, too.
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
                Console.Error.WriteLine(exception);
            }
        }
    }
}
