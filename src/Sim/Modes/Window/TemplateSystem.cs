namespace Cairnfall.Sim;

/// Puts onto the first map what stands there. Modules that are loaded later bring their own.
public sealed class TemplateSystem : SignalOnlySystem, ITemplateMaterialized
{
    public override void OnInit(Frame frame)
    {
        if (frame.Find<SimMap>(frame.Map) is { } map)
            frame.CreateAll(map.Templates);
    }

    public void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template)
        => frame.Set(entity, new ViewAsset { template = template });
}
