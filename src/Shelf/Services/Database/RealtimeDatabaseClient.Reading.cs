/*
 * Reads single records and lists of children from the realtime database and turns their JSON into
 * objects. Both Read overloads go through Get, which starts the operation and, on completion,
 * passes the snapshot to ReadRecord or ReadChildren. Their outcome reaches the caller as a
 * DatabaseReadCallback: Success with a result, NotExist for absent data, or Failed with an error
 * text. Failures before the operation starts take the path through FailEarly instead.
 * TryDeserializeEventArguments stands apart and serves listeners, which receive a value without
 * asking for it.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

public static partial class RealtimeDatabaseClient
{
    public static void Read<T>(DatabaseReference? dbRef, Action<DatabaseReadCallback<T>>? callback)
    {
        // A missing reference is reported through the callback like other failures, so the caller
        // needs no separate check.
        if (dbRef is null)
            FailEarly($"Read Error. Database reference is null. Document type:{typeof(T)}", callback);
        else
            Get("Read", typeof(T), dbRef, ReadRecord<T>, callback);
    }

    public static void Read<T>(DatabaseQuery? query, Action<DatabaseReadCallback<List<T>>>? callback)
    {
        if (query is null)
            FailEarly($"Query Error. Query is null. Document type:{typeof(T)}", callback);
        else
            Get("Query", typeof(T), query.Parent, ReadChildren<T>, callback);
    }

    /// <summary>Turns the notice of a changed value into a record.</summary>
    public static bool TryDeserializeEventArguments<T>(ValueChangedEventArgs? args, [NotNullWhen(true)] out T? data)
    {
        data = default;
        if (args is null || args.DatabaseError is not null)
        {
            AppLog.LogError(args?.DatabaseError ?? "Arguments are null.", LogTag.Database);
            return false;
        }
        try
        {
            data = Json.Read<T>(args.Snapshot?.RawJson);
            // The text is tested as well as the data, because for a value type such as int the
            // default is not null and would pass as a real value. An absent value gives false
            // without a log entry.
            return args.Snapshot?.RawJson is { Length: > 0 } && data is not null;
        }
        catch (JsonException exception)
        {
            AppLog.LogError($"Deserialize event arguments. Exception during parse json to object.{exception}", LogTag.Database);
            return false;
        }
    }

    /// <summary>
    /// The type is passed separately because T is the result type, which for a query is the list
    /// and not the record named in the log.
    /// </summary>
    private static void Get<T>(string kind, Type type, DatabaseReference at, Func<DataSnapshot?, DatabaseReadCallback<T>> read,
        Action<DatabaseReadCallback<T>>? callback)
    {
        try
        {
            // The Database property throws when the cloud is not initialised; inside the try this
            // becomes a Failed result instead of an exception for the caller.
            Database.Get(at, Complete);
        }
        catch (Exception exception)
        {
            var line = $"{kind} exception. Exception during run async {kind.ToLowerInvariant()}. Type:{type}\n{exception}";
            FailEarly(line, callback, exception);
        }

        void Complete(DatabaseTask task)
        {
            if (task.IsCancelled)
                return;
            if (task.Error is null)
                AppLog.Log($"{kind} task success. TaskId:{task.Id}.", LogTag.Database);
            var result = task.Error is null
                ? read(task.Snapshot)
                : Fail<T>($"{kind} task with id:{task.Id} faulted. Data type:{type}\n{task.Error}", task.Error);
            callback?.Invoke(result);
        }
    }

    private static DatabaseReadCallback<T> ReadRecord<T>(DataSnapshot? snapshot)
    {
        if (snapshot is null)
            return Missing<T>($"Snapshot '{typeof(T)}' is null!");
        // No JSON at this place means that nothing is stored there, which is an ordinary outcome
        // and not a failure.
        if (snapshot.RawJson is null)
            return Missing<T>($"Data '{typeof(T)}' with key '{snapshot.Reference.Key}' doesn't exist!");
        try
        {
            return new(ReadOperationStatus.Success, Result: Parse<T>(snapshot));
        }
        catch (JsonException exception)
        {
            const string failure = "Read task callback. Exception during converting document ot object.\n ";
            return Fail<T>($"{failure}Type:{typeof(T)} Key:{snapshot.Reference.Key}\n{exception}", exception);
        }
    }

    private static DatabaseReadCallback<List<T>> ReadChildren<T>(DataSnapshot? snapshot)
    {
        try
        {
            // The list is filled here, inside the try, so a JsonException from Parse is caught
            // below. One unreadable child therefore fails the whole query, while children without
            // text are skipped.
            List<T> records = [.. (snapshot?.Children ?? []).Where(child => child.RawJson is { Length: > 0 }).Select(Parse<T>)];
            return records.Count > 0
                ? new(ReadOperationStatus.Success, Result: records)
                : Missing<List<T>>($"No matching documents of type'{typeof(T)}'.");
        }
        catch (JsonException exception)
        {
            const string failure = "Query task callback. Exception during parse json to array.\n ";
            return Fail<List<T>>($"{failure}Type:{typeof(T)} Key:{snapshot?.Reference.Key}\n{exception}", exception);
        }
    }

    /// <summary>The record remembers where it came from, so that a later write goes to the same place.</summary>
    private static T Parse<T>(DataSnapshot snapshot)
    {
        var record = Json.Read<T>(snapshot.RawJson)!;
        (record as IRealtimeData)?.Reference = snapshot.Reference;
        return record;
    }

    /// <summary>
    /// Absent data is logged as plain information, and the same line goes to the caller as the
    /// error text.
    /// </summary>
    private static DatabaseReadCallback<T> Missing<T>(string line)
    {
        AppLog.Log(line, LogTag.Database);
        return new(ReadOperationStatus.NotExist, line);
    }

    /// <summary>
    /// The log gets the line with its context; the caller gets the exception's text, or the line
    /// when there is no exception.
    /// </summary>
    private static DatabaseReadCallback<T> Fail<T>(string line, Exception? exception)
    {
        AppLog.LogError(line, LogTag.Database);
        return new(ReadOperationStatus.Failed, exception?.ToString() ?? line);
    }

    /// <summary>
    /// Logs at once but defers the callback, so that it does not run before the calling method has
    /// returned.
    /// </summary>
    private static void FailEarly<T>(string line, Action<DatabaseReadCallback<T>>? callback, Exception? exception = null)
    {
        var result = Fail<T>(line, exception);
        Reply.Later(() => callback?.Invoke(result));
    }
}
