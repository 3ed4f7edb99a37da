namespace Cairnfall.Stage;

/// The graphics quality level: 0 runs anywhere, 2 draws everything.
public sealed class Quality(Log log)
{
    private int level = 2;

    public event Action<int>? Changed;

    public int Level
    {
        get => level;
        set
        {
            value = Math.Clamp(value, 0, 2);
            if (value == level)
                return;
            level = value;
            log.Run(Changed, value);
        }
    }
}
