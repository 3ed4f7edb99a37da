namespace Cairnfall.Sim;

/// Questions about the match that rules of every room ask.
public static class FrameExtensions
{
    extension(Frame frame)
    {
        public bool IsGameEnded => frame.Global.gameOver;

        /// Somebody plays along, be it a bot.
        public bool IsCoopGame => frame.Global.totalHeroCount > 1;

        public int BaseDifficultyLevel => frame.RuntimeConfig.difficulty.baseLevel;

        /// Stops every system but those that can wake them again, once this tick is done.
        public void DisableAllSystem() => frame.Pause();

        /// Also systems that were off before the pause.
        public void EnableAllSystem() => frame.Resume();

        public bool IsBoss(NpcId id) => (int)id >= 1000;

        /// Never comes in the place of another kind.
        public bool IsSpecialTypeNpc(NpcId id) => (int)id > 900;

        /// Draws anew at every call.
        public int GetVariableDifficultyLevel(int moduleIndex) =>
            frame.RuntimeConfig.difficulty.GetVariableDifficultyForModule(frame, moduleIndex, frame.RuntimeConfig.targetPlayerCount);

        /// -1 outside the loaded modules.
        public int GetVariableDifficultyLevel(FixedVec3 position) =>
            frame.TryGetGlobalMapModuleIndex(position, out var moduleIndex) ? frame.GetVariableDifficultyLevel(moduleIndex) : -1;

        /// A whole number, 0 for the first.
        public Fixed GetNextCollectibleId() => frame.Global.gameplayData.globalCollectibleIndex++;

        public bool HasHeroOrAlly(EntityHandle entityRef) => frame.Has<Hero>(entityRef) || frame.Has<AllyNPC>(entityRef);

        /// The walkable ground of the loaded modules; none while it is being built.
        public SimNavMesh? GetNavMesh() => frame.NavMesh;
    }
}
