namespace Cairnfall.Sim;

/// <summary>Creates the entities of the first map. The map loader creates those of modules that are loaded later.</summary>
public sealed class TemplateSystem : SignalOnlySystem, ITemplateMaterialized
{
    /// <summary>An entity that is created in a pause needs its ViewAsset, too.</summary>
    public override bool RunsInPause => true;

    public override void OnInit(Frame frame)
    {
        if (frame.Find<SimMap>(frame.Map) is { } map)
            frame.CreateAll(map.Templates);
    }

    public void OnTemplateMaterialized(Frame frame, EntityHandle entity, AssetId template)
        => frame.Set(entity, new ViewAsset { template = template });
}
