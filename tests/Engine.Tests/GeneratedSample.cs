/*
 * Declares the components, global state, signals and events that the tests work with, and builds
 * frames for them. Camp.Start wraps the given systems in a match with an asset database and starts
 * a frame on it; Arrive then puts an entity with one component into that frame.
 */
using System.Runtime.CompilerServices;

namespace Cairnfall.Engine.Tests;

// A camp of wanderers: just enough declarations to see everything that the generators make of them.

public struct Wanderer : IComponent
{
    public int health;
    public Rest rest;
    [WorldPosition] public FixedVec3 home;
    public FixedVec2 heading;
    public Trail trail;
}

public struct Rest
{
    public FrameBool asleep;
    [WorldPosition] public FixedVec3 bed;
    private int dreams;

    public void Dream() => dreams++;
}

/// <summary>
/// The runtime repeats the single field, so a Trail holds two positions. An inline array may
/// declare only one instance field.
/// </summary>
[InlineArray(2)]
public struct Trail
{
    [WorldPosition] private FixedVec3 first;
}

public struct Backpack : IComponent
{
    public int apples;
}

/// <summary>
/// Owned pointers occur at three depths: in the component itself, in a nested struct and in the
/// values of a dictionary.
/// </summary>
public struct Larder : IComponent
{
    public Shelf shelf;
    [Owned] public FrameDictionaryPtr<int, Jar> jars;
}

public struct Shelf
{
    [Owned] public FrameListPtr<int> loaves;
}

public struct Jar
{
    [Owned] public FrameHashSetPtr<int> cookies;
}

public struct Campfire : ISingletonComponent
{
    public int logs;
}

[GlobalState]
public struct CampState
{
    public int nights;
    [WorldPosition] public FixedVec3 camp;
}

/// <summary>
/// Travels by value in the signal, so a handler that changes its blow does not affect the next one.
/// </summary>
public record struct Blow(int Strength, int Echo);

public interface ISignalWandererHit : ISignal
{
    void WandererHit(Frame frame, EntityHandle target, ref Wanderer wanderer, Blow blow);
}

public interface ISignalNightFell : ISignal
{
    void NightFell(Frame frame);
}

public interface ISignalNeverSent : ISignal;

/// <summary>
/// Its number serves as the parent number of EventWandererFell, which inherits objectRef.
/// </summary>
[EventId(3, NeverRaised = true)]
public abstract class EventAboutSomeone : SimEvent
{
    public EntityHandle objectRef;
}

[EventId(1)]
public sealed class EventWandererFell : EventAboutSomeone
{
    public int damage;
    public Blow blow;
}

[EventId(4, Synced = true)]
public sealed class EventNightFell : SimEvent;

internal static class Camp
{
    public static Match Match(params SimSystem[] systems) =>
        new() { Config = new CampConfig { Seed = 7 }, Assets = new AssetDatabase(), Systems = new SystemList(systems) };

    public static Frame Start(params SimSystem[] systems) => Frame.Start(Match(systems));

    /// <summary>
    /// Leaves Seed at its default, unlike Match, which sets 7.
    /// </summary>
    public static Frame Start(AssetDatabase assets, params SimSystem[] systems) =>
        Frame.Start(new() { Config = new CampConfig(), Assets = assets, Systems = new SystemList(systems) });

    /// <summary>
    /// Setting the component runs the IComponentAdded handlers before the handle is returned.
    /// </summary>
    public static EntityHandle Arrive<T>(this Frame frame, in T component) where T : unmanaged, IComponent
    {
        var entity = frame.Create();
        frame.Set(entity, component);
        return entity;
    }

    private sealed class CampConfig : MatchConfig
    {
        public override void Serialize(SimBitStream stream) { }
    }
}
