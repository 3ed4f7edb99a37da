namespace Cairnfall.Engine;

/// <summary>
/// The contacts of the last physics step, in report order. They are frame state, so a tick that is rolled back and replayed reports
/// the same enters and exits.
/// </summary>
internal partial struct ContactPairs : ISingletonComponent
{
    public FrameListPtr<ContactPair> pairs;
}
