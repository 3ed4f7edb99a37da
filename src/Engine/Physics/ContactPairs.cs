namespace Cairnfall.Engine;

/// Who touched whom in the last physics step, in the order of the reports. State of the frame: a tick that is
/// taken back and played again reports the same enters and exits.
internal struct ContactPairs : ISingletonComponent
{
    public FrameListPtr<ContactPair> pairs;
}
