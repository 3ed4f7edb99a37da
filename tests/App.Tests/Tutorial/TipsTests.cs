using Cairnfall.App.Shell;
using Cairnfall.App.Tutorial;
using Cairnfall.Engine;

namespace Cairnfall.App.Tests.Tutorial;

public sealed class TipsTests
{
    [Fact]
    public void Every_tip_has_a_text_and_an_unknown_key_has_none()
    {
        var tips = new TutorialTipsConfig(AppContent.Get<TutorialTips>("tutorial-tips"));
        var keys = typeof(TutorialTips).Assembly.GetTypes().Where(type => type.IsEnum && type.Name.EndsWith("TipId"))
            .SelectMany(type => Enum.GetNames(type).Skip(1).Select(name => $"{type.Name}_{name}")).ToList();
        Assert.Contains(TutorialTipsConfig.GetKey(OpenChestTutorialTipId.OpenChest), keys);
        Assert.All(keys, key => Assert.False(string.IsNullOrEmpty(tips.GetTipText(key))));
        Assert.Null(tips.GetTipText(TutorialTipsConfig.GetKey(OpenChestTutorialTipId.None)));
    }

    [Fact]
    public void Two_rows_for_one_tip_are_refused()
    {
        var folder = Directory.CreateTempSubdirectory("tips").FullName;
        File.WriteAllText(Path.Combine(folder, "tips.toml"),
            "type = 'TutorialTips'\nequipItemTutorialTips = [['EquipTip', 'One'], ['EquipTip', 'Two']]");
        var refusal = Record.Exception(() => AssetDatabase.Load(folder, new ContentOptions { Below = AppContent.All }));
        Directory.Delete(folder, recursive: true);
        Assert.Contains("EquipItemTutorialTipId_EquipTip has a row already", Assert.IsType<ContentException>(refusal).Message);
    }
}
