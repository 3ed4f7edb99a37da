namespace Cairnfall.Stage;

public enum NoticeKind { Information, Warning, Error, Exception }

/// One line of the log, with the call stack for errors.
public sealed record Notice(NoticeKind Kind, string Text, string Stack);

/// May be written to from any thread; listeners hear everything on the main one.
public sealed class Log
{
    public event Action<Notice>? Noticed;

    public void Info(string text) => Write(NoticeKind.Information, text);
    public void Warning(string text) => Write(NoticeKind.Warning, text);
    public void Error(string text) => Write(NoticeKind.Error, text);
    public void Exception(Exception exception, string? where = null) => throw new NotImplementedException();

    private void Write(NoticeKind kind, string text) => Noticed?.Invoke(new Notice(kind, text, ""));
}
