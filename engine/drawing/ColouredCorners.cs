using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Corners exactly as they were, but what they look like is kept once for all that look alike.</summary>
sealed class ColouredCorners
{
    readonly BareCorner[] places;
    readonly ushort[] looks;
    readonly List<Vertex> colours = [];

    public ColouredCorners(List<Vertex> whole)
    {
        (places, looks) = (new BareCorner[whole.Count], new ushort[whole.Count]);
        var known = new Dictionary<(Vector2, byte, byte, byte, byte, Vector4), ushort>();
        for (int i = 0; i < looks.Length; i++)
        {
            var corner = whole[i];
            places[i] = new(corner);
            var look = (corner.Texture, corner.Colour.R, corner.Colour.G, corner.Colour.B, corner.Colour.A, corner.Parameters);
            if (!known.TryGetValue(look, out looks[i]))
            {
                known[look] = looks[i] = checked((ushort)colours.Count);
                colours.Add(corner);
            }
        }
    }

    public List<Vertex> Unpack()
    {
        List<Vertex> whole = [];
        CollectionsMarshal.SetCount(whole, places.Length);
        var into = CollectionsMarshal.AsSpan(whole);
        for (int i = 0; i < into.Length; i++) into[i] = colours[looks[i]] with { Position = places[i].Place, Normal = places[i].Normal };
        return whole;
    }
}
