namespace Cairnfall.Engine;

/// The engine's own part of the global record. The game's part, its GlobalState, lies right behind it.
public struct EngineState
{
    public int Number;

    /// The slots freed in this tick, which may not be reused before the next.
    public SlotSet FreedThisTick;
    public SlotSet Alive;

    public AssetId Map;
    public SimRandom RngSession;
    public Fixed DeltaTime;

    /// One bit for every system of the match's list.
    public BitSet1024 EnabledSystems;
    public PlayerInputs Input;

    /// The mask of open navigation regions; always all of them.
    public int NavigationRegions;

    /// Advanced by BehaviourClockSystem, so it stops during a pause.
    public Fixed BehaviourTime;

    /// The pause or resume requested in this tick; applied after its last system.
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
