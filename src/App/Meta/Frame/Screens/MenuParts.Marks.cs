using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public static partial class MenuParts
{
    /// <summary>The size of a timer with seconds, in canvas units. Without seconds it is narrower.</summary>
    private const float TimerWidth = 216, TimerHeight = 44;

    private static readonly PanelLook timerPill = new(Color.Hex(0x1C1430, 0.78f)) { Radius = 999 };
    private static readonly PanelLook levelDisc
        = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 999, Outline = 4, InnerEdge = 3 };
    private static readonly PanelLook checkDisc = new(Palette.Green.Light, Palette.Green.Full) { Radius = 999, Outline = 4, InnerEdge = 2 };

    extension(Rect parent)
    {
        /// <summary>A badge whose CounterMediator shows and hides it: a number, or "!" for a view with ShowNumber false.</summary>
        public T AddBadge<T>(T view) where T : CounterView
        {
            view.CounterField = parent.AddBadge("Badge");
            return view.CounterField.Object.Add(view);
        }

        /// <summary>A clock sign and a time on a dark pill of fixed size; move it with Pin. A KelTimerMediator keeps it current.</summary>
        public T AddTimer<T>(T view, float width = TimerWidth) where T : KelTimerView
        {
            var pill = parent.AddPanel("Timer", timerPill).Rect.PinCenter(At.Center, 0, 0, width, TimerHeight);
            pill.AddPicture("Clock", Icons.Clock, Palette.Gold).Rect.Pin(At.Left, 2, 0, 40, 40);
            view.TimerLabel = pill.AddLabel("Time", "", 22);
            view.TimerLabel.Rect.Fill(44, 0, 8);
            return pill.Object.Add(view);
        }

        /// <summary>A level or a tier in a violet circle.</summary>
        public Label AddLevel(string text = "", float size = 64)
        {
            var disc = parent.AddPanel("Level", levelDisc).Rect.PinCenter(At.Center, 0, 0, size, size);
            return disc.Object.Add(new Label { Text = text, Size = size * 0.52f, Look = TextLook.Thick, Shrinks = true });
        }

        /// <summary>The green check of what is chosen, worn or opened.</summary>
        public Rect AddCheck(float size = 52)
        {
            var disc = parent.AddPanel("Check", checkDisc).Rect.PinCenter(At.Center, 0, 0, size, size);
            disc.AddPicture("Sign", Icons.Check).Rect.Fill(size * 0.1f, size * 0.1f, size * 0.1f, size * 0.1f);
            return disc;
        }

        public Ribbon AddRibbon(string text, Color color)
            => parent.AddRect("Ribbon").PinCenter(At.Center, 0, 0, 200, 48).Object.Add(new Ribbon()).Show(text, color);

        public CardBar AddCardBar(float textSize = 26) => CardBar.Create(parent, textSize);
    }
}
