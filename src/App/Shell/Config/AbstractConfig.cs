using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// What designers set. Ask for it by its class: [Inject] private readonly AudioConfig audio = null!;
public abstract class AbstractConfig
{
    /// Makes room for a later one of the same class.
    public bool IsPlaceholder { get; init; }

    /// May be changed from outside, under its ConfigId.
    public bool IsRemote { get; init; }

    public string ConfigId { get => field ?? GetType().Name; init; }

    public event Action<AbstractConfig>? OnChanged;

    /// Fields that the text leaves out keep their values.
    public virtual void ApplyJson(string json)
    {
        if (json.Length == 0)
            return;
        Json.Overwrite(this, json);
        OnChanged?.Invoke(this);
    }
}
