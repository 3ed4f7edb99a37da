namespace Cairnfall.Stage;

/// Gives its children their sizes and places, from above to below.
internal interface ILayout
{
    void Arrange();
}
