namespace Cairnfall.Stage;

/// <summary>
/// The building blocks of windows. Each part is a new object that fills the rectangle it is added to; place it with Pin or Fill:
/// <code>window.AddButton("Play", "PLAY", Palette.Gold).Rect.Pin(At.LowerRight, -24, 24, 400, 90)</code>
/// </summary>
public static partial class Parts
{
    extension(Rect parent)
    {
        public Panel AddPanel(string name, PanelLook look, bool catchesTouches = false)
            => parent.AddRect(name).Object.Add(new Panel { Look = look, CatchesTouches = catchesTouches });

        public Label AddLabel(string name, string text, float size = 32, TextLook? look = null)
            => parent.AddRect(name).Object.Add(new Label { Text = text, Size = size, Look = look ?? TextLook.Outlined });

        /// <summary>Body text: pale, wrapped and without outline, for a well, a bubble or another dark panel.</summary>
        public Label AddStory(string name, string text, float size = 28)
        {
            var label = parent.AddLabel(name, text, size, TextLook.Plain);
            label.Color = Palette.Pale;
            label.Wraps = true;
            label.Alignment = At.UpperLeft;
            return label;
        }

        public TextField AddTextField(string name, string placeholder)
        {
            var well = parent.AddPanel(name, Palette.Well, catchesTouches: true);
            var label = well.Rect.AddStory("Text", "");
            label.Rect.Fill(20, 16, 20, 16);
            return well.Object.Add(new TextField(label) { Placeholder = placeholder });
        }

        public Picture AddPicture(string name, Icon? icon, Hue? hue = null)
        {
            var picture = parent.AddRect(name).Object.Add(new Picture { Icon = icon });
            if (hue is { } colors && icon is not Still)
                (picture.Color, picture.Shade) = (colors.Light, colors.Full);
            else
                picture.Shade = Palette.Steel.Light;
            return picture;
        }

        /// <summary>A window frame with a title; add the window's parts to its Content.</summary>
        public WindowFrame AddWindow(string name, string title)
        {
            var panel = parent.AddPanel(name, Palette.Window, catchesTouches: true);
            panel.Rect.AddPanel("Header", Palette.Header).Rect.FillTop(86, 3, 3);
            var label = panel.Rect.AddLabel("Title", title, 40, TextLook.Thick);
            label.Alignment = At.Left;
            label.Rect.FillTop(86, 42, 3);
            return new WindowFrame(panel, label, panel.Rect.AddRect("Content").Fill(24, 24, 24, 104));
        }
    }
}

public sealed record WindowFrame(Panel Panel, Label Title, Rect Content);
