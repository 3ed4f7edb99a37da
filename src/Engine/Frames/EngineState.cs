namespace Cairnfall.Engine;

/// The engine's own part of the global record. The game's part, its GlobalState, lies right behind it.
public struct EngineState
{
    public int Number;

    /// Entities that may not be given out again before the next tick.
    public SlotSet FreedThisTick;
    public SlotSet Alive;

    public AssetId Map;
    public SimRandom RngSession;
    public Fixed DeltaTime;

    /// One bit for every system of the match's list.
    public BitSet1024 EnabledSystems;
    public PlayerInputs Input;

    /// Which regions of the walkable mesh are open; all of them, always.
    public int NavigationRegions;

    /// Runs with the behaviour clock's system, so it stands during a pause.
    public Fixed BehaviourTime;

    /// What the pause or resume of this tick asks for, once its last system has run.
    public PauseWish PauseWish;
    public FrameBool IsPaused;
}

public enum PauseWish { None, Pause, Resume }

/// The input word of one player slot.
public struct Input
{
    public const int MAX_COUNT = 6;

    public uint byteData;
}

[System.Runtime.CompilerServices.InlineArray(Input.MAX_COUNT)]
public struct PlayerInputs
{
    private Input first;
}
