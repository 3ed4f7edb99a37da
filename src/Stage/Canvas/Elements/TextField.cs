namespace Cairnfall.Stage;

/// <summary>Text that the player types into a label. A click begins; Enter, Escape or a click elsewhere ends; Control+V pastes.</summary>
public sealed class TextField(Label label) : Behaviour, IPointerDown, IKeyCaptor
{
    private const string Caret = "|";

    /// <summary>A tag that does nothing, behind each opening angle bracket, keeps the label from reading typed text as a tag.</summary>
    private const string NoTag = "<</size>";

    public string Text
    {
        get;
        set
        {
            field = value.Length > MaxLength ? value[..MaxLength] : value;
            Refresh();
        }
    } = "";

    /// <summary>Shown while the field is empty and not being edited.</summary>
    public string Placeholder { get; init; } = "";

    public int MaxLength { get; init; } = 300;
    public bool IsEditing => Show.Devices.Captors.Contains(this);

    public void BeginEditing()
    {
        if (!IsEditing)
            Show.Devices.Captors.Add(this);
        Refresh();
    }

    public void EndEditing()
    {
        Show.Devices.Captors.Remove(this);
        Refresh();
    }

    void IPointerDown.PointerDown(Touch touch) => BeginEditing();

    void IKeyCaptor.KeyDown(Key key)
    {
        if (key is Key.Enter or Key.Escape or Key.Tab or Key.PadSouth or Key.PadEast)
            EndEditing();
        else if (key == Key.Backspace && Text.Length > 0)
            Text = Text[..^1];
        else if (key == Key.V && Show.Devices.IsCaptured(Key.Control))
            Text += string.Concat(Show.Device.Clipboard.Select(letter => char.IsControl(letter) ? ' ' : letter));
    }

    void IKeyCaptor.Typed(char letter) => Text += letter;

    protected internal override void OnEnabled() => Refresh();

    protected internal override void OnUpdate()
    {
        if (IsEditing && Show.Pointers.PrimaryDown is { } press && !Object.Get<Rect>()!.Contains(press))
            EndEditing();
    }

    protected internal override void OnDisabled() => EndEditing();

    private void Refresh()
    {
        var showsPlaceholder = Text.Length == 0 && !IsEditing;
        label.Text = showsPlaceholder ? Placeholder : Text.Replace("<", NoTag) + (IsEditing ? Caret : "");
        label.Alpha = showsPlaceholder ? 0.55f : 1;
    }
}
