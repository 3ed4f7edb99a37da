/*
 * Pins the hash codes of the simulation's records to exact numbers and makes sure that components
 * compute their own.
 */
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests;

public class HashesTest
{
    /// <summary>
    /// The fields are folded in as Timer's row spells out, each record from its own seed:
    /// IntVector2(1, 2) gives (641 * 31 + 1) * 31 + 2 = 616034, while IntVector3 starts from 643.
    /// </summary>
    public static TheoryData<object, int> Hashes => new()
    {
        { default(AssetId<NpcConfig>), 9703 },
        { new AssetId<WeaponConfig>(new AssetId(0x00000007_00000007)), 12059 },
        { default(WarmupObject), 1847 },
        { new OldMapEntity { newIndex = 5 }, 46_474 },
        { new IntVector2(1, 2), 616_034 },
        { new IntVector3(1, 2, 3), 19_156_639 },
        { default(BitSet6), 1891 },
        // The fields count in the order of their names: running, startCountTime, timeToCount.
        { new Timer { timeToCount = 2, running = true }, ((17 * 31 + 1) * 31) * 31 + ((Fixed)2).GetHashCode() },
    };

    [Theory]
    [MemberData(nameof(Hashes))]
    public void A_record_s_hash_begins_with_its_seed(object record, int hash) => Assert.Equal(hash, record.GetHashCode());

    /// <summary>
    /// A struct without an override inherits GetHashCode from ValueType, which would then be the
    /// declaring type.
    /// </summary>
    [Fact]
    public void Every_component_hashes_its_fields() => Assert.All(
        ComponentTypes.All.Where(component => component.Type.Assembly == typeof(Npc).Assembly),
        component => Assert.Equal(component.Type, component.Type.GetMethod(nameof(GetHashCode))!.DeclaringType));
}
