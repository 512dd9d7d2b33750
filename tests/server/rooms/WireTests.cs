using System.Numerics;
using Quarv.Wire;

namespace Quarv.Tests;

public class WireTests
{
    static readonly object?[] everyKind =
    [
        null, true, false, (byte)200, -70_000, 1L << 40, -1.5f, Math.PI, "", "Grüße 🚗", new Vector3(1, -2, 3), Quaternion.Identity,
        new byte[] { 1, 2 }, new[] { true, false }, new[] { int.MinValue, 5 }, new[] { 1.5f }, new[] { "a", "b" },
        new object?[] { 1, new object?[] { "deep" } },
        new Dictionary<string, object?> { ["Map"] = 17, ["IsPolice"] = true },
        new Dictionary<int, object?> { [3] = "spawn" },
    ];

    static byte[] Write(object? value) => new WireWriter().Put(value).Written.ToArray();

    [Fact]
    public void Every_kind_comes_back_as_it_was()
    {
        var reader = new WireReader(Write(everyKind));
        Assert.Equal(everyKind, reader.Content());
        Assert.True(reader.Complete);
        Assert.Equal(Write(everyKind), new WireReader(Write(everyKind)).Skip());
    }

    [Fact]
    public void Damaged_messages_neither_throw_nor_take_memory()
    {
        foreach (byte[] message in Noise.Of(100_000, Write(everyKind), Write(everyKind[^2])))
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            var read = new WireReader(message);
            read.Any();
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20_000);
            var skipped = new WireReader(message);
            skipped.Skip();
            Assert.True(read.Failed == skipped.Failed, "What the service lets pass, every game must be able to read.");
        }
    }

    [Fact]
    public void Numbers_that_are_none_are_refused()
    {
        foreach (object value in new object[] { float.NaN, double.PositiveInfinity, new Vector3(0, float.NegativeInfinity, 0), new[] { float.NaN } })
        {
            var reader = new WireReader(Write(value));
            reader.Skip();
            Assert.True(reader.Failed);
        }
    }
}
