using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

public static class EntityRefExtension
{
    extension(EntityHandle entity)
    {
        /// <summary>Decided by the player's slot, because a peer may claim any player id.</summary>
        public bool IsLocalHeroEntity => KelSimulation.Game is { } game && game.PredictedFrame.TryGet<RealPlayer>(entity, out var player)
            && player.Value.IsPlayedBy(game.LocalPlayers[0]);
    }
}
