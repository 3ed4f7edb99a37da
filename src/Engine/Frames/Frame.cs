using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>The whole state of a match at one tick. Plain memory: it is copied, hashed, saved and compared block by block.</summary>
public sealed unsafe partial class Frame : IDisposable
{
    private FrameMemory memory = FrameMemory.Take();

    public Frame(Match match) => Match = match;

    /// <summary>What every frame of the match shares: its configuration, content, systems and events.</summary>
    public Match Match { get; }

    /// <summary>0 while the match is being set up; the first tick is 1. Goes on during a pause.</summary>
    public int Number => Engine.Number;

    /// <summary>The tick is final and will not be simulated again.</summary>
    public bool IsVerified { get; internal set; } = true;

    public ref Fixed DeltaTime => ref Engine.DeltaTime;

    /// <summary>The match-wide random generator.</summary>
    public ref SimRandom Rng => ref Engine.RngSession;

    /// <summary>A caller that replaces the map must also move or replace the entities on it.</summary>
    public AssetId Map
    {
        get => Engine.Map;
        set
        {
            Engine.Map = value;
            Physics.ForgetPlaces();
        }
    }

    internal ref EngineState Engine => ref *memory.Engine;

    /// <summary>The game's part of the global record.</summary>
    public ref T GlobalOf<T>() where T : unmanaged => ref *(T*)memory.Global;

    public T? Find<T>(AssetId id) where T : ConfigAsset => Match.Assets.Find<T>(id);
    public T? Find<T>(AssetId<T> id) where T : ConfigAsset => Match.Assets.Find<T>(id.Id);

    public FrameSignals Signals => new(this);
    public FrameEvents Events => new(this);

    public ref Input GetPlayerInput(int player)
    {
        if ((uint)player >= Input.MAX_COUNT)
            throw new ArgumentOutOfRangeException(nameof(player));
        return ref Unsafe.Add(ref Unsafe.As<PlayerInputs, Input>(ref Engine.Input), player);
    }

    public void Dispose()
    {
        memory?.GiveBack();
        memory = null!;
    }
}
