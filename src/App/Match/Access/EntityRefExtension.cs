using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

public static class EntityRefExtension
{
    extension(EntityHandle entity)
    {
        /// Whether the entity is the local player's hero. The slot decides, because a peer may claim any player id.
        public bool IsLocalHeroEntity => KelSimulation.Game is { } game && game.PredictedFrame.TryGet<RealPlayer>(entity, out var player)
            && player.Value.IsPlayedBy(game.LocalPlayers[0]);
    }
}
