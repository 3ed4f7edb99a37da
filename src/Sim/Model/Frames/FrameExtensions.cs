namespace Cairnfall.Sim;

/// <summary>Queries about the match that rules in all folders use.</summary>
public static class FrameExtensions
{
    extension(Frame frame)
    {
        public bool IsGameEnded => frame.Global.gameOver;

        /// <summary>There is a second hero, human or bot.</summary>
        public bool IsCoopGame => frame.Global.totalHeroCount > 1;

        /// <summary>The match clock, for a timestamp where 0 means "not set". A hero can join before the clock first advances.</summary>
        public Fixed NonZeroTime => Fixed.Max(frame.Global.simulationTime, Fixed.FromRaw(1));

        public int BaseDifficultyLevel => frame.RuntimeConfig.difficulty.baseLevel;

        /// <summary>Pauses every system except those that can end the pause, from the end of this tick.</summary>
        public void DisableAllSystem() => frame.Pause();

        /// <summary>Also enables systems that were off before the pause.</summary>
        public void EnableAllSystem() => frame.Resume();

        public bool IsBoss(NpcId id) => (int)id >= 1000;

        /// <summary>A special kind is never used as a substitute for another.</summary>
        public bool IsSpecialTypeNpc(NpcId id) => !id.IsOrdinary();

        /// <summary>Partly random, so every call may give another level.</summary>
        public int GetVariableDifficultyLevel(int moduleIndex) =>
            frame.RuntimeConfig.difficulty.GetVariableDifficultyForModule(frame, moduleIndex, frame.RuntimeConfig.targetPlayerCount);

        /// <summary>-1 outside the loaded modules.</summary>
        public int GetVariableDifficultyLevel(FixedVec3 position) =>
            frame.TryGetGlobalMapModuleIndex(position, out var moduleIndex) ? frame.GetVariableDifficultyLevel(moduleIndex) : -1;

        /// <summary>Returns whole numbers, starting at 0.</summary>
        public Fixed GetNextCollectibleId() => frame.Global.gameplayData.globalCollectibleIndex++;

        public bool HasHeroOrAlly(EntityHandle entityRef) => frame.Has<Hero>(entityRef) || frame.Has<AllyNPC>(entityRef);

        /// <summary>The walkable mesh of the loaded modules; null while it is being built.</summary>
        public SimNavMesh? GetNavMesh() => frame.NavMesh;
    }
}
