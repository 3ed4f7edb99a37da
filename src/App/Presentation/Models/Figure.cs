using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>A character's model with its animations and attachment points.</summary>
public sealed record Figure(Model Model, MotionTable Motions)
{
    /// <summary>Scale of the model, which is sculpted 2 units tall.</summary>
    public float Size { get; init; } = 1;

    /// <summary>The bone that holds the weapon. WeaponTip is in its space.</summary>
    public string WeaponBone { get; init; } = "handR";
    public Vector3 WeaponTip { get; init; } = new(0, 0, .8f);

    /// <summary>Height of the "Overhead" point, before scaling.</summary>
    public float Height { get; init; } = 2.2f;

    /// <summary>The balls on its bones that keep the figure from sinking into the ground.</summary>
    public Footing[] Footings { get; init; } = [];

    /// <summary>Things on the weapon bone that can be hidden or dropped: objects of their own, named after their models.</summary>
    public Model[] Holds { get; init; } = [];

    public string Name => Model.Name;

    /// <summary>Creates the figure, facing forward, with the children "Root", "Center", "Weapon" and "Overhead".</summary>
    public SceneObject Stand(SceneObject? parent = null)
    {
        var figure = new SceneObject(Name, parent) { LocalScale = new Vector3(Size) };
        var skin = figure.Add(new SkinnedRenderer(Model) { Footings = Footings });
        figure.Add(new Animator(Motions));
        skin.Anchor("Weapon", WeaponBone, WeaponTip);
        foreach (var thing in Holds)
            skin.Anchor(thing.Name, WeaponBone).Add(new MeshRenderer(thing));
        new SceneObject("Root", figure);
        new SceneObject("Center", figure) { LocalPosition = new Vector3(0, .9f, 0) };
        new SceneObject("Overhead", figure) { LocalPosition = new Vector3(0, Height, 0) };
        return figure;
    }
}
