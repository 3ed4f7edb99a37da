namespace Cairnfall.Engine;

/// <summary>The number of rays cast into a cone, and the degrees between two neighbours.</summary>
public readonly record struct ConeRaycastData(int RaycastCount, Fixed RaycastAngle);

public static class KelMath
{
    /// <summary>The largest distance between two neighbouring rays at the far end of a cone.</summary>
    public static readonly Fixed MAX_RAYCAST_DISTANCE = Fixed.Ratio(9, 10);

    /// <summary>Callers have room for the results of 20 rays.</summary>
    private const int MostGaps = 19;

    public static Fixed Pow(Fixed value, int power)
    {
        Fixed result = 1;
        for (; power > 0; power >>= 1)
        {
            if ((power & 1) != 0)
                result = value * result;
            value *= value;
        }
        return result;
    }

    public static ConeRaycastData CalculateConeRaycastData(Fixed coneAngle, Fixed coneRange)
    {
        var step = Fixed.Asin(MAX_RAYCAST_DISTANCE / 2 / coneRange) * 360 / Fixed.Pi;
        var gaps = (int)Fixed.Min(Fixed.Ceiling(coneAngle / step), MostGaps);
        return new ConeRaycastData(gaps + 1, coneAngle / gaps);
    }

    /// <summary>Whether the character walks through the trigger in the trigger's own direction.</summary>
    public static bool VerifyCharacterTriggerPassDirection(
        FixedVec2 colliderDirection, in SimTransform character, in SimTransform colliderEntity, bool isTriggerExit)
    {
        var way = (colliderEntity.Position - character.Position).XZ;
        return FixedVec2.Angle(isTriggerExit ? -way : way, colliderDirection) < 90;
    }

    /// <summary>The shorter way round between two angles of 0 to 360 degrees.</summary>
    public static Fixed GetAnglesDiff(Fixed angleOne, Fixed angleTwo)
    {
        var difference = Fixed.Abs(angleOne - angleTwo);
        return difference > 180 ? 360 - difference : difference;
    }
}
