/*
 * Turns arrays of template forms into lists, sets and dictionaries allocated in the frame. Each
 * method sizes its collection by the number of forms, converts them in array order through the
 * caller's delegate, which receives this context and so can resolve batch indexes, and returns the
 * pointer for the component to keep.
 */
namespace Cairnfall.Engine;

// These allocate a component's collections, in the order of the template. Without elements the pointer stays null.
public readonly ref partial struct MaterializationContext
{
    public FrameListPtr<T> List<TForm, T>(TForm[] forms, MakeValue<TForm, T> make) where T : unmanaged
    {
        if (forms.Length == 0)
            return default;
        var list = frame.AllocateList<T>(forms.Length);
        foreach (var form in forms)
            list.Add(make(form, this));
        return list.Ptr;
    }

    public FrameHashSetPtr<T> HashSet<TForm, T>(TForm[] forms, MakeValue<TForm, T> make) where T : unmanaged
    {
        if (forms.Length == 0)
            return default;
        var set = frame.AllocateHashSet<T>(forms.Length);
        foreach (var form in forms)
            set.Add(make(form, this));
        return set.Ptr;
    }

    public FrameDictionaryPtr<TKey, T> Dictionary<TKeyForm, TForm, TKey, T>(
        Entry_Prototype<TKeyForm, TForm>[] forms, MakeValue<TKeyForm, TKey> makeKey, MakeValue<TForm, T> make)
        where TKey : unmanaged where T : unmanaged
    {
        if (forms.Length == 0)
            return default;
        var dictionary = frame.AllocateDictionary<TKey, T>(forms.Length);
        foreach (var form in forms)
        {
            // Made keys are compared, not forms, so two different forms can collide, such as two
            // indexes that both resolve to None. The value of a repeated key is never made.
            var key = makeKey(form.Key, this);
            if (dictionary.Has(key))
                Log.Error($"{ToString()}: {key} is given twice; the first entry counts");
            else
                dictionary.Set(key, make(form.Value, this));
        }
        return dictionary.Ptr;
    }
}
