namespace Cairnfall.Stage;

/// A value between a minimum and a maximum, shown as a bar.
public sealed class Slider : Behaviour
{
    private float minimum, maximum = 1, value;

    public float Minimum { get => minimum; set => Change(value, maximum, this.value); }
    public float Maximum { get => maximum; set => Change(minimum, value, this.value); }

    /// Clamped to Minimum and Maximum.
    public float Value { get => value; set => Change(minimum, maximum, value); }

    /// From 0 to 1; 0 if Maximum is not above Minimum.
    public float Share
    {
        get => maximum > minimum ? (value - minimum) / (maximum - minimum) : 0;
        set => Value = minimum + (maximum - minimum) * value;
    }

    /// The panel that shows the filled part.
    public Panel? FillImage
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// The text over the bar, if any.
    public Label? Label { get; set; }

    private void Change(float newMinimum, float newMaximum, float newValue)
    {
        (minimum, maximum) = (newMinimum, newMaximum);
        value = float.IsNaN(newValue) ? minimum : MathF.Max(minimum, MathF.Min(newValue, maximum));
        Refresh();
    }

    private void Refresh()
    {
        if (FillImage is { } fill)
            fill.FillAmount = Share;
    }
}
