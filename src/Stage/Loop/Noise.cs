namespace Cairnfall.Stage;

/// Smooth hills between 0 and 1, 0.5 on average, the same in every run.
public static class Noise
{
    public static float At(float x, float y) => throw new NotImplementedException();
}
