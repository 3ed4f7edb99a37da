namespace Cairnfall.Stage;

/// <summary>Shows a model without bones. Thousands of the same model cost little more than one.</summary>
public sealed class MeshRenderer(Model model) : Drawn
{
    private Model model = model;

    public Model Model
    {
        get => model;
        set
        {
            if (IsOn)
                DrawList.Here.Remove(this);
            model = value;
            if (IsOn)
                DrawList.Here.Add(this);
        }
    }
}
