using Cairnfall.App.Shell;

namespace Cairnfall.Shelf;

/// <summary>A button with an id: a hero, a slot, a tab.</summary>
public class KelButton<T> : KelButton
{
    public event Action? OnInitialize;

    public T Id { get; private set; } = default!;
    public bool IsInitialized { get; private set; }

    public void Initialize(T id)
    {
        Id = id;
        OnInitialize?.Invoke();
        IsInitialized = true;
    }
}
