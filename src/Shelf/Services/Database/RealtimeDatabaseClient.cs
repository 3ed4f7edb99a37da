/*
 * Starts writes to the realtime database and reports how they ended. Write, Update and Push each
 * create a WriteReport, let it check the arguments with Accepts, and start the operation through
 * its Start method. From there either Complete receives the finished task or FailEarly handles a
 * write that could not begin, and both end in the report delegate given to the constructor. That
 * delegate turns the error text into the caller's callback type, with null standing for success.
 */
using System.Diagnostics.CodeAnalysis;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>
/// Writes records to the realtime database as JSON and reads them back. Each operation reports once, in a later frame; one that
/// was cancelled reports nothing.
/// </summary>
public static partial class RealtimeDatabaseClient
{
    private const string WriteException = "Write exception. Exception during run async write.";

    /// <summary>
    /// Throws instead of returning null; the operations read it within a try, so the caller gets a
    /// failed result.
    /// </summary>
    private static IRealtimeDatabase Database => CloudRefs.Database ?? throw new InvalidOperationException("The cloud is not initialised.");

    /// <summary>
    /// With printErrors false neither success nor failure of the task is logged, and without a
    /// callback nobody is told of a failure.
    /// </summary>
    public static void WriteAndForget(DatabaseReference? dbRef, object? data) => Write(dbRef, data, null, printErrors: false);

    public static void Write(DatabaseReference? dbRef, object? data, Action<DatabaseWriteCallback>? callback, bool printErrors = true)
    {
        var report = new WriteReport("Write", printErrors, error => callback?.Invoke(new(StatusOf(error), error)));
        // The JSON is made inside the delegate, so a value that cannot be serialised is caught by
        // Start and reported like a database error.
        if (report.Accepts("Write", dbRef, data))
            report.Start(WriteException, data, printErrors, () => Database.Set(dbRef, Json.Write(data), report.Complete));
    }

    public static void UpdateAndForget(DatabaseReference? dbRef, IReadOnlyDictionary<string, object?>? data)
        => Update(dbRef, data, null, printErrors: false);

    /// <summary>Sets the children that the keys name.</summary>
    public static void Update(DatabaseReference? dbRef, IReadOnlyDictionary<string, object?>? data,
        Action<DatabaseWriteCallback>? callback, bool printErrors = true)
    {
        var report = new WriteReport("Write", printErrors, error => callback?.Invoke(new(StatusOf(error), error)));
        if (!report.Accepts("Update", dbRef, data))
            return;
        // Each value becomes JSON on its own under its key. For the keys "a" and "b" two texts are
        // sent, and other children are not part of the update.
        report.Start(WriteException, data, logs: true,
            () => Database.Update(dbRef, data.ToDictionary(child => child.Key, child => Json.Write(child.Value)), report.Complete));
    }

    /// <summary>Writes under a generated key. Returns the new child, or null when the write cannot start.</summary>
    public static DatabaseReference? Push(DatabaseReference? dbRef, object? data, Action<DatabaseAddCallback>? callback)
    {
        // The key exists before the write starts, so the child can be returned at once. A null
        // reference gives a null child, which Accepts then refuses.
        var child = dbRef?.Push();
        var report = new WriteReport("Push", printErrors: true,
            error => callback?.Invoke(new(StatusOf(error), error, error is null ? $"{child}" : null)));
        // True only says that the operation began. A task that fails later is reported through the
        // callback, although the caller already holds the child.
        var hasStarted = report.Accepts("Push", child, data) && report.Start("Push exception. Exception during run async write.", data,
            logs: true, () => Database.Set(child, Json.Write(data), report.Complete));
        return hasStarted ? child : null;
    }

    private static WriteOperationStatus StatusOf(string? error)
        => error is null ? WriteOperationStatus.Success : WriteOperationStatus.Failed;

    /// <summary>Logs the steps of one write and reports its error text, or null for success.</summary>
    private sealed class WriteReport(string kind, bool printErrors, Action<string?> report)
    {
        /// <summary>
        /// The attributes tell the compiler that both arguments are not null after true. On false
        /// the failure has already been queued for the callback, so the caller must simply stop.
        /// </summary>
        public bool Accepts(string operation, [NotNullWhen(true)] DatabaseReference? dbRef, [NotNullWhen(true)] object? data)
        {
            if (dbRef is not null && data is not null)
                return true;
            // Null data is named first, because the other message needs the value's type.
            var error = data is null
                ? $"{operation} Error. Saved value is null."
                : $"{operation} Error. Database reference is null. Value type:{data.GetType()}";
            FailEarly(error, error, printErrors);
            return false;
        }

        /// <summary>
        /// False means that the delegate threw and the failure is queued for the callback; Complete
        /// is meant for operations that did begin.
        /// </summary>
        public bool Start(string failure, object data, bool logs, Action start)
        {
            try
            {
                start();
                return true;
            }
            catch (Exception exception)
            {
                FailEarly($"{failure} Type:{data.GetType()}\n{exception}", exception.ToString(), logs);
                return false;
            }
        }

        /// <summary>
        /// Handed to the database as the completion callback. A cancelled task ends here without a
        /// report.
        /// </summary>
        public void Complete(DatabaseTask task)
        {
            if (task.IsCancelled)
                return;
            if (printErrors && task.Error is null)
                AppLog.Log($"{kind} task success. TaskId:{task.Id}.", LogTag.Database);
            else if (printErrors)
                AppLog.LogError($"{kind} task with id:{task.Id} faulted.\n{task.Error}", LogTag.Database);
            report(task.Error?.ToString());
        }

        /// <summary>
        /// The log line and the error differ when an exception was caught: the line adds the
        /// operation and the value's type, while the callback gets the exception's text.
        /// </summary>
        private void FailEarly(string line, string error, bool logs)
        {
            if (logs)
                AppLog.LogError(line, LogTag.Database);
            Reply.Later(() => report(error));
        }
    }
}
