using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>Loads and unloads the application's scenes asynchronously, with a callback.</summary>
public static class SceneManagerHelper
{
    public static void Load(SceneName scene, SceneLoadMode mode, Action<SceneName>? onCompleted = null)
    {
        AppLog.Log($"Loading scene '{scene}'. Mode: {mode}", LogTag.SceneManager);
        Change(scene, Show.Scenes.Load(scene.ToString(), mode, () => Complete(scene, onCompleted)));
    }

    /// <summary>Calls back at once if the scene is not loaded.</summary>
    public static void Unload(SceneName scene, Action<SceneName>? onCompleted = null)
    {
        if (!IsSceneLoaded(scene))
        {
            onCompleted?.Invoke(scene);
            return;
        }
        AppLog.Log($"Unloading scene '{scene}'.", LogTag.SceneManager);
        Change(scene, Show.Scenes.Unload(scene.ToString(), () => Complete(scene, onCompleted)));
    }

    public static bool IsSceneLoaded(SceneName scene) => Show.Scenes.IsLoaded(scene.ToString());

    public static bool IsSceneActive(SceneName scene) => Show.Scenes.Active.Name == scene.ToString();

    /// <summary>Also true while the scene is unloading.</summary>
    public static bool IsSceneDuringLoading(SceneName scene) => PerShow<Changing>.Current.Contains(scene);

    public static void SetSceneAsActive(SceneName scene)
    {
        if (IsSceneActive(scene))
            return;
        AppLog.Log($"Set scene '{scene}' as active.", LogTag.SceneManager);
        Show.Scenes.Activate(scene.ToString());
    }

    public static void TrySetSceneAsActive(SceneName scene)
    {
        if (IsSceneLoaded(scene))
            SetSceneAsActive(scene);
    }

    public static SceneName GetActiveSceneName()
        => Enum.TryParse<SceneName>(Show.Scenes.Active.Name, out var scene) ? scene : SceneName.GDPRScene;

    /// <summary>Module scenes have names of their own and are left out, with a line in the log.</summary>
    public static List<SceneName> GetLoadedScenes()
    {
        var scenes = new List<SceneName>();
        foreach (var loaded in Show.Scenes.Loaded)
        {
            if (Enum.TryParse<SceneName>(loaded.Name, out var scene))
                scenes.Add(scene);
            else if (loaded.Name.Length > 0)
                AppLog.LogError($"Can't parse string '{loaded.Name}' to scene name.", LogTag.SceneManager);
        }
        return scenes;
    }

    private static void Change(SceneName scene, Task change)
    {
        PerShow<Changing>.Current.Add(scene);
        ForgetIfItFails(scene, change).Forget();
    }

    /// <summary>Clears the loading mark after a failure; otherwise the scene could never be loaded again.</summary>
    private static async Task ForgetIfItFails(SceneName scene, Task change)
    {
        try
        {
            await change;
        }
        catch
        {
            PerShow<Changing>.Current.Remove(scene);
            throw;
        }
    }

    private static void Complete(SceneName scene, Action<SceneName>? onCompleted)
    {
        PerShow<Changing>.Current.Remove(scene);
        onCompleted?.Invoke(scene);
    }

    private sealed class Changing : HashSet<SceneName>;
}
