using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.EnemyVoice;

namespace Cairnfall.App.Presentation;

/// The table of enemy looks, a few lines per kind. An attack that covers an area marks it on the ground.
public static class EnemyLooks
{
    public static readonly EnemyLook[] All =
    [
        new("enemies/skeleton", Skeleton.Figure)
        {
            Voice = new(Rattle(0.4f, 0.67f, knocks: 9, 1050, 1900), Whoosh(0.4f, 0.2f, 300, 900)),
            Also = Marks<SkeletonNpc>,
        },
        new("enemies/skeleton-mage", SkeletonMage.Figure)
        {
            Voice = new(Creak(0.3f, 0.8f, 1100, 2100, breath: 1), Whoosh(0.5f, 0.35f, 900, 250)),
            Crumbling = new() { Last = "head", Out = "topEnd", Force = 1.1f },
        },
        new("enemies/shield", Shield.Figure)
        {
            Voice = new(Rattle(0.4f, 0.8f, knocks: 3, 1300, 1560, hurry: 1, ring: 0.3f), Whoosh(0.5f, 0.24f, 200, 700))
            {
                Also = [(NPCSFXController.OnBlock, Thud(0.45f, 0.2f, 310, 290))],
            },
            Crumbling = new() { Last = "handL" },
            Provider = () => new ShieldNpcAnimationDataProvider(),
            Numbers = () => new ShieldHitpointsView(),
            Also = Marks<ShieldNpc>,
        },
        new("enemies/giant", Giant.Figure)
        {
            Voice = new(Creak(0.5f, 1.07f, 1000, 1450, breath: 0.3f), Thud(0.9f, 0.5f, 110, 40)),
            Crumbling = null,
            Shake = 1,
            Also = Marks<GiantNpc>,
        },
        new("enemies/assassin", Assassin.Figure)
        {
            Voice = new(Creak(0.32f, 0.53f, 1900, 2900, breath: 0.8f), Whoosh(0.45f, 0.16f, 600, 1000))
            {
                Also = [(SoundKey.Of<EventMovingObjectBeginTeleport>(), Whoosh(0.5f, 0.4f, 700, 120))],
            },
            Crumbling = new() { Light = "back" },
            Also = root =>
            {
                Marks<AssassinNpc>(root);
                root.Add<AssassinNpcView>();
            },
        },
        new("enemies/sniper", Sniper.Figure)
        {
            Voice = new(Rattle(0.3f, 1.2f, knocks: 14, 1500, 2400, hurry: 0.8f, ring: 0.03f), Whoosh(0.6f, 0.2f, 950, 200)),
            Effects = () => new SniperEffectsController(),
        },
    ];

    private static void Marks<T>(SceneObject root) where T : unmanaged, IComponent, IMeleeNpc => root.Add<ConeMarkerDataProvider<T>>();
}
