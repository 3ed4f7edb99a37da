namespace Cairnfall.Sim;

/// Queries about the match that rules in all folders use.
public static class FrameExtensions
{
    extension(Frame frame)
    {
        public bool IsGameEnded => frame.Global.gameOver;

        /// There is a second hero, human or bot.
        public bool IsCoopGame => frame.Global.totalHeroCount > 1;

        /// The match clock, for a timestamp in which 0 means "not set". A hero can join before the clock has first advanced.
        public Fixed NonZeroTime => Fixed.Max(frame.Global.simulationTime, Fixed.FromRaw(1));

        public int BaseDifficultyLevel => frame.RuntimeConfig.difficulty.baseLevel;

        /// Pauses every system except those that can end the pause, from the end of this tick.
        public void DisableAllSystem() => frame.Pause();

        /// Also enables systems that were off before the pause.
        public void EnableAllSystem() => frame.Resume();

        public bool IsBoss(NpcId id) => (int)id >= 1000;

        /// A special kind is never used as a substitute for another.
        public bool IsSpecialTypeNpc(NpcId id) => !id.IsOrdinary();

        /// Partly random, so every call may give another level.
        public int GetVariableDifficultyLevel(int moduleIndex) =>
            frame.RuntimeConfig.difficulty.GetVariableDifficultyForModule(frame, moduleIndex, frame.RuntimeConfig.targetPlayerCount);

        /// -1 outside the loaded modules.
        public int GetVariableDifficultyLevel(FixedVec3 position) =>
            frame.TryGetGlobalMapModuleIndex(position, out var moduleIndex) ? frame.GetVariableDifficultyLevel(moduleIndex) : -1;

        /// Returns whole numbers, starting at 0.
        public Fixed GetNextCollectibleId() => frame.Global.gameplayData.globalCollectibleIndex++;

        public bool HasHeroOrAlly(EntityHandle entityRef) => frame.Has<Hero>(entityRef) || frame.Has<AllyNPC>(entityRef);

        /// The walkable mesh of the loaded modules; null while it is being built.
        public SimNavMesh? GetNavMesh() => frame.NavMesh;
    }
}
