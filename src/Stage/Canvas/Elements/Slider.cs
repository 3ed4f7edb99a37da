namespace Cairnfall.Stage;

/// <summary>A value between a minimum and a maximum, shown as a bar.</summary>
public sealed class Slider : Behaviour
{
    private float minimum, maximum = 1, value;

    public float Minimum { get => minimum; set => Change(value, maximum, this.value); }
    public float Maximum { get => maximum; set => Change(minimum, value, this.value); }

    /// <summary>Clamped to Minimum and Maximum.</summary>
    public float Value { get => value; set => Change(minimum, maximum, value); }

    /// <summary>From 0 to 1; 0 if Maximum is not above Minimum.</summary>
    public float Share
    {
        get => maximum > minimum ? (value - minimum) / (maximum - minimum) : 0;
        set => Value = minimum + (maximum - minimum) * value;
    }

    public Panel? FillImage
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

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
