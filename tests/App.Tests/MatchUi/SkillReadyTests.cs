using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.App.Tests.Presentation;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class SkillReadyTests : Arena
{
    [Fact]
    public void A_harp_tells_that_the_spell_can_be_cast_again()
    {
        Assert.False(IsHarpHeard());
        GameplayAPI.InputModel!.SetSkillJoystickDown(SkillType.Spell);
        Show.Current.Frame(0.1);
        GameplayAPI.InputModel.SetSkillJoystickUp(SkillType.Spell, Vector2.UnitY, isCancelled: false);
        Until(IsHarpHeard);
    }

    private static bool IsHarpHeard()
    {
        var harp = Visit.Get<AudioConfig>().SkillReadySound.Clip;
        return Show.Scenes.FindAll<SoundSource>().Any(source => source.Clip == harp && source.IsPlaying);
    }
}
