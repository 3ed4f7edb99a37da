using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Startup;

/// <summary>Builds the first models and compiles the shaders of pictures during the boot, so nothing pops up or stutters later.</summary>
public sealed class ShaderWarmup : ILoadingGameStep
{
    [Inject] private readonly SceneObject contextView = null!;

    public bool IsDone { get; private set; }

    public void Run(CrossStepsData data)
    {
        var quality = Show.Quality.Level;
        foreach (var model in contextView.Get<GameLoaderContextView>()!.FirstModels)
            Show.Worker.Make(() => model.At(quality), static _ => { });
        Rehearsal.AskForPictures();
        IsDone = true;
    }
}
