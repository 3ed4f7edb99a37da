namespace Cairnfall.Stage;

/// Sets the sizes and positions of its children; parents are arranged before children.
internal interface ILayout
{
    void Arrange();
}
