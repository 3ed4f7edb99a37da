using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The figure that climbs out of a spawn ring. It belongs to no entity: once it stands upright, the enemy replaces it.</summary>
internal static class Climber
{
    /// <summary>Seconds after which the ring is wide enough.</summary>
    private const float Begins = 0.15f;

    private static readonly Dictionary<NpcId, Figure> figures = EnemyLooks.All
        .Select(look => (SimulationAssets.Find<NpcConfig>(look.Path)?.npcId, look.Figure)).Where(kind => kind.npcId is not null)
        .DistinctBy(kind => kind.npcId).ToDictionary(kind => kind.npcId!.Value, kind => kind.Figure);

    /// <summary>Null for a kind that does not come out of the ground.</summary>
    public static SceneObject? Send(SceneObject ring, EventPreSpawn spawn)
    {
        if (!figures.TryGetValue(spawn.npcId, out var kind))
            return null;
        var holder = new SceneObject("Climber", ring)
        {
            LocalRotation = Angles.Euler(0, 180, 0), LocalScale = new Vector3(spawn.isChampion ? Npc.ChampionSize.ToStage() : 1),
        };
        var body = kind.Stand(holder);
        var height = kind.Height * kind.Size;
        body.LocalPosition = new Vector3(0, -height, 0);
        var (way, left) = (Show.Tweens.Sequence(body).Interval(Begins), spawn.delay.ToStage() - Begins);
        if (kind.Motions.Layers[0].Motions.Any(motion => motion.Clip == DeadMotions.Rise))
            way.Call(() =>
            {
                body.LocalPosition = default;
                body.Get<Animator>()!.SetTrigger("Spawn");
            });
        else
            way.Append(body.TweenLocalY(-0.55f * height, 0.25f * left).Ease(Eases.OutBack)).Interval(0.2f * left)
                .Append(body.TweenLocalY(-0.35f * height, 0.2f * left).Ease(Eases.OutBack)).Interval(0.15f * left)
                .Append(body.TweenLocalY(0, 0.2f * left).Ease(Eases.OutBack));
        Show.Tweens.Sequence(holder).Interval(spawn.delay.ToStage()).Call(holder.Destroy);
        return holder;
    }
}
