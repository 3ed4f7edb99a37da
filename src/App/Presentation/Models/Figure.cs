using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A character's model with its animations and attachment points.
public sealed record Figure(Model Model, MotionTable Motions)
{
    /// Scale of the model, which is sculpted 2 units tall.
    public float Size { get; init; } = 1;

    /// The bone that holds the weapon, and the weapon's tip in that bone's space.
    public string WeaponBone { get; init; } = "handR";
    public Vector3 WeaponTip { get; init; } = new(0, 0, .8f);

    /// Height of the "Overhead" point, before scaling.
    public float Height { get; init; } = 2.2f;

    /// The balls on its bones that keep the figure from sinking into the ground.
    public Footing[] Footings { get; init; } = [];

    /// Things on the weapon bone that are objects of their own, named after their models, so that they can be hidden or dropped.
    public Model[] Holds { get; init; } = [];

    public string Name => Model.Name;

    /// Creates the figure, facing forward, with the children "Root", "Center", "Weapon" and "Overhead".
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
