using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Canvas parts with the application's behaviour attached: buttons that have mediators, sounds and animations.</summary>
public static class AppParts
{
    extension(Rect parent)
    {
        /// <summary>The button's mediator is created automatically.</summary>
        public T AddButton<T>(string name, string text, Hue hue, Icon? icon = null, float size = 32) where T : KelButton, new()
            => parent.AddButton(new T(), name, text, hue, icon, size);

        public T AddButton<T>(T button, string name, string text, Hue hue, Icon? icon = null, float size = 32) where T : KelButton
        {
            var look = parent.AddButton(name, text, hue, icon, size).Object;
            look.Add(button);
            look.Add<DefaultButtonAnimation>();
            return button;
        }

        public ButtonRow AddButtonRow(ButtonSize size) => new(parent, size);

        public Rect AddSpinner(string name, float size)
        {
            var picture = parent.AddPicture(name, Icons.Turn);
            picture.Object.Add(new LoaderRotationAnimation { Speed = -320, IsUnscaled = true });
            return picture.Rect.PinCenter(At.Center, 0, 0, size, size);
        }
    }

    extension(KelButton button)
    {
        public Rect Rect => button.Object.Get<Rect>()!;
        public ButtonLook Look => button.Object.Get<ButtonLook>()!;
    }
}
