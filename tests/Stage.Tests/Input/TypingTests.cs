namespace Cairnfall.Stage.Tests;

public sealed class TypingTests : IDisposable
{
    private readonly Show show = new();

    public void Dispose() => show.Dispose();

    [Fact]
    public void A_text_field_takes_letters_and_the_clipboard_and_keeps_its_keys_from_the_game()
    {
        var field = Canvas.Create("Form").Rect.AddTextField("Comment", "Say something");
        var devices = Show.Devices;
        Show.Device.Clipboard = "two\nlines";
        field.BeginEditing();

        devices.Type("Wö x");
        Press(Key.W);
        Assert.False(devices.IsDown(Key.W));
        Press(Key.Backspace, Key.Control, Key.V);
        Assert.Equal("Wö two lines", field.Text);

        Press(Key.Enter);
        devices.Type("late");
        Press(Key.Enter, Key.D);
        Assert.Equal(("Wö two lines", false, true), (field.Text, devices.IsDown(Key.Enter), devices.IsDown(Key.D)));
        devices.Release(Key.Enter);
        Press(Key.Enter);
        Assert.True(devices.WentDown(Key.Enter));
    }

    /// <summary>Many players try it for a full screen.</summary>
    [Fact]
    public void Enter_with_Alt_presses_nothing_even_if_Alt_comes_up_first()
    {
        var field = Canvas.Create("Form").Rect.AddTextField("Comment", "Say something");
        field.BeginEditing();
        Press(Key.Alt, Key.Enter);
        Assert.True(field.IsEditing);
        Show.Devices.Release(Key.Enter);
        Press(Key.Escape);

        Press(Key.Enter);
        Assert.False(Show.Devices.WentDown(Key.Enter));
        Show.Devices.Release(Key.Alt);
        Press(Key.Enter);
        Assert.False(Show.Devices.WentDown(Key.Enter));

        Show.Devices.Release(Key.Enter);
        Press(Key.Enter);
        Assert.True(Show.Devices.WentDown(Key.Enter));
    }

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
            Show.Devices.Press(key);
        show.Frame(0.1);
    }
}
