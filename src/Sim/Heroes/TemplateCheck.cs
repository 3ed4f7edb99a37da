namespace Cairnfall.Sim;

/// Rules write to what they make from a template without asking whether everything is there: it is asked here, once.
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
