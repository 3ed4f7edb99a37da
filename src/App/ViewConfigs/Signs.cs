/*
 * Builds the pictures of currencies, cards and other counted things from the sign models. Of makes
 * a picture of one model, MuchEnergy composes three, and both place their models through Add with
 * the same outline.
 */
using System.Numerics;
using Cairnfall.App.Presentation;
using Cairnfall.Stage;

namespace Cairnfall.App.ViewConfigs;

/// <summary>The coloured signs of everything that can be counted.</summary>
public static class Signs
{
    public static readonly Still Coin = Of(SignModels.Coin, turn: -18), Gem = Of(SignModels.Gem, down: 12);
    public static readonly Still HeroToken = Of(SignModels.HeroToken, turn: -14), Energy = Of(SignModels.Energy, turn: -10);
    public static readonly Still HeroCard = Of(SignModels.HeroCard, turn: -14, lean: 10), Trophy = Of(SignModels.Trophy, down: 12);
    public static readonly Still Ticket = Of(SignModels.Ticket, turn: -12, lean: 18);

    /// <summary>Three bolts, for the larger offer.</summary>
    public static readonly Still MuchEnergy = new(set =>
    {
        // The side bolts are three quarters of full size and lean opposite ways.
        Add(set, SignModels.Energy, new(-0.48f, -0.1f, 0.4f), lean: 22, scale: 0.75f);
        Add(set, SignModels.Energy, new(0.48f, -0.1f, 0.4f), lean: -14, scale: 0.75f);
        // The middle bolt stands at the origin, upright and at full size.
        Add(set, SignModels.Energy, default);
    }) { Turn = -10, Down = 4, Outline = 4 };

    /// <summary>
    /// Turn and Down apply to the whole picture, whereas lean rotates the model inside it.
    /// </summary>
    private static Still Of(Model model, float turn = 0, float down = 4, float lean = 0)
        => new(set => Add(set, model, default, lean)) { Turn = turn, Down = down, Outline = 4 };

    /// <summary>
    /// Leans the model around the z axis and scales it equally in all directions, so one picture
    /// can hold the same model in several poses.
    /// </summary>
    private static void Add(SceneObject set, Model model, Vector3 at, float lean = 0, float scale = 1)
        => new SceneObject(model.Name, set) { LocalPosition = at, LocalRotation = Angles.Euler(0, 0, lean), LocalScale = new(scale) }
            .Add(new MeshRenderer(model));
}
