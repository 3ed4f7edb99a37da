using System.Numerics;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// A body ready to stand in a scene: its shape, what it can do, and the points that effects and signs hang on.
public sealed record Figure(Model Model, MotionTable Motions)
{
    /// Against its description, which is made for 2 units.
    public float Size { get; init; } = 1;

    /// Where the weapon strikes from, in the space of the hand that holds it.
    public string WeaponBone { get; init; } = "handR";
    public Vector3 WeaponTip { get; init; } = new(0, 0, .8f);

    public string Name => Model.Name;

    /// Looks along its object's forward direction. Below it are "Root", "Center", "Weapon" and "Overhead".
    public SceneObject Stand(SceneObject? parent = null)
    {
        var figure = new SceneObject(Name, parent) { LocalScale = new Vector3(Size) };
        var skin = figure.Add(new SkinnedRenderer(Model));
        figure.Add(new Animator(Motions));
        skin.Anchor("Weapon", WeaponBone, WeaponTip);
        new SceneObject("Root", figure);
        new SceneObject("Center", figure) { LocalPosition = new Vector3(0, .9f, 0) };
        new SceneObject("Overhead", figure) { LocalPosition = new Vector3(0, 2.2f, 0) };
        return figure;
    }
}
