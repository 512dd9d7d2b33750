using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Keeps shapes that have finishes in files, a third as large as in memory.</summary>
public static class ShapeFile
{
    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    struct Corner
    {
        public ushort X, Y, Z;
        public short NormalX, NormalY, NormalZ;
        public byte Part;
        public Half U, V;
    }

    public static void Write(BinaryWriter file, Shape shape)
    {
        Vector3 low = shape.Low, size = Vector3.Max(shape.High - low, new(1e-6f));
        var corners = new Corner[shape.Corners.Count];
        for (int i = 0; i < corners.Length; i++)
        {
            var from = shape.Corners[i];
            Vector3 at = (from.Position - low) / size * ushort.MaxValue + new Vector3(0.5f),
                normal = Vector3.Clamp(from.Normal, -Vector3.One, Vector3.One) * short.MaxValue;
            corners[i] = new()
            {
                X = (ushort)at.X, Y = (ushort)at.Y, Z = (ushort)at.Z, NormalX = (short)normal.X, NormalY = (short)normal.Y,
                NormalZ = (short)normal.Z,
                Part = (byte)from.Texture.X, U = (Half)from.Parameters.X, V = (Half)from.Parameters.Y,
            };
        }
        foreach (float number in (ReadOnlySpan<float>)[low.X, low.Y, low.Z, size.X, size.Y, size.Z]) file.Write(number);
        file.Write(corners.Length);
        file.Write(shape.Order.Count);
        file.Write(MemoryMarshal.AsBytes(corners.AsSpan()));
        file.Write(MemoryMarshal.AsBytes<ushort>(shape.Order.ToArray()));
    }

    public static Shape Read(BinaryReader file)
    {
        Vector3 Place() => new(file.ReadSingle(), file.ReadSingle(), file.ReadSingle());
        Vector3 low = Place(), scale = Place() / ushort.MaxValue;
        var packed = new Corner[file.ReadInt32()];
        var order = new List<ushort>();
        CollectionsMarshal.SetCount(order, file.ReadInt32());
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(packed.AsSpan()));
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(order)));
        var corners = new List<Vertex>();
        CollectionsMarshal.SetCount(corners, packed.Length);
        var into = CollectionsMarshal.AsSpan(corners);
        for (int i = 0; i < packed.Length; i++)
        {
            ref readonly var from = ref packed[i];
            into[i] = new()
            {
                Position = low + new Vector3(from.X, from.Y, from.Z) * scale,
                Normal = new Vector3(from.NormalX, from.NormalY, from.NormalZ) / short.MaxValue,
                Texture = new(from.Part, 0), Parameters = new((float)from.U, (float)from.V, 0, 0),
            };
        }
        return new(corners, order);
    }
}
