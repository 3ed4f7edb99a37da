namespace Cairnfall.Sim;

/// <summary>Checks at load that a template has the components that rules use without testing for them.</summary>
internal static class TemplateCheck
{
    extension(ContentCheck check)
    {
        public void Needs<T>(string field, AssetId<EntityTemplate> template) where T : ComponentTemplate
        {
            if (check.Assets.Find(template)?.Find<T>() == null)
                check.Refuse(field, $"it must name a template with {typeof(T).Name.Replace("_Prototype", "")}");
        }
    }
}
