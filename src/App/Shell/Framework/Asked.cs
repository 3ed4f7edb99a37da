namespace Cairnfall.App.Shell;

/// <summary>One thing that a class asks for: a parameter of its constructor, or an [Inject] field.</summary>
internal sealed record Asked(Type Type, string? Name, bool IsOptional);
