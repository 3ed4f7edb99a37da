using System.Buffers.Binary;

namespace Cairnfall.Gallery;

/// <summary>Samples as a 16-bit .wav file, to look at or listen to outside the game.</summary>
public static class WavFile
{
    private const int HeaderLength = 44;

    /// <summary>Samples of several channels are interleaved. `rate` is the number of samples that each channel has a second.</summary>
    public static byte[] Create(ReadOnlySpan<float> samples, int rate, int channels = 1)
    {
        var file = new byte[HeaderLength + samples.Length * 2];
        var header = file.AsSpan();
        "RIFF"u8.CopyTo(header);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(header[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(header[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(header[22..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(header[24..], rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[28..], rate * channels * 2);
        BinaryPrimitives.WriteInt16LittleEndian(header[32..], (short)(channels * 2));
        BinaryPrimitives.WriteInt16LittleEndian(header[34..], 16);
        "data"u8.CopyTo(header[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(header[40..], samples.Length * 2);
        for (var i = 0; i < samples.Length; i++)
            BinaryPrimitives.WriteInt16LittleEndian(header[(HeaderLength + i * 2)..], (short)(samples[i] * short.MaxValue));
        return file;
    }
}
