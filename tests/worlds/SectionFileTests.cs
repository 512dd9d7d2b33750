using Quarv.Content;

namespace Quarv.Tests;

public sealed class SectionFileTests : IDisposable
{
    readonly string path = Path.Combine(Directory.CreateTempSubdirectory("quarv-sections").FullName, "a.world");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(path)!, true);

    static int[] Read(SectionFile file, int section) => file.Read(section, reader => reader.ReadMany<int>());

    [Fact]
    public void Sections_are_read_one_by_one_from_memory_and_from_the_disk()
    {
        int[][] sections = [[.. Enumerable.Range(0, 5000)], [], [7]];
        var file = SectionFile.Of([.. sections.Select(numbers => (Action<BinaryWriter>)(writer => writer.Write<int>(numbers)))]);
        Assert.Equal(sections[0], Read(file, 0));
        file.Keep(path);
        foreach (var kept in (SectionFile[])[file, SectionFile.Open(path)!])
            for (int i = sections.Length - 1; i >= 0; i--) Assert.Equal(sections[i], Read(kept, i));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("half written")]
    [InlineData("one byte changed")]
    [InlineData("fewer parts")]
    [InlineData("a great many parts")]
    [InlineData("something else")]
    public void A_damaged_file_counts_as_none(string state)
    {
        SectionFile.Of([writer => writer.Write<int>([.. Enumerable.Range(0, 5000)]), writer => writer.Write<int>([1])]).Keep(path);
        byte[] whole = File.ReadAllBytes(path);
        if (state == "missing") File.Delete(path);
        if (state == "empty") File.WriteAllBytes(path, []);
        if (state == "half written") File.WriteAllBytes(path, whole[..(whole.Length / 2)]);
        if (state == "one byte changed")
        {
            whole[whole.Length / 2] ^= 1;
            File.WriteAllBytes(path, whole);
        }
        if (state is "fewer parts" or "a great many parts")
        {
            BitConverter.TryWriteBytes(whole, state == "fewer parts" ? 1 : 0x0AAAAAAB);
            File.WriteAllBytes(path, whole);
        }
        if (state == "something else") File.WriteAllBytes(path, [.. Enumerable.Repeat((byte)255, 300)]);
        Assert.Null(SectionFile.Open(path));
    }
}
