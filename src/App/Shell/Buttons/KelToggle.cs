namespace Cairnfall.App.Shell;

public class KelToggle : KelButton
{
    private bool isActive;

    public event Action<bool>? OnToggle;

    /// <summary>If false, a click does not toggle; the owner sets the state.</summary>
    public bool ToggleOnClick { get; init; }

    public bool IsActive
    {
        get => isActive;
        set
        {
            if (value == isActive)
                return;
            isActive = value;
            OnToggle?.Invoke(value);
        }
    }

    protected override void OnEnabled() => OnClick += HandleClick;
    protected override void OnDisabled() => OnClick -= HandleClick;

    private void HandleClick()
    {
        if (ToggleOnClick)
            IsActive = !IsActive;
    }
}
