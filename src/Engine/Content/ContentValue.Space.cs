/*
 * Reads vectors, turns and shapes. Vectors go through ToNumbers, which settles the length before
 * anything is indexed, and a shape's fields are filtered by ToFieldsOf first. Bad input is refused
 * at its position and replaced by a default, so reading goes on and one load can find more faults.
 */
namespace Cairnfall.Engine;

public sealed partial class ContentValue
{
    public FixedVec2 ToVec2()
    {
        var numbers = ToNumbers(2);
        return new FixedVec2(numbers[0], numbers[1]);
    }

    public FixedVec3 ToVec3()
    {
        var numbers = ToNumbers(3);
        return new FixedVec3(numbers[0], numbers[1], numbers[2]);
    }

    /// <summary>A turn about the up axis, in degrees.</summary>
    public FixedQuat ToTurn() => FixedQuat.FromYaw(ToFixed());

    /// <summary>
    /// { sphere = radius }, { cylinder = [radius, height] } or { box = [x, y, z] } with half the length of each side;
    /// offset = [x, y, z] moves it.
    /// </summary>
    public SimShape ToShape()
    {
        var shape = new SimShape();
        // ToFieldsOf refuses and drops an unknown key, so the switch needs no default case.
        foreach (var (key, value) in ToFieldsOf("a shape", ["sphere", "cylinder", "box", "offset"]))
        {
            switch (key.Text)
            {
                case "sphere":
                    shape.Kind = ShapeKind.Sphere;
                    shape.Radius = value.ToFixed();
                    break;
                case "cylinder":
                    shape.Kind = ShapeKind.Cylinder;
                    var size = value.ToNumbers(2);
                    (shape.Radius, shape.Height) = (size[0], size[1]);
                    break;
                case "box":
                    shape.Kind = ShapeKind.Box;
                    shape.Extents = value.ToVec3();
                    break;
                case "offset":
                    shape.Offset = value.ToVec3();
                    break;
            }
        }
        return shape;
    }

    /// <summary>
    /// The array has exactly count entries even after a refusal, so callers index it unchecked: [1,
    /// 2] read by ToVec3 is refused with "found 2 values" and gives three defaults.
    /// </summary>
    private Fixed[] ToNumbers(int count)
    {
        if (Kind == ContentKind.List && Items.Count == count)
            return ToArray(item => item.ToFixed());
        Refuse($"expected a list of {count} numbers, found {(Kind == ContentKind.List ? $"{Items.Count} values" : ToString())}");
        return new Fixed[count];
    }
}
