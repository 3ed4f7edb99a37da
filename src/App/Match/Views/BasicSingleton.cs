using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>A behaviour with one instance per match, reachable through a static property.</summary>
public abstract class BasicSingleton<T> : GameBehaviour where T : BasicSingleton<T>, new()
{
    /// <summary>Does not create the instance.</summary>
    public static bool Exist => Find() is not null;

    /// <summary>Created on first use.</summary>
    public static T Instance => Find() ?? Create();

    private static T? Find()
    {
        var place = PerShow<Place>.Current;
        if (place.Instance is { IsDestroyed: false } known)
            return known;
        var all = Show.Scenes.FindAll<T>();
        if (all.Count > 1)
            Show.Log.Error("More than 1 instance of singleton class!");
        place.Instance = all.Count == 1 ? all[0] : null;
        return all.Count > 0 ? all[0] : null;
    }

    private static T Create()
    {
        Show.Log.Info($"Create singleton {typeof(T).Name}. Active scene {Show.Scenes.Active.Name}");
        return PerShow<Place>.Current.Instance = new SceneObject($"{typeof(T).Name}Singleton").Add<T>();
    }

    private sealed class Place
    {
        public T? Instance { get; set; }
    }
}
