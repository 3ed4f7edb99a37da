using System.Numerics;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Meta.Screens;

/// <summary>A plate like the pass button that pops up in its place, also over the map. Animations return their length in seconds.</summary>
public sealed class MapScreenBattlePassButtonView : KelView
{
    private const float ANIMATION_TIME = 0.25f;

    /// <summary>Not 0: the plate's place is read while it is this small.</summary>
    private const float Tiny = 0.01f;

    private static readonly PanelLook look
        = new(Palette.Violet.Light, Palette.Violet.Full) { Radius = 26, Outline = 5, InnerEdge = 3, Shadow = 8 };

    public Rect Rect => Object.Get<Rect>()!;

    /// <summary>It begins hidden.</summary>
    public static MapScreenBattlePassButtonView Create(Rect page)
    {
        var plate = page.AddPanel("TicketCatcher", look).Rect;
        ShowBattlePassWindowButton.Furnish<MapScreenBattlePassTokensCounter>(plate);
        var view = plate.Object.Add(new MapScreenBattlePassButtonView());
        plate.Object.Active = false;
        return view;
    }

    public float AnimateShow()
    {
        Begin(Tiny);
        Object.TweenScale(1, ANIMATION_TIME).Ease(Eases.OutBack);
        return ANIMATION_TIME;
    }

    public float AnimateHide(float delay = 0)
    {
        Begin(1);
        Object.TweenScale(Tiny, ANIMATION_TIME).Ease(Eases.InBack).Delay(delay).OnDone(() => Object.Active = false);
        return delay + ANIMATION_TIME;
    }

    private void Begin(float scale)
    {
        Object.KillTweens();
        Object.LocalScale = new Vector3(scale);
        Object.Active = true;
    }
}

/// <summary>The plate's counter. It shares the mediator of the other counters, so it is current whenever the plate pops up.</summary>
public sealed class MapScreenBattlePassTokensCounter : BattlePassTokensCounter;
