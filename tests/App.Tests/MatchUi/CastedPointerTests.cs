/*
 * Checks that the circle of a cast stays on its place while the caster moves on, fades when hidden
 * and can be shown again. The circle is found below the caster and must also be destroyed with
 * him.
 */
using System.Numerics;
using Cairnfall.Shelf;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.MatchUi;

public sealed class CastedPointerTests
{
    [Fact]
    public void The_circle_of_a_cast_stays_where_it_fell_and_can_be_shown_again()
    {
        using var show = new Show();
        var caster = new SceneObject("Hero");
        var pointer = caster.Add<CastedSpellPointer>();
        var circle = caster.GetFirstBelow<GroundMark>()!;
        foreach (var place in new[] { Vector3.UnitX, Vector3.UnitZ * 3 })
        {
            pointer.ShowPointerOnPlace(place, radius: 2);
            caster.Position += Vector3.UnitX;
            Wait();
            Assert.Equal((place, 2, 1), (circle.Object.Position, circle.Radius, circle.OwnMaterial.GetFloat("_Alpha")));
            pointer.HidePointer();
            Wait();
            Assert.Equal(0, circle.OwnMaterial.GetFloat("_Alpha"));
        }
        caster.Destroy();
        Wait();
        Assert.True(circle.IsDestroyed);

        // Half a second of pictures, enough for the circle to fade in or out.
        void Wait()
        {
            for (var i = 0; i < 10; i++)
                show.Frame(0.05);
        }
    }
}
