namespace Cairnfall.Sim;

/// <summary>Refuses enemies that would fill the way where they appear. It needs colliders, so it runs when all content is loaded.</summary>
internal static class BodyCheck
{
    /// <summary>The radius of the widest body that leaves room to pass on a way of one cell, in units.</summary>
    private static readonly Fixed Slim = Fixed.Half;

    public static void Run(ModulePlan plan, AllNpcsCollection enemies, ContentCheck check)
    {
        foreach (var who in plan.Spawners.Where(spawner => plan.IsNarrowAt(spawner.Place)).Select(spawner => spawner.Who).Distinct())
        {
            if (who.Kinds.Any(kind => RadiusOf(enemies.GetNpcConfig(kind.id, kind.isChampion), check.Assets) > Slim))
                check.Refuse($"{who.Letter} is too big for a way of one cell");
        }
    }

    private static Fixed RadiusOf(NpcConfigRefWithInfo? row, AssetDatabase assets) =>
        row != null && assets.Find(row.npcConfigRef) is { } config
            ? assets.Find(config.prototype)?.Find<SimCollider_Prototype>()?.Shape.BoundingRadius ?? 0
            : 0;
}
