using System.Numerics;
using Cairnfall.App.Match;
using Cairnfall.App.Presentation;
using Cairnfall.Engine;
using Cairnfall.Sim;
using Cairnfall.Stage;

namespace Cairnfall.App.Tests.Presentation;

public sealed class WorldTests : Arena
{
    [Fact]
    public void A_coin_falls_out_of_its_owner_and_flies_to_the_hero()
    {
        var (source, target) = (HeroPlace + FixedVec3.Forward * 5, HeroPlace + FixedVec3.Forward * 6);
        var id = DropCollectibleHelper.CreateCollectible(Frame, CollectibleId.Coin, source, target).id;
        CollectibleView coin = null!;
        Until(() => (coin = Show.Scenes.Find<CollectibleView>()!) is not null);
        var (place, highest) = (coin.CollectibleContener, 0f);
        Until(() => (highest = MathF.Max(highest, place.Position.Y)) > 0 && place.LocalPosition == default);
        Assert.InRange(highest, 0.5f, 1.5f);
        HeroPlace = source;
        Until(() => Vector3.Distance(place.Position, HeroPlace.ToStage()) < 0.2f);
        Until(() => coin.IsDestroyed);
    }

    [Fact]
    public void A_flying_coin_stays_with_the_hero_when_the_map_is_shifted()
    {
        var ahead = HeroPlace + FixedVec3.Forward * 8;
        DropCollectibleHelper.CreateCollectible(Frame, CollectibleId.Coin, ahead, ahead);
        CollectibleView coin = null!;
        Until(() => (coin = Show.Scenes.Find<CollectibleView>()!) is not null);
        var place = coin.CollectibleContener;
        // A winner attracts coins from afar, which makes the flight long enough.
        Frame.Global.finishGameData.isWin = true;
        Until(() => place.Get<Trail>()!.IsEmitting);
        var shift = FixedVec3.Forward * -40;
        Frame.ShiftWorld(shift);
        Show.Scenes.ShiftWorld(shift.ToStage());
        var farthest = 0f;
        Until(() =>
        {
            farthest = MathF.Max(farthest, Vector3.Distance(place.Position, HeroPlace.ToStage()));
            return coin.IsDestroyed;
        });
        Assert.InRange(farthest, 5, 11);
    }

    [Fact]
    public void A_gate_rises_behind_the_hero()
    {
        var entrance = Show.Scenes.FindAll<DoorView>().MinBy(door => Vector3.Distance(door.Object.Position, HeroPlace.ToStage()))!;
        Assert.False(entrance.Bars.Active);
        GameplayAPI.InputModel!.SetMovementInput(isPressed: true, Vector2.UnitY);
        Until(() => entrance.Bars.Active);
        Assert.True(HeroPlace.ToStage().Z > entrance.Object.Position.Z);
        Assert.True(entrance.Bars.LocalPosition.Y < -0.3f);
        Until(() => entrance.Bars.LocalPosition.Y == 0);
    }
}
