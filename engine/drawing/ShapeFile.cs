namespace Quarv.Engine;

/// <summary>Keeps shapes that have finishes in files, as small as they then stay in memory.</summary>
public static class ShapeFile
{
    public static void Write(BinaryWriter file, Shape shape) => new SmallCorners(shape).Write(file, shape.Order);

    public static Shape Read(BinaryReader file)
    {
        SmallCorners corners = new(file, out var order);
        return new(corners, order);
    }

    /// <summary>The same, as it would come back from a file.</summary>
    public static Shape Small(this Shape shape) => new(new SmallCorners(shape), [.. shape.Order]);
}
