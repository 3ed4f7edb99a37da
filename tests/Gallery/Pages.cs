/*
 * Holds the table that links a page's name to the action that builds it, and looks names up in it.
 * Groups of similar pages are spread into the table from other classes or from Places, and their
 * actions run only when a page is opened. Find turns a name into an index into All, so the table's
 * order and the indices belong together. Names adds the menu pages, which have a table of their
 * own.
 */
using Cairnfall.App.Presentation;

namespace Cairnfall.Gallery;

/// <summary>All pages, in the order in which the arrow keys turn them. Each builds its scene in an empty show.</summary>
internal static class Pages
{
    /// <summary>
    /// The table is filled once, when the class is first used, and the spread sequences are
    /// enumerated then. Moving an entry changes the index that Find returns for it. Names should
    /// stay unique, since a second entry of the same name could be reached only by its index.
    /// </summary>
    public static readonly (string Name, Action Build)[] All =
    [
        ("heroes", HeroesPage.Build),
        ("allies", () => HeroesPage.Line([Shaman.Figure, .. Figures.Allies])),
        .. StripsPage.All,
        .. PosesPage.All,
        ("weapons", WeaponsPage.Build),
        ("spells", SpellsPage.Build),
        ("portraits", PortraitsPage.Build),
        ("perks", PerksPage.Build),
        ("enemies", EnemiesPage.Build),
        ("bosses", EnemiesPage.BuildBosses),
        ("enemy-pictures", EnemyPicturesPage.Build),
        .. ClipsPage.All,
        ("things", ThingsPage.Build),
        ("oddities", ThingsPage.BuildOddities),
        ("moves", MovesPage.Build),
        ("marks", MarksPage.Build),
        ("cover", CoverPage.Build),
        ("effects", EffectsPage.Build),
        ("blasts", BlastsPage.Build),
        ("hud", HudPage.Build),
        ("goals", GoalsPage.Build),
        ("lesson-overlays", LessonsPage.BuildOverlays),
        ("lesson-keys", LessonsPage.BuildKeys),
        ("lesson-pad", LessonsPage.BuildPadKeys),
        ("pointers", PointersPage.Build),
        ("utilities", UtilitiesPage.Build),
        ("towers", Towers.TowersPage.Build),
        ("chests", ChestsPage.BuildChests),
        ("heaps", ChestsPage.BuildHeaps),
        ("items", ItemsPage.Build),
        ("stills", StillsPage.Build),
        .. DioramasPage.All,
        ("widgets", () => Widgets.Build(new Stage.SceneObject("Widgets"))),
        ("fight", FightPage.Build),
        ("night", FightPage.BuildNight),
        ("crowd", FightPage.BuildCrowd),
        ("meadow", FightPage.BuildMeadow),
        ("tooltips", ServicesPage.BuildTooltips),
        ("purchase", ServicesPage.BuildPurchase),
        ("advert", ServicesPage.BuildAdvert),
        ("loading", () => App.Shell.CairnPicture.Add(Stage.Canvas.Create("Loading").Rect)),
        ("chain", () =>
            PlacesPage.Build("modules/start-landing", "modules/std-fallen-orchard", "modules/bridge-planks", "modules/std-shield-wall")),
        ("crossing", () => PlacesPage.Build("modules/bridge-planks", "modules/bridge-arches", "modules/bridge-roots", "modules/wave-ring")),
        ("summits", () =>
            PlacesPage.Build("modules/bridge-arches", "modules/std-ember-pit", "modules/bridge-arches", "modules/wave-terrace")),
        ("streaming", StreamingPage.Build),
        .. Places(
            "start-landing", "bridge-planks", "bridge-roots", "bridge-arches", "practice", "tut-first-steps", "std-fallen-orchard",
            "std-stepping-ford", "std-shield-wall", "std-potters-hill", "std-saw-lane", "std-thorn-steps", "std-powder-yard",
            "std-grave-song", "std-whisper-grove", "std-watch-post", "std-old-quarry", "std-ember-pit", "wave-ring", "wave-terrace",
            "boss-troll-hall", "boss-frog-pond", "cap-lone-cairn", "cap-twin-stones"),
    ];

    /// <summary>
    /// Put together anew on each read. It lists more than Find can locate, because Find searches
    /// All alone and not MenuPages.
    /// </summary>
    public static IEnumerable<string> Names => [.. All.Select(page => page.Name), .. MenuPages.All.Select(page => page.Name)];

    /// <summary>
    /// The page is called by the bare module name, while the build gets the full path: "wave-ring"
    /// opens "modules/wave-ring". Each lambda keeps its own module, so a page shows just that one.
    /// </summary>
    private static IEnumerable<(string, Action)> Places(params string[] modules)
        => modules.Select(module => (module, new Action(() => PlacesPage.Build("modules/" + module))));

    /// <summary>
    /// The match is exact, including upper and lower case. An unknown name throws a FormatException
    /// that lists the known ones; Program prints such a message and ends with code 2.
    /// </summary>
    public static int Find(string name)
    {
        // FindIndex gives -1 for no match, so 0 is a valid result: the first page.
        var at = Array.FindIndex(All, page => page.Name == name);
        return at >= 0
            ? at
            : throw new FormatException($"There is no page {name}; there are {string.Join(", ", Names)}.");
    }
}
