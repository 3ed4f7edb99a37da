using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A picture of every kind of enemy, for bounties, quests and the boss bar.</summary>
public static class EnemyPictures
{
    private static readonly Dictionary<FrogSkin, Still> frogs = FrogSkin.All.ToDictionary(skin => skin, skin => Whole(Frog.Queen(skin)));

    private static readonly Dictionary<NpcId, Still> kinds = new(EnemyLooks.All.SelectMany(PicturesOf))
    {
        [NpcId.TrollBoss] = Whole(Troll.Figure with { Model = Troll.Portrait }),
        [NpcId.FrogBoss] = frogs[FrogSkin.Stone],
        [NpcId.FrogBossContainer] = frogs[FrogSkin.Stone],
    };

    public static IEnumerable<NpcId> Kinds => kinds.Keys;

    /// <summary>The element chooses a frog's skin. Null for an id that names no enemy.</summary>
    public static Still? Of(NpcId kind, DamageType element = DamageType.None)
        => kind is NpcId.FrogBoss or NpcId.FrogBossContainer ? frogs[FrogBossEntityView.SkinOf(element)] : kinds.GetValueOrDefault(kind);

    /// <summary>None for the minion of a gravesinger, which no bounty and no quest asks for.</summary>
    private static IEnumerable<KeyValuePair<NpcId, Still>> PicturesOf(EnemyLook look)
        => SimulationAssets.Find<NpcConfig>(look.Path) is { elements.IsNone: false } enemy
            ? [new(enemy.npcId, look.Cut > 0 ? Bust(look.Figure, look.Cut, look.Turn) : Whole(look.Figure))]
            : [];

    private static Still Whole(Figure figure) => new(set => figure.Stand(set)) { Turn = 168, Down = 22, Outline = 3 };
    private static Still Bust(Figure figure, float cut, float turn)
        => new(set => figure.Stand(set)) { Turn = turn, Down = 18, Cut = cut, IsRound = true, Outline = 3 };
}
