using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Corners of a shape that has finishes, in two fifths of the room. Cars have hundreds of such shapes and show few at a time.</summary>
sealed class SmallCorners
{
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    struct Corner
    {
        public ushort X, Y, Z;
        public short NormalX, NormalY, NormalZ;
        public byte Part;
        public Half U, V;
    }

    readonly Vector3 size;
    readonly Corner[] corners;

    public Vector3 Low { get; }
    public Vector3 High => corners.Length == 0 ? new(float.MinValue) : Low + new Vector3(ushort.MaxValue) * (size / ushort.MaxValue);

    public SmallCorners(Shape shape)
    {
        (Low, size) = (shape.Low, Vector3.Max(shape.High - shape.Low, new(1e-6f)));
        var whole = shape.Corners;
        corners = new Corner[whole.Count];
        for (int i = 0; i < corners.Length; i++)
        {
            var from = whole[i];
            Vector3 at = (from.Position - Low) / size * ushort.MaxValue + new Vector3(0.5f),
                normal = Vector3.Clamp(from.Normal, -Vector3.One, Vector3.One) * short.MaxValue;
            corners[i] = new()
            {
                X = (ushort)at.X, Y = (ushort)at.Y, Z = (ushort)at.Z, NormalX = (short)normal.X, NormalY = (short)normal.Y,
                NormalZ = (short)normal.Z,
                Part = (byte)from.Texture.X, U = (Half)from.Parameters.X, V = (Half)from.Parameters.Y,
            };
        }
    }

    public List<Vertex> Unpack()
    {
        var scale = size / ushort.MaxValue;
        var whole = new List<Vertex>();
        CollectionsMarshal.SetCount(whole, corners.Length);
        var into = CollectionsMarshal.AsSpan(whole);
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly var from = ref corners[i];
            into[i] = new()
            {
                Position = Low + new Vector3(from.X, from.Y, from.Z) * scale,
                Normal = new Vector3(from.NormalX, from.NormalY, from.NormalZ) / short.MaxValue,
                Texture = new(from.Part, 0), Parameters = new((float)from.U, (float)from.V, 0, 0),
            };
        }
        return whole;
    }

    /// <summary>With the order in which triangles join the corners.</summary>
    public void Write(BinaryWriter file, IReadOnlyList<ushort> order)
    {
        foreach (float number in (ReadOnlySpan<float>)[Low.X, Low.Y, Low.Z, size.X, size.Y, size.Z]) file.Write(number);
        file.Write(corners.Length);
        file.Write(order.Count);
        file.Write(MemoryMarshal.AsBytes(corners.AsSpan()));
        file.Write(MemoryMarshal.AsBytes<ushort>(order.ToArray()));
    }

    public SmallCorners(BinaryReader file, out List<ushort> order)
    {
        Vector3 Place() => new(file.ReadSingle(), file.ReadSingle(), file.ReadSingle());
        (Low, size) = (Place(), Place());
        corners = new Corner[file.ReadInt32()];
        order = [];
        CollectionsMarshal.SetCount(order, file.ReadInt32());
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(corners.AsSpan()));
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(order)));
    }
}
