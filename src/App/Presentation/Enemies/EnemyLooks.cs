using Cairnfall.App.Shell;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;

namespace Cairnfall.App.Presentation;

/// <summary>The looks of all enemies but the bosses. An attack that covers an area marks it on the ground.</summary>
public static class EnemyLooks
{
    public static readonly EnemyLook[] All =
    [
        new("enemies/skeleton", Skeleton.Figure)
        {
            Cut = 0.36f,
            Voice = new(Rattle(0.65f, 0.67f, knocks: 9, 1050, 1900), Whoosh(0.4f, 0.2f, 300, 900)),
            Also = Marks<SkeletonNpc>,
        },
        new("enemies/skeleton-mage", SkeletonMage.Figure)
        {
            Cut = 0.36f,
            Voice = new(EnemyVoices.Flame(0.8f), Whoosh(0.5f, 0.35f, 900, 250)) { Death = [EnemyFalls.CandleGoesOut] },
            Crumbling = new() { Last = "head", Out = "topEnd", Force = 1.1f },
        },
        new("enemies/shield", Shield.Figure)
        {
            Cut = 0.16f,
            Turn = 135,
            Voice = new(Rattle(0.78f, 0.8f, knocks: 3, 1100, 1300, hurry: 1, ring: 0.3f, Timbre.Iron), Whoosh(0.5f, 0.24f, 200, 700))
            {
                Death = [EnemyFalls.DoorFalls],
                Also = [(ShieldNpcSFXController.OnBlock, Sounds.Sound(0.45f, [Sounds.Thump(150), Sounds.Click(0.5f),
                    .. Timbre.Wood.Struck(290, 0.2f), .. Timbre.Iron.Struck(3300, 0.2f, 0.12f)]))],
            },
            Crumbling = new() { Last = "handL" },
            Provider = () => new ShieldNpcAnimationDataProvider(),
            Animation = () => new ShieldNpcAnimationController(),
            Sounds = () => new ShieldNpcSFXController(),
            Numbers = () => new ShieldHitpointsView(),
            Also = Marks<ShieldNpc>,
        },
        new("enemies/giant", Giant.Figure)
        {
            Voice = new(Creak(0.45f, 1.07f, 1030, 1450, breath: 0.3f, slips: 20),
                Sounds.Heavy(0.6f, [.. Sounds.Weight(0), .. Sounds.Grit(0.06f)]))
            {
                Death = [EnemyFalls.FallsAsleep],
            },
            Crumbling = null,
            Shake = 1,
            Girth = 0.95f,
            Also = root => root.Add<GiantConeMarkerDataProvider>(),
        },
        new("enemies/assassin", Assassin.Figure)
        {
            Cut = 0.22f,
            Voice = new(EnemyVoices.Sickles(0.53f), Whoosh(0.45f, 0.16f, 600, 1000))
            {
                Death = [EnemyFalls.VeilFloats],
                Also = [(SoundKey.Of<EventMovingObjectBeginTeleport>(), Whoosh(0.5f, 0.4f, 700, 120))],
            },
            Crumbling = new() { Light = "back" },
            Also = root =>
            {
                Marks<AssassinNpc>(root);
                root.Add<AssassinNpcView>();
                root.Add<AssassinMarkerDataProvider>();
            },
        },
        new("enemies/sniper", Sniper.Figure)
        {
            Cut = 0.28f,
            Voice = new(Rattle(0.8f, 1.2f, knocks: 14, 1300, 2000, hurry: 0.8f, ring: 0.03f), EnemyVoices.Crossbow)
            {
                Death = [EnemyFalls.EyeRolls],
            },
            Effects = () => new SniperEffectsController(),
        },
        new("enemies/spearman", SpearMan.Figure)
        {
            Cut = 0.28f,
            Turn = 150,
            Voice = new(Creak(0.32f, 0.8f, 1400, 2200, breath: 0.15f, slips: 34), Whoosh(0.55f, 0.28f, 1000, 260))
            {
                Death = [EnemyFalls.PikeSticks],
            },
            Animation = () => new SpearNPCAnimationController(),
            Also = root => root.Add<SpearManMarkerDataProvider>(),
        },
        new("enemies/lancer", Lancer.Figure)
        {
            Cut = 0.26f,
            Voice = EnemyVoices.Lancer,
            Crumbling = new() { Last = "head", After = 0.7f, Force = 1 },
            Girth = 0.6f,
            Provider = () => new LancerAnimationDataProvider(),
            Effects = () => new LancerEffectsController(),
            Sounds = () => new LancerNpcSFXController(),
            Also = root => root.Add<LancerMarkerDataProvider>(),
        },
        new("enemies/kamikaze", Kamikaze.Figure)
        {
            Voice = EnemyVoices.Kamikaze,
            Crumbling = null,
            Girth = 0.68f,
            Provider = () => new KamikazeAnimationDataProvider(),
            Effects = () => new KamikazeEffectsController(),
            Sounds = () => new KamikazeNpcSFXController(),
        },
        new("enemies/thrower", BallisticMan.Figure)
        {
            Cut = 0.16f,
            Voice = EnemyVoices.Thrower,
            Crumbling = new() { After = 0.38f, Force = 2 },
            Girth = 0.8f,
        },
        new("enemies/shaman", Gravesinger.Figure)
        {
            Cut = 0.26f,
            Voice = EnemyVoices.Shaman,
            Crumbling = new() { Last = "bell", Force = 1.3f },
            Provider = () => new ShamanAnimationDataProvider(),
            Effects = () => new ShamanNpcEffectsController(),
        },
        new("enemies/grave-minion", Skeleton.Figure with { Size = 0.66f })
        {
            Voice = new(Rattle(0.62f, 0.67f, knocks: 7, 1500, 2100), Whoosh(0.25f, 0.15f, 500, 1000)),
            Girth = 0,
            Provider = () => new SkeletonMinionAnimationDataProvider(),
            Effects = () => new SkeletonMinionEffectsController(),
            Also = Marks<SkeletonNpc>,
        },
        new("enemies/barrow", Barrow.Figure)
        {
            Voice = EnemyVoices.Barrow,
            Girth = 1.25f,
            Provider = () => new KurhanSpawnerAnimationDataProvider(),
            Effects = () => new KurhanSpawnerEffectsController { ThrownBack = 0.08f },
            Animation = () => null,
        },
        new("enemies/treant", Treant.Figure)
        {
            Cut = 0.24f,
            Voice = EnemyVoices.Treant,
            Crumbling = null,
            Girth = 0.62f,
            Provider = () => new TreantAnimationDataProvider(),
            Animation = () => new TreantAnimationController(),
            Also = root => root.Add<TreantNpcView>(),
        },
        new("enemies/imp", Imp.Figure) { Voice = EnemyVoices.Imp, Crumbling = null, Girth = 0 },
    ];

    private static void Marks<T>(SceneObject root) where T : unmanaged, IComponent, IMeleeNpc => root.Add<ConeMarkerDataProvider<T>>();
}
