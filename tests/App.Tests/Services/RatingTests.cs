using Cairnfall.App.Services;
using Cairnfall.App.Shell;
using Cairnfall.App.Startup;
using Cairnfall.App.Tests.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Services;

public sealed class RatingTests
{
    private static RaterModel Rater => PerShow<ContextTree>.Current.Find<MenuContext>()!.InjectionBinder.Get<RaterModel>();

    [Theory]
    [InlineData("NotNow", 3)]
    [InlineData("Rate", 1)]
    public void The_prompt_comes_once_a_day_on_three_days_and_never_after_a_rating(string answer, int prompts)
    {
        using var visit = new Visit();
        visit.Wait(2);
        var shown = 0;
        for (var day = 0; day < 5; day++)
        {
            Show.Preferences.Set("Rater.ShowDay", 0);
            if (!Rater.TryShowRater())
                continue;
            shown++;
            Assert.False(Rater.TryShowRater());
            visit.Wait(0.5);
            visit.Click(answer);
            visit.Wait(0.5);
            Assert.Null(Visit.TopWindow);
        }
        Assert.Equal(prompts, shown);
    }

    [Theory]
    [InlineData(null, false, InstallSourceName.Other)]
    [InlineData("game://open?page=1", false, InstallSourceName.Other)]
    [InlineData("game://open?origin=7", false, InstallSourceName.SocialAds)]
    [InlineData("game://open?origin=7", true, InstallSourceName.Other)]
    public void The_source_of_an_installation_is_decided_once(string? link, bool isSilent, string source)
    {
        var disk = new MemoryDisk();
        using (var visit = new Visit(disk))
        {
            visit.WaitForRoot();
            var social = Records.StandIn<ISocialService, LocalSocialService>();
            social.Link = link;
            social.NeverAnswersLink = isSilent;
            visit.Wait(2);
            Assert.Equal(!isSilent, Visit.Get<AttributionModel>().IsInstallSourceReady);
            visit.Wait(isSilent ? 60 : 0);
        }

        using var next = new Visit(disk);
        next.WaitForRoot();
        Records.StandIn<ISocialService, LocalSocialService>().Link = source == InstallSourceName.Other ? "origin" : null;
        next.Wait(2);
        Assert.Equal(source, Visit.Get<AttributionModel>().InstallSource);
    }
}
