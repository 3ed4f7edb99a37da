using Cairnfall.App.Match;
using Cairnfall.Sim;
using Cairnfall.Stage;
using static Cairnfall.App.Presentation.TrollBossSFXController;
using static Cairnfall.App.Presentation.TrollSounds;

namespace Cairnfall.App.Presentation;

/// <summary>The look of Old Mossjaw, the troll boss.</summary>
public static class TrollLook
{
    public static readonly EntityLook[] All =
    [
        new("bosses/troll", Build),
        new("spells/effects/troll-pile", TrollPileView.Stand) { ViewDestructionDelay = 0.5f },
    ];

    public static Snoring Snoring() => new() { Snore = Snore, Period = TrollMotions.SnoreLength };

    private static void Build(SceneObject root)
    {
        root.Add<PoolObjectView>();
        root.Add<TrollBossNpcAnimationDataProvider>();
        root.Add<CharacterHitpointsView>();
        root.Add<TrollBossMarkerDataProvider>();
        root.Add<TrollBossDirectionMarkerDataProvider>();
        root.Add(new TrollBossSFXController { InstanceName = Troll.Figure.Name, WalkClips = Steps, SfxDatas = Voice() });
        var body = CharacterBody.Stand(root, Troll.Figure, new TrollBossNpcEffectsController { ThrownBack = 0.07f }, dustSize: 2);
        body.Add<TrollBossNpcAnimationController>();
        body.Add(Snoring());
    }

    private static EventSFXData[] Voice() =>
    [
        new(OnWarningMelee, ClubWarning), new(OnAttackMelee, Club),
        new(OnWarningProjectileWaves, AxeWarning), new(OnAttackProjectileWaves, Heave),
        new(OnWarningTraps, PileWarning), new(OnAttackTraps, Hurl),
        new(OnWarningCharge, ChargeWarning), new(OnAttackCharge, Charge), new(OnBump, Bump),
        new(SoundKey.Of<EventTrollSecondMeleeWarning>(), TurnWarning),
        new(SoundKey.Of<EventNpcBossWakeUp>(), Yawn), new(SoundKey.ControlledDestruction, Fall),
        new(SoundKey.Of<EventProjectileCreated>(), Stamp) { PitchVariation = 0.06f, LockOptions = new(0.3f) },
    ];
}
