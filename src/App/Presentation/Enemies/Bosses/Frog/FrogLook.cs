using Cairnfall.App.Match;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The view of Mother Croak and her children. One look serves all three generations, since they share a pool.</summary>
public static class FrogLook
{
    public static readonly EntityLook[] All =
    [
        new("bosses/frog-great", Build),
        new("bosses/frog-middle", Build),
        new("bosses/frog-small", Build),
        new("spells/effects/frog-landing", root => root.Add<FrogBossJumpView>()),
    ];

    private static void Build(SceneObject root)
    {
        root.Add<PoolObjectView>();
        root.Add<FrogBossNpcAnimationDataProvider>();
        root.Add<CharacterHitpointsView>();
        root.Add(new FrogBossNpcSFXController { InstanceName = "Frog", SfxDatas = FrogSounds.Voice.ToEntries() });
        var body = CharacterBody.Stand(root, Frog.Queen(FrogSkin.Stone), new FrogBossNpcEffectsController { ThrownBack = 0.1f });
        body.Add<FrogBossNpcAnimationController>();
        body.Add(new Snoring { Snore = FrogSounds.Snore, Period = FrogMotions.SnoreLength });
        root.Add<FrogBossEntityView>();
    }
}
