namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// <summary>The enabled systems that implement T, in list order; generated raisers walk over them.</summary>
    public Answers<T> Answering<T>() where T : class => new(this);

    public bool IsSystemEnabled(int index) => Engine.EnabledSystems.IsSet(index);

    public bool IsSystemEnabled<T>() where T : SimSystem => Match.Systems.IndexOf(typeof(T)) is >= 0 and var i && IsSystemEnabled(i);

    /// <summary>Enables the first system of exactly this type, with immediate effect.</summary>
    public void EnableSystem<T>() where T : SimSystem => SwitchSystem(typeof(T), true);

    /// <summary>Disables the first system of exactly this type, with immediate effect.</summary>
    public void DisableSystem<T>() where T : SimSystem => SwitchSystem(typeof(T), false);

    public void SwitchSystem(Type type, bool enabled)
    {
        var index = Match.Systems.IndexOf(type);
        if (index < 0)
            return;
        if (enabled)
            Engine.EnabledSystems.Set(index);
        else
            Engine.EnabledSystems.Clear(index);
    }

    /// <summary>Takes effect after the last system of this tick: a tick runs whole or not at all.</summary>
    public void Pause() => Engine.PauseWish = PauseWish.Pause;

    /// <summary>Takes effect after the last system of this tick, like Pause.</summary>
    public void Resume() => Engine.PauseWish = PauseWish.Resume;
}
