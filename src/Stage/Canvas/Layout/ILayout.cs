namespace Cairnfall.Stage;

/// <summary>Sets the sizes and positions of its children; parents are arranged before children.</summary>
internal interface ILayout
{
    void Arrange();
}
