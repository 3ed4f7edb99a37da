using Cairnfall.App.Match;
using Cairnfall.App.Shell;
using Cairnfall.Stage;

namespace Cairnfall.App.Presentation;

/// <summary>
/// A glass bubble around a body. Only its rim is drawn, so that it hides nothing. Light blue belongs to the local hero: everybody
/// else's bubble is smaller, fainter and rose.
/// </summary>
public sealed class GlassVFX : VFX
{
    private const float FriendSize = 0.85f;

    private static readonly (Model Shape, Color Own, Color Friend)[] parts =
    [
        (Bits.BubbleRim, Color.Hex(0x8FDCFF), Color.Hex(0xF0B8DC, 0.6f)),
        (Bits.BubbleGleams, Color.White, Color.Hex(0xFFE4F4, 0.5f)),
        (Bits.BubbleGlass, Color.Hex(0x9FE4FF, 0.3f), Color.Hex(0xF0B8DC, 0.14f)),
    ];

    public static void AddParts(SceneObject root, float size)
    {
        var ball = new SceneObject("Ball", root) { LocalScale = new(size) };
        foreach (var part in parts)
            new SceneObject("Part", ball).Add(new MeshRenderer(part.Shape));
        ball.Add<LookAtCamera>();
    }

    public override void Play()
    {
        var isOwn = Object.GetAbove<EntitySceneView>()?.EntityRef.IsLocalHeroEntity ?? false;
        Object.LocalScale = new(isOwn ? 1 : FriendSize);
        foreach (var (i, part) in Object.GetBelow<MeshRenderer>().Index())
            part.OwnMaterial.Set("_Color", isOwn ? parts[i].Own : parts[i].Friend);
        base.Play();
    }
}
