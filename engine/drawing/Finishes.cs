using System.Numerics;

namespace Quarv.Engine;

/// <summary>How the numbered parts of a shape take light. Repainting a car or a shirt changes a row here, never the shape.</summary>
public sealed class Finishes
{
    public const int Most = 32;

    internal readonly Vector4[] Colours = new Vector4[Most], Looks = new Vector4[Most], Glows = new Vector4[Most], Edges = new Vector4[Most];

    const float Deep = 0.15f;

    /// <summary>Metres over which letters melt into what they stand on, before they get too small to read.</summary>
    const float Readable = 11, Unreadable = 16;

    /// <summary>Looks from this number on bear a name.</summary>
    const int FirstName = 9;

    readonly List<(int Part, int Of, float Share)> shades = [];
    readonly List<(int Part, int On, int Name)> letters = [];

    /// <summary>Whether any part has a clear coat to speak of.</summary>
    internal bool Shines { get; private set; }

    /// <summary>Whether any part has more than one colour.</summary>
    internal bool Adorned { get; private set; }

    /// <summary>Lies on all parts that ask for it.</summary>
    public Print? Print { get; set; }

    /// <summary>Of things under a roof, where the lamps of the street hardly reach.</summary>
    public bool Sheltered { get; set; }

    /// <summary>Eight rows below each other for parts that carry a picture: number plates, gauges.</summary>
    public Pixels? Pictures { get; set; }

    /// <param name="coat">Clear coat: mirrors sharply at flat angles.</param>
    /// <param name="metal">Mirrors everywhere, with the given blur.</param>
    /// <param name="picture">Row of the picture sheet, from 1; 0 for none.</param>
    public void Set(int part, Vector3 colour, float coat = 0, float metal = 0, float blur = 0.3f, float cover = 1,
        Vector3 glow = default, int picture = 0)
    {
        Shines |= coat > 0.5f;
        Colours[part] = new(colour, cover);
        Looks[part] = new(coat, metal, blur, picture);
        Paint(part, colour);
        Glow(part, glow);
    }

    internal void Wear(int part, Finish look)
    {
        Set(part, look.Colour, look.Coat, look.Metal, look.Blur, look.Cover, look.Glow, look.Picture);
        // Gaps in a paint that is dark from most sides must not shine out of it.
        if (look.Inlay == Inlay.Weave || look.Edge is not null)
            foreach (var (shade, of, share) in shades)
                if (of == part) Paint(shade, look.Colour * share * Deep);
        Edges[part] = look.Edge is { } edge ? new(edge, 1) : default;
        Glows[part].W = (int)look.Inlay;
        // Gaps run through a print, too: the rest of the number tells the shader how dark.
        foreach (var (shade, of, share) in shades)
            if (of == part) Glows[shade].W = look.Inlay == Inlay.Print ? (int)Inlay.Print + Math.Clamp(1 - share, 0, 0.99f) : 0;
        Write(part);
        Adorned = Array.Exists(Edges, edge => edge.W > 0) || Array.Exists(Glows, glow => glow.W > 0);
    }

    public Finish Of(int part) => new(Colours[part].AsVector3(), Looks[part].X, Looks[part].Y, Looks[part].Z, Colours[part].W, GlowOf(part),
        (int)Looks[part].W) { Edge = Edges[part].W > 0 ? Edges[part].AsVector3() : null, Inlay = (Inlay)(int)Glows[part].W };

    /// <summary>Another colour under the same finish.</summary>
    public void Paint(int part, Vector3 colour)
    {
        Colours[part] = new(colour, Colours[part].W);
        foreach (var (shade, of, share) in shades)
            if (of == part) Paint(shade, colour * share);
        Write(part);
    }

    /// <summary>From now on a part wears a darker shade of what another is painted in.</summary>
    public void Shade(int part, int of, float share)
    {
        shades.Add((part, of, share));
        Paint(part, Colours[of].AsVector3() * share);
    }

    /// <summary>From now on a part is painted as another is, and bears a name that stands out from it: bright on dark paint, dark on pale paint.</summary>
    /// <param name="name">Row of the picture sheet, which has sixteen of them: the red is ink, the green the shade below it.</param>
    public void Letter(int part, int on, int name)
    {
        letters.Add((part, on, name));
        Write(on);
    }

    void Write(int on)
    {
        var ground = Colours[on].AsVector3();
        Vector3 ink = new(Vector3.Dot(ground, new(0.2f, 0.6f, 0.2f)) > 0.26f ? 0.008f : 0.92f);
        // A foil lies over the letters, too.
        bool isCovered = Glows[on].W == (int)Inlay.Print;
        foreach (var (part, below, name) in letters)
            if (below == on)
            {
                Colours[part] = new(isCovered ? ground : ink, 1);
                Looks[part] = isCovered ? Looks[on] : Looks[on] with { W = FirstName + name };
                Glows[part] = new(isCovered ? default : ground, Glows[on].W);
                Edges[part] = Edges[on];
            }
    }

    /// <summary>
    /// Shades of plain lacquer go to the shader as that lacquer and how dark they are: there a groove pales before it gets thinner than a point of the picture.
    /// </summary>
    /// <param name="colours">Takes the colours, unless there are no shades.</param>
    /// <param name="looks">Takes the looks; the last number is the share below 0.</param>
    internal (Vector4[] Colours, Vector4[] Looks) SeenFrom(float away, Vector4[] colours, Vector4[] looks)
    {
        if (shades.Count == 0) return (Colours, Looks);
        Colours.CopyTo(colours, 0);
        Looks.CopyTo(looks, 0);
        foreach (var (shade, of, share) in shades)
            if (Edges[of].W == 0 && Glows[of].W != (int)Inlay.Weave)
                (colours[shade], looks[shade]) = (Colours[of], Looks[of] with { W = -share });
        float lost = Math.Clamp((away - Readable) / (Unreadable - Readable), 0, 1);
        foreach (var (part, on, _) in letters) colours[part] = Vector4.Lerp(Colours[part], Colours[on], lost);
        return (colours, looks);
    }

    public void Glow(int part, Vector3 glow) => Glows[part] = new(glow, Glows[part].W);
    public Vector3 GlowOf(int part) => Glows[part].AsVector3();
}
