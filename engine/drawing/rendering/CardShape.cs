using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>What the graphics card holds of a shape: its corners, their order and, where copies stand, their places.</summary>
sealed unsafe class CardShape
{
    const uint PlaceAt = 9;

    /// <summary>Three signed numbers of ten bits each, and one of two.</summary>
    const int TenBits = 0x8D9F;

    static readonly ConcurrentQueue<CardShape> retired = new();

    /// <summary>All that a window has drawn with ends with it.</summary>
    static int window;
    readonly int made = window;

    readonly uint array, corners, order;
    readonly int count;
    uint places;
    int room;

    public CardShape(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indexes, bool changes = false)
    {
        count = indexes.Length;
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (Vertex* first = vertices) corners = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(Vertex), changes);
        fixed (ushort* first = indexes) order = Rlgl.LoadVertexBufferElement(first, count * sizeof(ushort), false);
        Part(0, 3, nameof(Vertex.Position));
        Part(1, 2, nameof(Vertex.Texture));
        Part(2, 4, Vertex.NormalField, TenBits);
        Part(3, 4, nameof(Vertex.Colour), Rlgl.UNSIGNED_BYTE);
        Part(4, 4, nameof(Vertex.Parameters));
        Rlgl.DisableVertexArray();
    }

    static void Part(uint at, int numbers, string field, int kind = Rlgl.FLOAT)
    {
        Rlgl.SetVertexAttribute(at, numbers, kind, kind != Rlgl.FLOAT, sizeof(Vertex), (int)Marshal.OffsetOf<Vertex>(field));
        Rlgl.EnableVertexAttribute(at);
    }

    public bool Lives => made == window;

    public static void EndAll() => window++;

    public void Change(ReadOnlySpan<Vertex> vertices, int from)
    {
        fixed (Vertex* first = vertices) Rlgl.UpdateVertexBuffer(corners, first, vertices.Length * sizeof(Vertex), from * sizeof(Vertex));
    }

    /// <summary>With the current shader.</summary>
    public void Draw(int? most = null)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, Math.Min(count, most ?? count), null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Many at once. What is told of each travels in a buffer of the shape's own, four vectors each.</summary>
    public void Draw<T>(ReadOnlySpan<T> copies) where T : unmanaged
    {
        Rlgl.EnableVertexArray(array);
        if (copies.Length > room) Grow(copies.Length, sizeof(T));
        fixed (T* first = copies) Rlgl.UpdateVertexBuffer(places, first, copies.Length * sizeof(T), 0);
        Rlgl.DrawVertexArrayElementsInstanced(0, count, null, copies.Length);
        Rlgl.DisableVertexArray();
    }

    void Grow(int least, int size)
    {
        if (places != 0) Rlgl.UnloadVertexBuffer(places);
        room = Math.Max(least, room * 2);
        places = Rlgl.LoadVertexBuffer(null, room * size, true);
        for (uint i = 0; i < 4; i++)
        {
            Rlgl.SetVertexAttribute(PlaceAt + i, 4, Rlgl.FLOAT, false, size, (int)i * 16);
            Rlgl.EnableVertexAttribute(PlaceAt + i);
            Rlgl.SetVertexAttributeDivisor(PlaceAt + i, 1);
        }
    }

    /// <summary>The graphics card may only be spoken to from the main thread; it forgets the shape before the next picture.</summary>
    public void Retire() => retired.Enqueue(this);

    public static void FreeRetired()
    {
        while (retired.TryDequeue(out var old))
            if (old.Lives) old.Free();
    }

    void Free()
    {
        Rlgl.UnloadVertexBuffer(corners);
        Rlgl.UnloadVertexBuffer(order);
        if (places != 0) Rlgl.UnloadVertexBuffer(places);
        Rlgl.UnloadVertexArray(array);
    }
}
