namespace Cairnfall.Engine;

public readonly ref partial struct MaterializationContext
{
    public FrameListPtr<T> List<TForm, T>(TForm[] forms, MakeValue<TForm, T> make) where T : unmanaged => default;
    public FrameHashSetPtr<T> HashSet<TForm, T>(TForm[] forms, MakeValue<TForm, T> make) where T : unmanaged => default;
    public FrameDictionaryPtr<TKey, T> Dictionary<TKeyForm, TForm, TKey, T>(
        Entry_Prototype<TKeyForm, TForm>[] forms, MakeValue<TKeyForm, TKey> makeKey, MakeValue<TForm, T> make)
        where TKey : unmanaged where T : unmanaged => default;
}
