using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Melts the colour tables of a camera into one, so that each point is looked up once.</summary>
sealed class Gradings
{
    const int Kept = 8;

    readonly List<(Pixels Picture, float Share)> wanted = [];
    readonly List<((Pixels Picture, float Share)[] From, uint Melted)> known = [];
    readonly List<ColourTable> tables = [];

    /// <summary>On the graphics card; 0 where all colours stay.</summary>
    public uint Of(Camera camera)
    {
        tables.Clear();
        foreach (var table in ColourTable.Shown)
            if (table.Object == camera.Object && table is { Share: > 0, Picture: not null }) tables.Add(table);
        if (tables.Count == 0) return 0;
        tables.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        wanted.Clear();
        foreach (var table in tables) wanted.Add((table.Picture!, table.Share));
        foreach (var (from, melted) in known)
            if (wanted.Count == from.Length && IsWanted(from)) return melted;
        (Pixels Picture, float Share)[] steps = [.. wanted];
        uint made = Load(ColourTable.Paint(colour =>
        {
            foreach (var (picture, share) in steps) colour = Vector3.Lerp(colour, ColourTable.Read(picture, colour), share);
            return colour;
        }));
        if (known.Count == Kept)
        {
            Rlgl.UnloadTexture(known[0].Melted);
            known.RemoveAt(0);
        }
        known.Add((steps, made));
        return made;
    }

    /// <summary>Smaller versions would only cost time.</summary>
    static unsafe uint Load(Pixels table)
    {
        fixed (byte* first = table.Rgba)
        {
            Texture2D texture = new() { Id = Rlgl.LoadTexture(first, table.Width, table.Height, PixelFormat.UncompressedR8G8B8A8, 1), Mipmaps = 1 };
            Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
            Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
            return texture.Id;
        }
    }

    bool IsWanted((Pixels Picture, float Share)[] from)
    {
        for (int i = 0; i < from.Length; i++)
            if (!ReferenceEquals(from[i].Picture, wanted[i].Picture) || from[i].Share != wanted[i].Share) return false;
        return true;
    }
}
