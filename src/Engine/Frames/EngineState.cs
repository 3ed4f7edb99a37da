namespace Cairnfall.Engine;

/// <summary>The engine's own part of the global record. The game's part, its GlobalState, lies right behind it.</summary>
public struct EngineState
{
    public int Number;

    /// <summary>The slots freed in this tick, which may not be reused before the next.</summary>
    public SlotSet FreedThisTick;
    public SlotSet Alive;

    public AssetId Map;
    public SimRandom RngSession;
    public Fixed DeltaTime;

    /// <summary>One bit for every system of the match's list.</summary>
    public BitSet1024 EnabledSystems;
    public PlayerInputs Input;

    /// <summary>The mask of open navigation regions; always all of them.</summary>
    public int NavigationRegions;

    /// <summary>Advanced by BehaviourClockSystem, so it stops during a pause.</summary>
    public Fixed BehaviourTime;

    /// <summary>The pause or resume requested in this tick; applied after its last system.</summary>
    public PauseWish PauseWish;
    public FrameBool IsPaused;
}

public enum PauseWish { None, Pause, Resume }

/// <summary>The input word of one player slot.</summary>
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
