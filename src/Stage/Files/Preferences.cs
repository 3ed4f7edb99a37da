namespace Cairnfall.Stage;

/// Small values by key. A change is seen at once and stored within a second.
public sealed class Preferences
{
    public int Get(string key, int otherwise) => throw new NotImplementedException();
    public float Get(string key, float otherwise) => throw new NotImplementedException();
    public string Get(string key, string otherwise = "") => throw new NotImplementedException();
    public void Set(string key, int value) => throw new NotImplementedException();
    public void Set(string key, float value) => throw new NotImplementedException();
    public void Set(string key, string value) => throw new NotImplementedException();
    public bool Has(string key) => throw new NotImplementedException();
    public void Remove(string key) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();

    /// Now, without waiting for the second to pass.
    public void Store() => throw new NotImplementedException();
}
