using System.Numerics;
using Cairnfall.Engine;
using Cairnfall.Sim;

namespace Cairnfall.App.Match;

/// Converts between the simulation's fixed-point numbers and the stage's floats.
public static class StageNumbers
{
    private const float One = 1 << Fixed.FractionBits;

    extension(Fixed number)
    {
        public float ToStage() => number.Raw / One;

        /// Truncates towards zero.
        public static Fixed FromStage(float seen) => Fixed.FromRaw((long)(seen * One));
    }

    extension(FixedVec3 place)
    {
        public Vector3 ToStage() => new(place.X.ToStage(), place.Y.ToStage(), place.Z.ToStage());
    }

    extension(FixedVec2 way)
    {
        public Vector2 ToStage() => new(way.X.ToStage(), way.Y.ToStage());
        public static FixedVec2 FromStage(Vector2 seen) => new(Fixed.FromStage(seen.X), Fixed.FromStage(seen.Y));
    }

    extension(FixedQuat turn)
    {
        public Quaternion ToStage() => new(turn.X.ToStage(), turn.Y.ToStage(), turn.Z.ToStage(), turn.W.ToStage());
    }

    extension(EntityHandle entity)
    {
        /// Whether the entity is the local player's hero. The slot decides, because a peer may claim any player id.
        public bool IsLocalHeroEntity => KelSimulation.Game is { } game && game.PredictedFrame.TryGet<RealPlayer>(entity, out var player)
            && player.Value.IsPlayedBy(game.LocalPlayers[0]);
    }
}
