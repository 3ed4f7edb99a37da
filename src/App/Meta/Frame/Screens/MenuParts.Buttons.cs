using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

public static partial class MenuParts
{
    private static readonly Icon backArrow = new(p => Icons.Arrow.DistanceAt(new(-p.X, p.Y)));

    extension(Rect parent)
    {
        /// <summary>In the upper left corner of a page.</summary>
        public T AddBackButton<T>(string name = "Back") where T : KelButton, new()
        {
            var button = parent.AddButton<T>(name, "", Palette.Blue, backArrow, 38);
            button.Rect.PinCenter(At.UpperLeft, MenuLayout.Margin + 48, -64, 96, 84);
            return button;
        }

        /// <summary>The red cross on the upper right corner of a dialog or panel.</summary>
        public T AddCross<T>(string name = "Close") where T : KelButton, new()
        {
            var button = parent.AddButton<T>(name, "", Palette.Red, Icons.Cross, ButtonSize.Cross.Text);
            button.Rect.PinCenter(At.UpperRight, -12, -12, ButtonSize.Cross.Width, ButtonSize.Cross.Height);
            return button;
        }

        /// <summary>In the lower right corner of a page; orange unless another hue is given.</summary>
        public T AddMainButton<T>(string name, string text, Hue? hue = null) where T : KelButton, new()
            => parent.AddAtFoot<T>(name, text, hue ?? Palette.Orange, ButtonSize.Main, 0);

        /// <summary>To the left of the main button.</summary>
        public T AddSecondButton<T>(string name, string text, Hue? hue = null) where T : KelButton, new()
            => parent.AddAtFoot<T>(name, text, hue ?? Palette.Blue, ButtonSize.Second, ButtonSize.Main.Width + MenuLayout.Gap);

        /// <summary>A tab that Q, E and the shoulder buttons reach. Add tabs from left to right, and keep TabLook.IsOpen current.</summary>
        public T AddTab<T>(FocusScope scope, string name, string text, Icon? icon = null) where T : KelButton, new()
        {
            var tab = parent.AddTab(name, text, icon).Object.Add<T>();
            scope.Tabs.Add(tab);
            return tab;
        }

        /// <summary>Makes any rectangle a button that pops when pressed: a chest, a slot, a card with a look of its own.</summary>
        public T MakeButton<T>(T button) where T : KelButton
        {
            if (parent.Object.Get<Graphic>() is { } graphic)
                graphic.CatchesTouches = true;
            else
                parent.Object.Add<TouchArea>();
            parent.Object.Add(button);
            parent.Object.Add(new DefaultButtonAnimation { AnimationStrength = 0.05f });
            return button;
        }

        private T AddAtFoot<T>(string name, string text, Hue hue, ButtonSize size, float fromRight) where T : KelButton, new()
        {
            var button = parent.AddButton<T>(name, text, hue, size: size.Text);
            var middle = new Vector2(-MenuLayout.Margin - fromRight - size.Width / 2, MenuLayout.Margin + size.Height / 2);
            button.Rect.PinCenter(At.LowerRight, middle.X, middle.Y, size.Width, size.Height);
            return button;
        }
    }
}
