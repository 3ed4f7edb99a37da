using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// Base of the application's settings. Inject one by its class: [Inject] private readonly AudioConfig audio = null!;
public abstract class AbstractConfig
{
    /// A later config of the same class replaces a placeholder.
    public bool IsPlaceholder { get; init; }

    /// Remote values may override it, under its ConfigId.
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
