using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.MatchUi;

/// <summary>A joystick's cancel area: releasing the touch in it does nothing. Visible while the player aims.</summary>
public sealed class JexJoystickCancel
{
    /// <summary>Null if the joystick cannot be cancelled.</summary>
    public Rect? CancelRect { get; init; }

    /// <summary>The colour of ImagesToColor while the touch is inside.</summary>
    public Color CancelColor { get; init; } = new(1, 0.5f, 0.5f);
    public IReadOnlyList<Graphic> ImagesToColor { get; init; } = [];

    private Color[] defaultImageColors = [];

    public void Initialize()
    {
        defaultImageColors = [.. ImagesToColor.Select(image => image.Color)];
        SetCancelButtonActive(false);
    }

    public void SetCancelButtonActive(bool active) => CancelRect?.Object.Active = active;

    public bool RecalculateOnDrag(Vector2 screenPoint)
    {
        if (CancelRect is null)
            return false;
        var cancelled = CancelRect.Contains(screenPoint);
        RefreshColor(cancelled);
        SetCancelButtonActive(true);
        return cancelled;
    }

    public void Reset()
    {
        if (CancelRect is null)
            return;
        RefreshColor(false);
        SetCancelButtonActive(false);
    }

    private void RefreshColor(bool cancelled)
    {
        for (var i = 0; i < defaultImageColors.Length; i++)
            ImagesToColor[i].Color = cancelled ? CancelColor : defaultImageColors[i];
    }
}
