namespace Cairnfall.Sim;

public enum PointerType { None = 0, Basic = 1, Special = 2 }

/// <summary>The common view of weapon, spell and dash, used by heroes, bots and views.</summary>
public interface ISkill
{
    EntityHandle SkillEntity { get; }
    EntityHandle HeroEntity { get; }
    Fixed Level { get; }
    AssetId ConfigAssetGuid { get; }
    SkillType SkillType { get; }
    PointerType PointerType { get; }
    AimSlowdown AimSlowdown { get; }
    ISkillConfig GetSkillConfig(Frame frame);
    CooldownData GetCooldownData(Frame frame);
    Fixed GetRange(Frame frame);
    Fixed GetRadius(Frame frame);
}

public interface ISkillConfig
{
    ParametersCollection Parameters { get; }
}

/// <summary>How much and how long a hero slows down while it aims.</summary>
public partial struct AimSlowdown
{
    /// <summary>In percent.</summary>
    public Fixed value;

    /// <summary>In seconds.</summary>
    public Fixed duration;
}
