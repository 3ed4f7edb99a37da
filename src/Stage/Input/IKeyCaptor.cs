namespace Cairnfall.Stage;

/// <summary>
/// Takes keyboard and gamepad buttons for itself while it is on Devices.Captors: a text field, or a layer above all windows.
/// The mouse is never captured.
/// </summary>
public interface IKeyCaptor
{
    void KeyDown(Key key);

    /// <summary>One character as the keyboard's layout makes it; a held key repeats.</summary>
    void Typed(char letter) { }
}
