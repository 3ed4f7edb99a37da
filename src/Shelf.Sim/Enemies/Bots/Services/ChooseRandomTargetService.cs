using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.Shelf;

/// <summary>Chooses a random target among the enemies that can be attacked. Draws a random number only when there is one.</summary>
public sealed class ChooseRandomTargetService(BlackboardKey<EntityHandle> outTargetEntity, BlackboardKey<Fixed> outDistance)
    : TreeService<BTContext>
{
    public override void OnUpdate(in TreeUpdate tree, in BTContext mind)
    {
        using var attackable = tree.Frame.Rent<VisionSensorData>();
        foreach (ref readonly var enemy in BotVision.Of(tree))
        {
            if (enemy.isPossibleToAttack)
                attackable.Add(enemy);
        }
        var target = attackable.Count > 0 ? attackable.Items[mind.Bot.rng.NextInt(0, attackable.Count)] : default;
        tree.Set(outTargetEntity, target.entityRef);
        tree.Set(outDistance, FixedVec3.Distance(mind.Position, target.enemyPosition));
    }
}
