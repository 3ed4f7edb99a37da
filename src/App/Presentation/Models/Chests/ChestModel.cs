using System.Numerics;
using Cairnfall.App.Save;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A reward chest, facing -z. Its lid is sculpted around the middle of the rim and turns about the rim's back edge.</summary>
public sealed class ChestModel(ChestType type, Action<Sculptor> sculptBody, Action<Sculptor> sculptLid)
{
    /// <summary>The size of every chest's body.</summary>
    public const float Width = 1.5f, Height = .8f, Depth = 1.1f;

    private readonly Model body = new($"{type} chest", sculptBody) { IsLarge = true };
    private readonly Model lid = new($"{type} chest lid", sculptLid) { IsLarge = true };

    public ChestType Type => type;

    /// <summary>Returns the hinge: a positive turn about its x axis opens the lid.</summary>
    public SceneObject Stand(SceneObject parent)
    {
        parent.AddMesh(body);
        var hinge = new SceneObject("Hinge", parent) { LocalPosition = new Vector3(0, Height, Depth / 2) };
        hinge.AddMesh(lid, new Vector3(0, 0, -Depth / 2));
        return hinge;
    }
}

public static class ChestModels
{
    public static readonly ChestModel[] All =
        [WickerChest.Model, OakChest.Model, IronChest.Model, StarChest.Model, GiftBox.Model, StoneChest.Model, GildedChest.Model];
}
