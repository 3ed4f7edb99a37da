namespace Cairnfall.App.Tutorial;

public enum FirstTutorialGameTipId
{
    None, PhoneCP, MovementCP, GoForwardAfterMovementCP, GoForwardAfterMovementDoorsCP, DashCP, GoForwardAfterDashCP,
    DragAttackEnemyCP, GoForwardAfterDragAttackCP, ClickAttackEnemyCP, GoForwardAfterClickAttackCP, SpellCP, GoForwardAfterSpellCP,
    FightWithLastEnemyCP,
}

public enum PlayThirdGameTutorialTipId { None, InitialTip }

public enum ClaimQuestTutorialTipId { None, InitialTip, ClaimQuest }

public enum OpenChestTutorialTipId { None, InitialTip, OpenChest }

public enum UpgradeHeroTutorialTipId { None, InitialTip, AfterUpgradeTip }

public enum EquipItemTutorialTipId { None, InitialTip, EquipTip }

public enum MergeItemTutorialTipId { None, InitialTip, MergeTip, TutorialEnd }
