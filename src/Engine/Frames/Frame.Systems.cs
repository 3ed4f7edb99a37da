namespace Cairnfall.Engine;

public sealed unsafe partial class Frame
{
    /// The enabled systems that implement T, in list order; generated raisers walk over them.
    public Answers<T> Answering<T>() where T : class => new(this);

    public bool IsSystemEnabled(int index) => Engine.EnabledSystems.IsSet(index);

    public bool IsSystemEnabled<T>() where T : SimSystem => Match.Systems.IndexOf(typeof(T)) is >= 0 and var i && IsSystemEnabled(i);

    /// These switch the first system of exactly this type, with immediate effect.
    public void EnableSystem<T>() where T : SimSystem => SwitchSystem(typeof(T), true);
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

    /// Pause and resume take effect after the last system of this tick: a tick runs whole or not at all.
    public void Pause() => Engine.PauseWish = PauseWish.Pause;
    public void Resume() => Engine.PauseWish = PauseWish.Resume;
}
