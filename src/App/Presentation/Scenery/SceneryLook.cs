using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>The models and colours of one kind of landscape. A module's theme changes some of them.</summary>
internal sealed record SceneryLook
{
    public required Daylight Light { get; init; }
    public required Tones Grass { get; init; }
    public Tones Path { get; init; } = new(0xD4B884, 0xC0A070, 0x94744C);
    public Tones Paving { get; init; } = new(0xCCC6BC, 0xB0ACAC, 0x74806C);
    public Tones Boards { get; init; } = new(0xD3A066, 0xC08A50, 0x7F5232);

    /// <summary>Equal in all looks that have water, or it would show where two modules meet; the light tints it.</summary>
    public Tones Water { get; init; } = new(0x8FE3F2, 0x4DBAD8, 0x2C86AE);

    /// <summary>Sky and clouds in place of water.</summary>
    public bool IsAloft { get; init; }

    /// <summary>The ground is darker outside the walkable cells.</summary>
    public bool HasDarkSoil { get; init; } = true;

    /// <summary>The share of sunlight that leaves keep from the ground.</summary>
    public float Canopy { get; init; }

    /// <summary>Tufts of grass for each square unit.</summary>
    public float Tufts { get; init; } = 2;

    /// <summary>About how many cells of water lie between the plan and the country beside it.</summary>
    public float FarBank { get; init; }

    /// <summary>The side on which the country comes up to the landing: -1 left, 1 right; 0 leaves it an island.</summary>
    public int Coast { get; init; }

    /// <summary>Each fills a cell beside the way and is lower than a hero's chest; its long side is x.</summary>
    public required Model[] Walls { get; init; }

    /// <summary>For the corners and ends of walls, as low as these.</summary>
    public Model? Corner { get; init; }

    /// <summary>Props that now and then replace a wall, where they hide nothing.</summary>
    public required Model[] Wayside { get; init; }

    // Low growth behind the walls: in patches of whole cells, which in farmland stand in rows, and single bushes.
    public bool IsFarmland { get; init; } = true;
    public required Model[] Fields { get; init; }
    public required Model[] Scrub { get; init; }
    public required Model[] Trees { get; init; }

    /// <summary>Percent of the country's patches that have trees.</summary>
    public required int Groves { get; init; }

    /// <summary>Placed by turns; each layout begins with another one.</summary>
    public required Landmark[] Landmarks { get; init; }

    /// <summary>Landmarks with a fixed place in module space, each at a corner between four cells. They are placed first.</summary>
    public (Landmark Landmark, float X, float Z)[] Staged { get; init; } = [];

    /// <summary>The module has the same layout in every match, for a picture that is composed as a whole.</summary>
    public bool HasOneLayout { get; init; }

    // For the plan's boulders: single ones, those beside a doorway, and squares of four.
    public required Model[] Cover { get; init; }
    public required Model Post { get; init; }
    public Landmark? Pillar { get; init; }

    public Model[] Fences { get; init; } = [Fence.Model, Fence.Worn[1], Fence.Model, Fence.Worn[0]];
    public Model Kerb { get; init; } = Shore.Kerb;

    public Plaza? Plaza { get; init; }

    // Flat details for open grass, laid by turns; the stories are few and far apart.
    public required Model[] Patches { get; init; }
    public required Model[] Stories { get; init; }

    // Small things in the open, at the foot of walls, on paths, and in water.
    public required Model[] Flowers { get; init; }
    public required Model[] Verge { get; init; }
    public Model OnPath { get; init; } = Litter.Dents;
    public Model[] Afloat { get; init; } = [Shore.Lily];

    /// <summary>Things that stand in water, or on the brink of the sky, where the edge bends.</summary>
    public Model[] Banks { get; init; } = Shore.Banks;

    /// <summary>Rocks below the edge of land above the clouds.</summary>
    public Model[] Undersides { get; init; } = HeightsModels.Undersides;
    public Model Pier { get; init; } = HeightsModels.Pier;
    public Model[] Islets { get; init; } = HeightsModels.Islets;

    // Percent of grass cells that have flowers, and of water cells that have something afloat.
    public int Blossom { get; init; } = 10;
    public int Flotsam { get; init; } = 12;

    public required ParticleLook Air { get; init; }
}
