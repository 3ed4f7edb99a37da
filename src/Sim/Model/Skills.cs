using System.Runtime.CompilerServices;

namespace Cairnfall.Sim;

/// Which skill the right joystick drives. Two bits of the input word.
public enum SkillType { Weapon = 0, Spell = 1, Dash = 2 }

public enum PointerType { None = 0, Basic = 1, Special = 2 }

/// Weapon, spell and dash as their hero, bots and views see them.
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

/// Progress runs from 0 to 1, where 1 is ready. Only the dash has stacks.
public readonly record struct CooldownData(Fixed Progress, Fixed SecondsRemaining, int Stacks)
{
    /// The seconds go on below zero: a timer that is over still runs.
    public static CooldownData Of(Frame frame, Timer timer, int stacks = 0) =>
        new(timer.IsStarted() ? Fixed.Clamp01(timer.GetProgress(frame)) : 1, timer.GetLeftTime(frame), stacks);
}

/// How much and how long a hero slows down while it aims.
public struct AimSlowdown
{
    /// In percent.
    public Fixed value;

    /// In seconds.
    public Fixed duration;
}

/// A query that was filed for this tick's physics step. The answer can be read in that tick only.
public partial struct PhysicQueryIndex
{
    /// -1 after clearing, -2 when a query is wanted but not filed yet.
    public int _index;

    /// The tick in which the query was filed.
    public int frame;
}

/// One query for each ray that looks into a cone.
[InlineArray(Length)]
public struct ConeQueries
{
    public const int Length = 20;

    private PhysicQueryIndex first;
}
