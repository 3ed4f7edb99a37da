using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A label such as "3/10", with an optional text for when it is full.</summary>
public sealed class IntCounter : Behaviour
{
    public required Label CounterLabel { get; init; }
    public string Separator { get; init; } = "/";
    public string TextWhenFull { get; init; } = "";

    public int Value1 { get; set { field = value; Refresh(); } }
    public int Value2 { get; set { field = value; Refresh(); } }

    public void Refresh()
        => CounterLabel.Text = TextWhenFull.Length > 0 && Value1 >= Value2 ? TextWhenFull : $"{Value1}{Separator}{Value2}";
}
