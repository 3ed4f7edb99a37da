using System.Numerics;
using Cairnfall.App.Meta.Screens;
using Cairnfall.Stage;

namespace Cairnfall.Shelf;

/// <summary>Sets the counter of the map's pass plate by hand.</summary>
public static class PassPlateCounter
{
    extension(MapScreenBattlePassButtonView plate)
    {
        private MapScreenBattlePassTokensCounter Counter => plate.Object.GetFirstBelow<MapScreenBattlePassTokensCounter>()!;

        public void Init(int current, int target, int rewardNumber) => plate.SetCounter(current, target, rewardNumber, animate: false);

        public void SetCounter(int current, int target, int rewardNumber, bool animate)
            => plate.Counter.SetCounter(current, target, rewardNumber, animate);

        /// <summary>Returns the animation's length in seconds.</summary>
        public float AnimateProgress(int current, int target, int rewardNumber)
        {
            plate.Counter.AnimateCounter(current, target, rewardNumber);
            plate.Counter.Object.PunchScale(new Vector3(0.2f), 0.1f).Loops(5);
            return BattlePassTokensCounter.SLIDER_ANIMATE_TIME;
        }
    }
}
