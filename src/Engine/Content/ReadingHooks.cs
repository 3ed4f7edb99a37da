namespace Cairnfall.Engine;

/// <summary>A record that has a shorter form than a row of its fields, and reads it itself.</summary>
public interface IReadsValue
{
    void ReadFrom(ContentValue value);
}

/// <summary>Reads values of a type in a way that the type does not tell: a layer by its name, a colour from "#FF7A2E".</summary>
public interface IValueReader<T>
{
    static abstract T Read(ContentValue value);
}

/// <summary>Reads this field, or the elements of its collection, with TReader. On an assembly: every field of the reader's type.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class ReadByAttribute<TReader> : Attribute;
