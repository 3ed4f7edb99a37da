namespace Cairnfall.App.Shell;

/// One thing that a class asks for: a parameter of its constructor, or an [Inject] field.
internal sealed record Asked(Type Type, string? Name, bool IsOptional);
