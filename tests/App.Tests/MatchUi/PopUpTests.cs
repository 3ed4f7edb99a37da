using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.MatchUi;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class PopUpTests
{
    [Fact]
    public void A_blessing_grows_over_its_hero_and_goes_by_itself()
    {
        using var show = new Show();
        var hud = HudTemplates.Hero.Copy(Canvas.Create("Canvas").Object);
        hud.Get<HudView>()!.Initialize(new SceneObject("Hunter").Add<EntitySceneView>());
        var popup = hud.GetFirstBelow<PerkPopupView>()!;
        Assert.Equal(0, Size(0.1));

        popup.ShowPerk(Icons.Leaf);
        Assert.Equal(1, Size(0.5));
        // Showing it again restarts its timer.
        Size(1);
        popup.ShowPerk(Icons.Heart);
        Assert.Equal(1, Size(1));
        Assert.Equal(0, Size(1));

        float Size(double after)
        {
            for (var left = after; left > 0.001; left -= 0.05)
                show.Frame(0.05);
            return Vector3.Dot(popup.Object.LocalScale, popup.Icon.Object.LocalScale) / 3;
        }
    }
}
