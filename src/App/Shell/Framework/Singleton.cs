using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// <summary>A behaviour with one instance. The first access finds it in the scenes, or creates one that outlives every scene.</summary>
public abstract class Singleton<T> : Behaviour where T : Singleton<T>, new()
{
    /// <summary>Null if the application is quitting and there is no instance yet.</summary>
    public static T? Instance => PerShow<Place>.Current.Found is { IsDestroyed: false } known ? known : Find();

    private static T? Find()
    {
        var all = Show.Scenes.FindAll<T>(inactive: true);
        if (all.Count > 1)
        {
            Show.Log.Error("More than 1 instance of singleton class!");
            return all[0];
        }
        return PerShow<Place>.Current.Found = all.Count == 1 ? all[0] : Show.Life.IsQuitting ? null : Make();
    }

    private static T Make()
    {
        var made = new SceneObject(typeof(T).Name);
        made.KeepAcrossScenes();
        return made.Add<T>();
    }

    private sealed class Place
    {
        public T? Found { get; set; }
    }
}
