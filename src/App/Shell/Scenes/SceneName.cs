namespace Cairnfall.App.Shell;

/// <summary>Each scene has exactly the name of its member.</summary>
public enum SceneName
{
    None = -1,

    /// <summary>The first one; it leads to LoadingScene, which boots the application.</summary>
    GDPRScene,
    LoadingScene,
    MainScene,
    GameplayScene,
    GameplayScene_Forest,
    Camp,
    EmptyScene,
}
