using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Services;

/// <summary>Canvas parts that only the developers' windows use.</summary>
public static class DeveloperParts
{
    extension(Rect parent)
    {
        /// <summary>Green with a check when on, grey with a cross when off.</summary>
        public KelToggle AddCheckBox(string text, bool isOn)
        {
            var toggle = new KelToggle { ToggleOnClick = true, IsActive = isOn };
            parent.AddButton(toggle, text, text, Palette.Green, Icons.Check, 28);
            toggle.Rect.PinCenter(At.Center, 0, 0, 264, 76);
            toggle.OnToggle += Refresh;
            Refresh(isOn);
            return toggle;

            void Refresh(bool on)
            {
                toggle.Look.Hue = on ? Palette.Green : Palette.Locked;
                toggle.Look.Icon!.Icon = on ? Icons.Check : Icons.Cross;
            }
        }
    }
}
