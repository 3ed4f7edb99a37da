using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

public enum ReadOperationStatus { None, Success, NotExist, Failed }

/// <summary>How an operation of the realtime database ended.</summary>
public record DatabaseCallback<TStatus>(TStatus Status, string? Error = null);

public record DatabaseWriteCallback(WriteOperationStatus Status, string? Error = null)
    : DatabaseCallback<WriteOperationStatus>(Status, Error);

/// <summary>Key is the new child's reference as text.</summary>
public sealed record DatabaseAddCallback(WriteOperationStatus Status, string? Error = null, string? Key = null)
    : DatabaseCallback<WriteOperationStatus>(Status, Error);

public sealed record DatabaseReadCallback<T>(ReadOperationStatus Status, string? Error = null, T? Result = default)
    : DatabaseCallback<ReadOperationStatus>(Status, Error);

/// <summary>All children of one place.</summary>
public sealed record DatabaseQuery(DatabaseReference Parent);
