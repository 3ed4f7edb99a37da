using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A picture of every kind of enemy, for bounties, quests and the boss bar.
public static class EnemyPictures
{
    private static readonly Dictionary<FrogSkin, Still> frogs = FrogSkin.All.ToDictionary(skin => skin, skin => Whole(Frog.Queen(skin)));

    private static readonly Dictionary<NpcId, Still> kinds = new()
    {
        [NpcId.Skeleton] = Bust(Skeleton.Figure, .36f),
        [NpcId.SkeletonMage] = Bust(SkeletonMage.Figure, .36f),
        [NpcId.SpearMan] = Bust(SpearMan.Figure, .28f, turn: 150),
        [NpcId.Sniper] = Bust(Sniper.Figure, .28f),
        [NpcId.Giant] = Whole(Giant.Figure),
        [NpcId.BallisticMan] = Bust(BallisticMan.Figure, .16f),
        [NpcId.Kamikaze] = Whole(Kamikaze.Figure),
        [NpcId.Lancer] = Bust(Lancer.Figure, .26f),
        [NpcId.Assassin] = Bust(Assassin.Figure, .22f),
        [NpcId.Shield] = Bust(Shield.Figure, .16f, turn: 135),
        [NpcId.Shaman] = Bust(Gravesinger.Figure, .26f),
        [NpcId.KurhanSpawnerNpc] = Whole(Barrow.Figure),
        [NpcId.Treant] = Bust(Treant.Figure, .24f),
        [NpcId.IMP] = Whole(Imp.Figure),
        [NpcId.TrollBoss] = Whole(Troll.Figure with { Model = Troll.Portrait }),
        [NpcId.FrogBoss] = frogs[FrogSkin.Stone],
        [NpcId.FrogBossContainer] = frogs[FrogSkin.Stone],
    };

    public static IEnumerable<NpcId> Kinds => kinds.Keys;

    /// The element chooses a frog's skin. Null for an id that names no enemy.
    public static Still? Of(NpcId kind, DamageType element = DamageType.None)
        => kind is NpcId.FrogBoss or NpcId.FrogBossContainer ? frogs[FrogBossEntityView.SkinOf(element)] : kinds.GetValueOrDefault(kind);

    private static Still Whole(Figure figure) => new(set => figure.Stand(set)) { Turn = 168, Down = 22, Outline = 3 };
    private static Still Bust(Figure figure, float cut, float turn = 168)
        => new(set => figure.Stand(set)) { Turn = turn, Down = 18, Cut = cut, Outline = 3 };
}
