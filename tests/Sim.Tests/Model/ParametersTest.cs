/*
 * Tests parameters that depend on a level, both computed directly and read from a designer's
 * content file.
 */
using Cairnfall.Shelf;

namespace Cairnfall.Sim.Tests;

public class ParametersTest
{
    /// <summary>
    /// Below level 1 the first entry holds. Past the list each level multiplies by 1.25, so level 3
    /// is 25 and level 4 is 31.25, and 2.5 lies halfway between 20 and 25.
    /// </summary>
    [Theory]
    [InlineData("0.5", "10")]
    [InlineData("1", "10")]
    [InlineData("2", "20")]
    [InlineData("2.5", "22.5")]
    [InlineData("4", "31.25")]
    public void Beyond_its_list_a_value_grows_by_itself(string level, string value)
    {
        var damage = new LeveledParameter { progressive = true, progressionValue = [10, 20] };
        Assert.Equal(Fixed.Parse(value), damage.GetValue(Fixed.Parse(level)));
    }

    [Fact]
    public void Designers_write_how_a_value_grows()
    {
        var file = new ContentFile("bow.toml", "weapons/bow", """
            type = "WeaponConfig"
            WeaponType = "SplitBow"
            parameters = { Damage = "40^", Basic_range = 8, MaxEnergy = [5, 6] }
            relatedAssets = { projectileConfigRef = "projectiles/arrow" }
            """);
        var bow = Assert.IsType<WeaponConfig>(ContentRecords.Read(file));
        // At level 2 "40^" has grown to 44, the plain 8 stays 8, and the list yields its second
        // entry, 6.
        var atLevel2 = bow.parameters.GetAllParametersByLevel(2);
        Assert.Equal((44, 8, 6),
            ((int)Fixed.Round(atLevel2[ParameterType.Damage]), (int)atLevel2[ParameterType.Basic_range],
                (int)atLevel2[ParameterType.MaxEnergy]));
        Assert.Equal(AssetId.Of("projectiles/arrow"), bow.relatedAssets.GetAsset("projectileConfigRef"));
    }
}
