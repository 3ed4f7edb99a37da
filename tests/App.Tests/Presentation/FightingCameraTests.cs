using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

/// <summary>The camera in a match, which shows a fight and not only the hero.</summary>
public sealed class FightingCameraTests : Arena
{
    private static float Lead => CameraRig.Instance.Object.Position.Z - HeroPlace.Z.ToStage();

    [Fact]
    public void It_moves_towards_an_enemy_and_glides_back_when_it_falls()
    {
        Until(() => CameraRig.Instance.Enabled);
        Wait(120);
        var alone = Lead;
        var giant = Meet(NpcId.Giant, isChampion: false, away: 6, isAwake: false);
        Wait(180);
        Assert.InRange(Lead - alone, 1, 3);

        Kill(giant);
        var longest = 0f;
        for (var left = 180; left > 0; left--)
        {
            var before = Lead;
            Wait(1);
            longest = MathF.Max(longest, MathF.Abs(Lead - before));
        }
        Assert.InRange(longest, 0.001f, 0.1f);
        Assert.Equal(alone, Lead, 0.1f);
    }

    private static void Wait(int pictures)
    {
        for (; pictures > 0; pictures--)
            Show.Current.Frame(1 / 60.0);
    }
}
