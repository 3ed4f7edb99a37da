using Cairnfall.App.MatchUi;
using Cairnfall.App.Meta;
using Cairnfall.App.Save;
using Cairnfall.App.Shell;
using Cairnfall.App.ViewConfigs;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Match;

/// <summary>
/// Static access to the match's models and signals for scene behaviours that are not mediators. Valid while the match's context
/// lives; its members return null outside a match.
/// </summary>
public sealed class GameplayAPI
{
    [Inject] private readonly PlayerSaveModel playerSaveModel = null!;
    [Inject] private readonly AllWeaponsViewCollection allWeaponsViewCollection = null!;
    [Inject] private readonly AllSpellsViewCollection allSpellsViewCollection = null!;
    [Inject] private readonly DashViewConfig dashViewConfig = null!;
    [Inject] private readonly InputModel inputModel = null!;
    [Inject] private readonly HeroViewCreatedSignal heroViewCreatedSignal = null!;
    [Inject] private readonly NpcViewCreatedSignal npcViewCreatedSignal = null!;
    [Inject] private readonly AllyNpcViewCreatedSignal allyNpcViewCreatedSignal = null!;
    [Inject] private readonly AddObjectToNavigationSignal addObjectToNavigationSignal = null!;
    [Inject] private readonly RemoveObjectFromNavigationSignal removeObjectFromNavigationSignal = null!;
    [Inject] private readonly ResetNpcNavigationSignal resetNpcNavigationSignal = null!;
    [Inject] private readonly LocalPlayerModel localPlayerModel = null!;
    [Inject] private readonly LocalEquipmentModel localEquipmentModel = null!;
    [Inject] private readonly AudioManager audioManager = null!;
    [Inject] private readonly MapLoadedSignal mapLoadedSignal = null!;
    [Inject] private readonly IHaptics haptics = null!;
    [Inject] private readonly QualitySettingsModel qualitySettingsModel = null!;

    private static GameplayAPI? Instance => PerShow<Place>.Current.Instance;

    public static bool IsInitialized => Instance is not null;
    public static LocalPlayerModel? LocalPlayerModel => Instance?.localPlayerModel;
    public static LocalEquipmentModel? LocalEquipmentModel => Instance?.localEquipmentModel;
    public static InputModel? InputModel => Instance?.inputModel;
    public static MapLoadedSignal? MapLoadedSignal => Instance?.mapLoadedSignal;
    public static AudioManager? AudioManager => Instance?.audioManager;
    public static IHaptics? Haptics => Instance?.haptics;
    public static GraphicsQuality GraphicsQuality => Instance?.qualitySettingsModel.GraphicsQuality ?? GraphicsQuality.None;
    public static CameraView? MainCamera => CameraView.Main;

    /// <summary>The local player's; empty outside a match.</summary>
    public static string AccountID => Instance?.playerSaveModel.AccountID ?? "";

    public static void Initialize(InjectionBinder injectionBinder)
    {
        var api = new GameplayAPI();
        PerShow<Place>.Current.Instance = api;
        injectionBinder.Fill(api);
    }

    public static void Dispose() => PerShow<Place>.Current.Instance = null;

    public static WeaponViewConfig? GetWeaponViewConfig(WeaponType weaponType)
        => Instance?.allWeaponsViewCollection.GetConfigById(weaponType);
    public static SpellViewConfig? GetSpellViewConfig(SpellId spellId) => Instance?.allSpellsViewCollection.GetConfigById(spellId);
    public static DashViewConfig? GetDashViewConfig() => Instance?.dashViewConfig;

    public static void OnHeroViewCreated(EntitySceneView view) => Instance?.heroViewCreatedSignal.Dispatch(view);
    public static void OnNpcViewCreated(EntitySceneView view) => Instance?.npcViewCreatedSignal.Dispatch(view);
    public static void OnAllyNpcViewCreated(EntitySceneView view) => Instance?.allyNpcViewCreatedSignal.Dispatch(view);

    public static void RegisterNewNavigationTarget(EntitySceneView view, NavigationTargetData data)
        => Instance?.addObjectToNavigationSignal.Dispatch(view, data);

    public static void RemoveObjectFromNavigation(EntityHandle entity) => Instance?.removeObjectFromNavigationSignal.Dispatch(entity);
    public static void OnLockedAreaDoorUnlocked() => Instance?.resetNpcNavigationSignal.Dispatch();

    private sealed class Place
    {
        public GameplayAPI? Instance { get; set; }
    }
}
