using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Translates the label on its object whenever the label's text changes.</summary>
public sealed class TextLocalization : KelView
{
    [Inject] private readonly LocalizationModel localizationModel = null!;

    private string? lastHandledText;

    /// <summary>Looks up Key in place of the label's text.</summary>
    public bool UseKey { get; init; }

    public string Key { get; init; } = "";

    private Label Label => field ??= Object.Get<Label>()!;

    protected override void OnUpdate()
    {
        if (IsFilled && Label.Text != lastHandledText)
            lastHandledText = Label.Text = localizationModel.GetString(UseKey ? Key : Label.Text, defaultValue: Label.Text);
    }
}
