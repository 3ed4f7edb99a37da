namespace Cairnfall.App.Shell;

/// The scenes are called exactly like their members here.
public enum SceneName
{
    None = -1,

    /// The first one; it leads to LoadingScene, which boots the application.
    GDPRScene,
    LoadingScene,
    MainScene,
    GameplayScene,
    GameplayScene_Forest,
    Camp,
    EmptyScene,
}
