using System.Numerics;
using Cairnfall.App.MatchUi;
using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.Gallery;

/// Every window of the application, small, side by side. A new window gets a line here.
internal static class WindowsPage
{
    private const int Columns = 4, Rows = 3;

    public static void Build()
    {
        AppContexts.Root(new StartOptions()).Copy();
        new SceneObject("Windows").Add<WallView>();
    }

    private sealed class Wall : KelContext<EmptyContextInitializer>
    {
        protected override void AddModules()
        {
            Add<QuitGameModule>();
            Add<QuitGameViewModule>();
            Add<Windows>();
        }
    }

    private sealed class WallView : KelContextView<Wall>;

    private sealed class Windows : ContextModule
    {
        [Inject] private readonly WindowFactory factory = null!;
        [Inject] private readonly WindowModel model = null!;

        private int count;

        public override void Initialize()
        {
            Hang<QuitGameWindow>();
            Hang<UniversalPopupWindow>(window => window.Setup(new UniversalPopupSettings
            {
                Title = "Oops...",
                Message = "Something went wrong during loading.\nCheck your internet connection and try again.",
                ButtonText = "Restart",
            }));
            Hang<UniversalPopupWindow>(window => window.Setup(new UniversalPopupSettings
            {
                Title = "Leave game",
                Message = "Are you sure you want to quit?",
                ButtonText = "Quit",
                CloseButtonEnabled = true,
            }));
            Hang<TwoOptionsPopupWindow>(window => window.Setup(new TwoOptionsPopupSettings(
                new ButtonSettings("Create new"), new ButtonSettings("Restore") { ButtonColor = PopupButtonColor.Yellow })
            {
                Title = "Choose account",
                Message = "We have found another save linked to this account.\nWould you like to restore it?",
                CloseButtonEnabled = true,
            }));
            Hang<AsyncLoaderWindow>();
            Hang<ReviveWindow>(window =>
            {
                window.SetHero(HeroViewConfigs.Heroes().GetConfigById(HeroId.Hunter));
                window.ShowSeconds(4, 5);
            });
            Hang<RespawnWindow>(window =>
            {
                window.SetHero(HeroViewConfigs.Heroes().GetConfigById(HeroId.Wizard));
                window.Initialize(15);
            });
            Hang<RaterWindow>();
            Hang<BugReporterWindow>();
            Hang<DevOptionsWindow>(FillWithExamples);
        }

        private static void FillWithExamples(DevOptionsWindow window)
        {
            window.Buttons.CreateButton("Write a line", () => Show.Log.Warning("A line."));
            window.Buttons.CreateToggle("Half speed", isOn: false, isOn => Show.Clock.Scale = isOn ? 0.5 : 1);
            window.Buttons.CreateTab("Drawing");
            window.Buttons.CreateToggle("Shadows", Show.Quality.Level > 0, isOn => Show.Quality.Level = isOn ? 2 : 0);
        }

        private void Hang<T>(Action<T>? construct = null) where T : Window, new()
        {
            if (count == Columns * Rows)
                throw new InvalidOperationException($"The page has no place left for {typeof(T).Name}; add a row.");
            var frame = model.WindowsParent!.Get<Rect>()!.AddRect($"{count}");
            var (column, row) = (count % Columns, count / Columns);
            frame.PinCenter(new Vector2((column + 0.5f) / Columns, 1 - (row + 0.5f) / Rows), 0, 0, 1920, 1080);
            frame.Object.LocalScale = new Vector3(1f / Rows);
            factory.CreateWindow(construct).Instance.Object.SetParent(frame.Object);
            count++;
        }
    }
}
