namespace Cairnfall.Stage;

/// <summary>Finds the behaviours that handle pointer events, and calls them.</summary>
internal static class Controls
{
    /// <summary>The nearest object at or above `from` with an enabled listener of type T.</summary>
    public static SceneObject? Nearest<T>(SceneObject? from) where T : class
    {
        while (from is not null && !Listens<T>(from))
            from = from.Parent;
        return from;
    }

    /// <summary>A listener's exception is logged and does not stop the others.</summary>
    public static void Tell<T, TNews>(SceneObject? control, TNews news, Action<T, TNews> message) where T : class
    {
        for (var i = 0; i < control?.Behaviours.Count; i++)
        {
            if (control.Behaviours[i] is not T listener || !control.Behaviours[i].IsOn || control.IsDestroyed)
                continue;
            try
            {
                message(listener, news);
            }
            catch (Exception exception)
            {
                Show.Log.Exception(exception, listener.GetType().FullName);
            }
        }
    }

    public static bool IsAtOrAbove(SceneObject above, SceneObject? below)
    {
        while (below is not null && below != above)
            below = below.Parent;
        return below is not null;
    }

    public static bool CanBeClicked(SceneObject control)
    {
        for (var above = control; above is not null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is { IsOn: true, Interactable: false })
                return false;
        }
        return true;
    }

    private static bool Listens<T>(SceneObject control) where T : class
    {
        for (var i = 0; i < control.Behaviours.Count; i++)
        {
            if (control.Behaviours[i] is T && control.Behaviours[i].IsOn)
                return !control.IsDestroyed;
        }
        return false;
    }
}
