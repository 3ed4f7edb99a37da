/*
 * Numbers the triggers of the tutorial; without a None, a zeroed field reads as DashTrigger.
 */
namespace Cairnfall.Sim;

public enum TutorialTriggerId
{
    DashTrigger = 0,
    GoForwardTrigger = 1,
    ClickWeaponTrigger = 2,
    DragWeaponTrigger = 3,
    UseSpellTrigger = 4,
    KillThemAllTrigger = 5,
}
