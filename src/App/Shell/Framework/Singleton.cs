using Cairnfall.Stage;

namespace Cairnfall.App.Shell;

/// The one behaviour of its kind. Who asks for it first finds it in the scenes, or makes it; then it outlives every scene.
public abstract class Singleton<T> : Behaviour where T : Singleton<T>, new()
{
    /// None when the application is ending and there is none yet.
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
