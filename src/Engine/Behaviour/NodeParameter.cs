using System.Runtime.CompilerServices;

namespace Cairnfall.Engine;

/// <summary>
/// A node's parameter: a constant, or read on each use from the AI config, the blackboard or a function. A missing value is 0. T is
/// bool, Fixed, FixedVec2, FixedVec3 or EntityHandle.
/// </summary>
public readonly struct NodeParameter<T> where T : unmanaged
{
    private readonly T constant;
    private readonly AISetting<T>? setting;
    private readonly Func<Frame, EntityHandle, T>? function;

    internal NodeParameter(
        T constant = default, AISetting<T>? setting = null, BlackboardKey? key = null, Func<Frame, EntityHandle, T>? function = null)
    {
        this.constant = constant;
        this.setting = setting;
        this.function = function;
        Key = key;
    }

    /// <summary>The blackboard key that it reads, if any, for conditions that watch it.</summary>
    public BlackboardKey? Key { get; }

    public static implicit operator NodeParameter<T>(T constant) => new(constant);
    public static implicit operator NodeParameter<T>(AISetting<T> setting) => new(setting: setting);
    public static implicit operator NodeParameter<T>(BlackboardKey<T> key) => new(key: key);

    public static NodeParameter<T> From(Func<Frame, EntityHandle, T> function) => new(function: function);

    /// <summary>The value for an entity with a state machine.</summary>
    public T Of(Frame frame, EntityHandle entity)
    {
        if (setting != null)
            return frame.TryGet<StateMachineAgent>(entity, out var agent) ? Setting(frame, agent.Value.config) : default;
        if (Key != null)
            return frame.TryGet<Blackboard>(entity, out var blackboard) ? Read(frame, ref blackboard.Value) : default;
        return function == null ? constant : function(frame, entity);
    }

    /// <summary>The value for the bot whose tree is being updated.</summary>
    public T Of(in TreeUpdate tree)
    {
        if (setting != null)
            return Setting(tree.Frame, tree.Agent.config);
        if (Key != null)
            return Read(tree.Frame, ref tree.Blackboard);
        return function == null ? constant : function(tree.Frame, tree.Entity);
    }

    private T Setting(Frame frame, AssetId<AIConfig> config)
    {
        var name = setting!.Value.Name;
        if (frame.Find(config)?.Get<T>(name) is { } value)
            return value;
        Log.Error($"The AI configuration {config} has no {typeof(T).Name} {name}.");
        return default;
    }

    private T Read(Frame frame, ref Blackboard blackboard) => typeof(T) == typeof(Fixed)
        ? Unsafe.BitCast<Fixed, T>(blackboard.GetNumber(frame, Key!))
        : blackboard.Get(frame, (BlackboardKey<T>)Key!);
}
