namespace Quarv.Engine;

public static class WavFile
{
    public static void Save(string path, ReadOnlySpan<float> samples, int channels)
    {
        using var file = new BinaryWriter(File.Create(path));
        int bytes = samples.Length * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)channels);
        file.Write(Source.Rate);
        file.Write(Source.Rate * channels * 2);
        file.Write((short)(channels * 2));
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        foreach (float sample in samples) file.Write((short)(Math.Clamp(sample, -1, 1) * 32767));
    }
}
