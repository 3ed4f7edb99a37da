using Cairnfall.App.Shell;

namespace Cairnfall.App.Meta;

/// An island is completed with so many trophies.
public sealed record IslandViewConfig(int MaxTrophies);

public sealed record WorldViewConfig(IReadOnlyList<IslandViewConfig> Islands)
{
    public int MaxTrophies => Islands.Select(island => island.MaxTrophies).DefaultIfEmpty().Max();
}

/// The worlds of the map with their islands, in the order in which they are reached.
public sealed class MapViewConfig : AbstractConfig
{
    public IReadOnlyList<WorldViewConfig> Worlds { get; init; } =
    [
        new([new(10), new(30), new(60), new(100), new(150)]),
        new([new(220), new(300), new(400), new(520), new(660)]),
        new([new(820), new(1000), new(1200), new(1450), new(1700)]),
    ];
}
