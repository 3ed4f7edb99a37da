using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Base of the application's settings. Inject one by its class: [Inject] private readonly AudioConfig audio = null!;</summary>
public abstract class AbstractConfig
{
    /// <summary>A later config of the same class replaces a placeholder.</summary>
    public bool IsPlaceholder { get; init; }

    /// <summary>Remote values may override it, under its ConfigId.</summary>
    public bool IsRemote { get; init; }

    public string ConfigId { get => field ?? GetType().Name; init; }

    public event Action<AbstractConfig>? OnChanged;

    /// <summary>Fields that the text leaves out keep their values.</summary>
    public virtual void ApplyJson(string json)
    {
        if (json.Length == 0)
            return;
        Json.Overwrite(this, json);
        OnChanged?.Invoke(this);
    }
}
