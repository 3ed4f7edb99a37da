using Cairnfall.App.Meta.Screens;

namespace Cairnfall.Shelf;

public static class CardsWithoutCount
{
    public static void WithoutCount(this BaseRewardView card) => card.Amount.Text = "";
}
