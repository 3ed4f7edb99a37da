namespace Cairnfall.Engine;

/// <summary>Something in a content file that cannot be accepted. Lines and columns count from 1; line 0 means the whole file.</summary>
public readonly record struct ContentFault(string File, int Line, int Column, string Reason)
{
    public override string ToString() => Line == 0 ? $"{File}: {Reason}" : $"{File}:{Line}:{Column}: {Reason}";
}

/// <summary>The content was refused. The message lists every fault, one line each.</summary>
public sealed class ContentException(IReadOnlyList<ContentFault> faults)
    : Exception($"{faults.Count} fault{(faults.Count == 1 ? "" : "s")} in the content:\n{string.Join('\n', faults)}")
{
    public IReadOnlyList<ContentFault> Faults { get; } = faults;
}
