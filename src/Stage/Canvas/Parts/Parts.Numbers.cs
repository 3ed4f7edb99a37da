namespace Cairnfall.Stage;

public static partial class Parts
{
    extension(Rect parent)
    {
        /// <summary>A progress bar, with a text over it if one is given.</summary>
        public Slider AddBar(string name, Hue hue, string? text = null, float textSize = 24)
        {
            var track = parent.AddPanel(name, Track);
            var slider = track.Object.Add<Slider>();
            var fill = track.Rect.AddPanel("Fill", new PanelLook(hue.Light, hue.Full) { Radius = 999, Gloss = 0.4f });
            fill.Fill = Fill.Right;
            slider.FillImage = fill;
            if (text is null)
                return slider;
            slider.Label = track.Rect.AddLabel("Text", text, textSize);
            slider.Label.Shrinks = true;
            return slider;
        }

        /// <summary>A currency counter: icon and amount on a dark pill.</summary>
        public Counter AddCounter(string name, Icon icon, Hue hue, string text)
        {
            var pill = parent.AddPanel(name, Pill, catchesTouches: true);
            var label = pill.Rect.AddLabel("Text", text, 30);
            label.Rect.Fill(48, 0, 14);
            label.Shrinks = true;
            var picture = pill.Rect.AddPicture("Icon", icon, hue);
            picture.Rect.Pin(At.Left, -14, 0, 66, 66);
            return new Counter(pill, picture, label);
        }

        /// <summary>A notification badge on the upper right corner of its parent.</summary>
        public Label AddBadge(string name, string text = "!")
        {
            var rect = parent.AddRect(name).PinCenter(At.UpperRight, -6, -6, 40, 40);
            rect.Object.Add<OutsideLayout>();
            rect.Object.Add(new Panel { Look = Badge });
            return rect.Object.Add(new Label { Text = text, Size = 26, Look = TextLook.Outlined, Shrinks = true });
        }

        /// <summary>A list that scrolls down; its entries go on the Content, as a column or in a grid.</summary>
        public ScrollView AddScrollView(string name)
        {
            var view = parent.AddRect(name);
            view.Object.Add<TouchArea>();
            view.Object.Add<Clip>();
            var scroll = view.Object.Add<ScrollView>();
            scroll.Content = view.AddRect("Content").FillTop(0);
            scroll.Content.Pivot = At.Top;
            scroll.Content.Object.Add(new Hug { Width = false });
            scroll.Thumb = view.AddRect("Thumb").Object.Add(new ScrollThumb(scroll));
            return scroll;
        }

        /// <summary>A strip that scrolls sideways; its Content is as high as the view and as wide as its row.</summary>
        public ScrollView AddStrip(string name)
        {
            var scroll = parent.AddScrollView(name);
            scroll.Horizontal = true;
            scroll.Vertical = false;
            scroll.Content.Pin(At.Left, 0, 0, 0, 0);
            scroll.Content.AnchorMin = At.LowerLeft;
            scroll.Content.AnchorMax = At.UpperLeft;
            var hug = scroll.Content.Object.Get<Hug>()!;
            hug.Width = true;
            hug.Height = false;
            return scroll;
        }
    }

    private static readonly PanelLook Track = new(Palette.Track) { Radius = 999, Outline = 4 };
    private static readonly PanelLook Pill = new(Color.Hex(0x1C1430, 0.68f)) { Radius = 999 };
    private static readonly PanelLook Badge = new(Palette.Red.Light, Palette.Red.Full) { Radius = 999, Outline = 4, InnerEdge = 2 };
}

public sealed record Counter(Panel Panel, Picture Icon, Label Label);
