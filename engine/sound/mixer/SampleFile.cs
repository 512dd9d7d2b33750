using System.Buffers;
using System.IO.MemoryMappedFiles;

namespace Quarv.Engine;

/// <summary>Samples that stay on the disk until they are heard.</summary>
public sealed unsafe class SampleFile : MemoryManager<short>
{
    readonly MemoryMappedViewAccessor view;
    readonly short* start;
    readonly int count;

    public SampleFile(string path)
    {
        count = (int)(new FileInfo(path).Length / sizeof(short));
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        start = (short*)view.SafeMemoryMappedViewHandle.DangerousGetHandle();
    }

    public override Span<short> GetSpan() => new(start, count);

    public override MemoryHandle Pin(int elementIndex = 0) => new(start + elementIndex, default, this);

    public override void Unpin() { }

    protected override void Dispose(bool disposing) => view.Dispose();
}
