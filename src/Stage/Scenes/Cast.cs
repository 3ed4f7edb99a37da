namespace Cairnfall.Stage;

/// <summary>Holds every behaviour of the show, in order of creation, and drives their life cycles.</summary>
internal sealed class Cast(Log log)
{
    private readonly List<Behaviour> all = [];
    private readonly List<Behaviour> asleep = [];
    private readonly List<SceneObject> leaving = [];
    private int building;

    public IReadOnlyList<Behaviour> All => all;

    public void Enter(Behaviour behaviour)
    {
        all.Add(behaviour);
        Refresh(behaviour);
    }

    public void Leave(SceneObject gone) => leaving.Add(gone);

    /// <summary>Behaviours created in `build` wake only after it returns, so that each can find the others.</summary>
    public void Build(Action build)
    {
        var first = asleep.Count;
        building++;
        try
        {
            build();
        }
        finally
        {
            building--;
        }
        if (building > 0)
            return;
        for (var i = first; i < asleep.Count; i++)
            Settle(asleep[i]);
        asleep.RemoveRange(first, asleep.Count - first);
    }

    /// <summary>Wakes, enables or disables the behaviour to match its flags; deferred during Build.</summary>
    public void Refresh(Behaviour behaviour)
    {
        if (building > 0)
            asleep.Add(behaviour);
        else
            Settle(behaviour);
    }

    public void StartAndUpdate()
    {
        // Behaviours created from here on start in the next frame.
        var count = all.Count;
        for (var i = 0; i < count; i++)
        {
            var behaviour = all[i];
            if (behaviour.HasStarted || !IsLive(behaviour))
                continue;
            behaviour.HasStarted = true;
            Call(behaviour, static item => item.OnStart());
        }
        for (var i = 0; i < count; i++)
        {
            if (all[i].HasStarted && IsLive(all[i]))
                Call(all[i], static item => item.OnUpdate());
        }
    }

    public void LateUpdate()
    {
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i].HasStarted && IsLive(all[i]))
                Call(all[i], static item => item.OnLateUpdate());
        }
    }

    /// <summary>Objects that the handlers destroy are removed in the same call.</summary>
    public void RemoveDestroyed()
    {
        if (leaving.Count == 0)
            return;
        for (var i = 0; i < leaving.Count; i++)
        {
            foreach (var behaviour in leaving[i].Behaviours)
                SayGoodbye(behaviour);
            leaving[i].Detach();
        }
        leaving.Clear();
        all.RemoveAll(static behaviour => behaviour.IsDestroyed);
    }

    private static bool IsLive(Behaviour behaviour) => behaviour.IsOn && !behaviour.Object.IsDestroyed;

    private void Settle(Behaviour behaviour)
    {
        if (behaviour.Object.IsDestroyed)
            return;
        if (behaviour.Object.ActiveInHierarchy && !behaviour.HasWoken)
        {
            behaviour.HasWoken = true;
            Call(behaviour, static item => item.OnWake());
        }
        // Checked again: OnWake may have changed Active or Enabled.
        var on = behaviour.Object.ActiveInHierarchy && behaviour.Enabled;
        if (on == behaviour.IsOn || behaviour.Object.IsDestroyed)
            return;
        behaviour.IsOn = on;
        if (on)
            Call(behaviour, static item => item.OnEnabled());
        else
            Call(behaviour, static item => item.OnDisabled());
    }

    private void SayGoodbye(Behaviour behaviour)
    {
        if (behaviour.IsOn)
        {
            behaviour.IsOn = false;
            Call(behaviour, static item => item.OnDisabled());
        }
        if (behaviour.HasWoken)
            Call(behaviour, static item => item.OnDestroyed());
    }

    private void Call(Behaviour behaviour, Action<Behaviour> moment)
    {
        try
        {
            moment(behaviour);
        }
        catch (Exception exception)
        {
            log.Exception(exception, behaviour.GetType().FullName);
        }
    }
}
