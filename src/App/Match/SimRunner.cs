namespace Cairnfall.App;

/// Steps the running match; none runs outside of one.
public sealed class SimRunner
{
    private sealed class Place
    {
        public SimRunner? Runner { get; set; }
        public Action? Started { get; set; }
    }

    public static SimRunner? Default
    {
        get => PerShow<Place>.Current.Runner;
        set => PerShow<Place>.Current.Runner = value;
    }

    /// The simulation has begun.
    public static event Action? GameStarted
    {
        add => PerShow<Place>.Current.Started += value;
        remove => PerShow<Place>.Current.Started -= value;
    }

    public bool IsRunning { get; private set; }

    public void Start()
    {
        IsRunning = true;
        PerShow<Place>.Current.Started?.Invoke();
    }
}
