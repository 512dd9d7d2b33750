namespace Quarv.Engine;

/// <summary>What lies on the ground.</summary>
enum Spell { Dry, Wet, Snowy }

/// <summary>All shaders that surfaces are drawn with, once for graphics cards and once for machines without.</summary>
sealed class Paints
{
    readonly Brush[] matters = new Brush[(int)Matter.Halo], copies = new Brush[(int)Matter.Halo];
    readonly Brush meadow, verge, inlaidRoad, inlaidGround, ledges, fronts;

    public bool IsPlain { get; }
    public Spell Spell { get; }

    public Brush Finished { get; }

    /// <summary>The same where the sun falls in through windows.</summary>
    public Brush Room { get; }
    public Brush FacesInRoom { get; }

    /// <summary>For woven and printed paints, and those that change towards their edges.</summary>
    public Brush Adorned { get; }

    /// <summary>For cars that were hit; all others save themselves the work.</summary>
    public Brush Dented { get; }

    /// <summary>For many alike at once.</summary>
    public Brush Crowds { get; }
    public Brush Figures { get; }
    public Brush Faces { get; }

    /// <summary>People some steps away.</summary>
    public Brush Glimpsed { get; }
    public Brush Furs { get; }
    public Brush Imprints { get; }
    public Brush Marks { get; }
    public Brush Air { get; }
    public Brush Threads => matters[(int)Matter.Thread];

    /// <summary>All that take light.</summary>
    public Brush[] Lit { get; }

    /// <summary>For green land far away, by day and in dry weather.</summary>
    public Brush Afar { get; }

    /// <summary>For walls and roofs far away, by day and in dry weather; none for other matters.</summary>
    public Brush? Distant(Matter matter) => matter switch { Matter.Plain => ledges, Matter.Cell => fronts, _ => null };

    /// <summary>For pieces of a scenery, whose corners stand where they are in the world.</summary>
    public Brush this[Piece piece] => piece.IsGreen ? piece.Chunk.Matter == Matter.Grass ? meadow : verge
        : piece.HasInlays ? piece.Chunk.Matter == Matter.Road ? inlaidRoad : inlaidGround : matters[(int)piece.Chunk.Matter];

    public Brush Copies(Matter matter) => copies[(int)matter];

    /// <summary>Tells how near the leaves of copies are, so that only those in sight are painted.</summary>
    public Brush LeafSketch { get; }

    /// <summary>For things that have no finishes of their own.</summary>
    public Brush Bare { get; }

    /// <param name="spell">Machines that draw without a graphics card work through all branches, so in dry weather there is no text about rain and snow.</param>
    public Paints(bool plain, Spell spell, uint white, uint noise, uint waves, Action<Brush> light)
    {
        (IsPlain, Spell) = (plain, spell);
        // Snow melts on the roads.
        Brush Make(ShaderText corners, ShaderText text) => Of(corners, spell switch {
            Spell.Dry => text, Spell.Wet => Shaders.With(text, "DAMP"), _ => Shaders.With(Shaders.With(text, "DAMP"), "SNOWY") });
        Brush Of(ShaderText corners, ShaderText surface) => (plain ? new Brush(Shaders.Plain(corners), Shaders.Plain(surface), light) : new Brush(corners, surface, light)).With(0, white).With(3, noise);

        ShaderText parts = Shaders.With(Shaders.Corners, "FINISHED"), bones = Shaders.With(parts, "FIGURE"),
            figure = Shaders.With(Shaders.Finished, "FIGURE");
        for (var matter = Matter.Plain; matter < Matter.Halo; matter++)
        {
            // One shader for each matter: a processor that draws would work through all branches of a common one.
            ShaderText surface = matter switch
            {
                Matter.Water => Shaders.Water,
                Matter.Leaves => Shaders.Leaves,
                Matter.Lattice => Shaders.With(Shaders.Leaves, "CLEAR"),
                Matter.Thread => Shaders.Thread,
                Matter.Plain or Matter.Cell => Shaders.With(Shaders.With(Shaders.Town, "SMOOTH"), $"ONLY {(int)matter}"),
                _ => Shaders.With(Shaders.Town, $"ONLY {(int)matter}"),
            };
            ShaderText corners = matter switch
            {
                Matter.Thread => Shaders.ThreadCorners,
                Matter.Leaves => Shaders.With(Shaders.Corners, "TURNING"),
                _ => Shaders.Corners,
            };
            matters[(int)matter] = Make(Shaders.With(corners, "STANDING"), Shaders.With(surface, "STANDING"));
            // Of what floats on the water only its foam is drawn.
            copies[(int)matter] = Make(Shaders.With(corners, "COPIES"), Shaders.With(surface, matter == Matter.Water ? "FLOATING" : "COPIES"));
        }
        LeafSketch = Make(Shaders.With(Shaders.With(Shaders.Corners, "TURNING"), "COPIES"), Shaders.With(Shaders.With(Shaders.Leaves, "COPIES"), "SKETCH"));
        matters[(int)Matter.Water].With(3, waves);
        copies[(int)Matter.Water].With(3, waves);
        Brush Standing(Matter matter, string only) => Make(Shaders.With(Shaders.Corners, "STANDING"), Shaders.With(Shaders.With(Shaders.Town, only), $"ONLY {(int)matter}"));
        (meadow, verge) = (Standing(Matter.Grass, "GREEN"), Standing(Matter.Track, "GREEN"));
        (inlaidRoad, inlaidGround) = (Standing(Matter.Road, "INLAYS"), Standing(Matter.Asphalt, "INLAYS"));
        Afar = Make(Shaders.AfarCorners, Shaders.Afar);
        Brush Far(Matter matter) => Make(Shaders.DistantCorners, Shaders.With(Shaders.Distant, $"ONLY {(int)matter}"));
        (ledges, fronts) = (Far(Matter.Plain), Far(Matter.Cell));
        Bare = Make(Shaders.Corners, Shaders.Town);
        Finished = Make(parts, Shaders.Finished);
        Room = Make(parts, Shaders.With(Shaders.Finished, "ROOM"));
        ShaderText bent = Shaders.With(parts, "DENTED"), scratched = Shaders.With(Shaders.Finished, "DENTED");
        Dented = Make(bent, scratched);
        Adorned = Make(Shaders.With(bent, "ADORNED"), Shaders.With(scratched, "ADORNED"));
        Crowds = Make(Shaders.With(parts, "COPIES"), Shaders.Finished);
        Figures = Make(bones, figure);
        Faces = Make(bones, Shaders.With(figure, "FACE"));
        FacesInRoom = Make(bones, Shaders.With(Shaders.With(figure, "FACE"), "ROOM"));
        Glimpsed = Make(bones, Shaders.With(Shaders.With(figure, "FACE"), "GLIMPSED"));
        Furs = Make(bones, Shaders.With(figure, "FUR"));
        Imprints = Make(Shaders.With(bent, "LIFTED"), Shaders.With(Shaders.Finished, "IMPRINT"));
        Marks = Make(Shaders.With(Shaders.Corners, "MARKS"), Shaders.Marks);
        Air = Make(Shaders.AirCorners, Shaders.Air);
        Lit = [.. matters, .. copies, LeafSketch, meadow, verge, inlaidRoad, inlaidGround, ledges, fronts, Afar, Bare, Finished, Room, Dented, Adorned, Crowds, Figures, Faces, FacesInRoom, Glimpsed, Furs, Imprints, Marks, Air];
    }

    /// <summary>Cars and people may come round the next corner, and rain may end.</summary>
    public Paints WithUsual()
    {
        foreach (var usual in (ReadOnlySpan<Brush>)[Afar, Finished, Figures, Faces, Glimpsed, Marks, Air]) usual.Make();
        return this;
    }

    /// <summary>One more of those that the other paints had to make. False when none is missing.</summary>
    public bool MakeNextOf(Paints others)
    {
        for (int i = 0; i < Lit.Length; i++)
            if (others.Lit[i].IsMade && !Lit[i].IsMade)
            {
                Lit[i].Make();
                return true;
            }
        return false;
    }

    /// <summary>They may be used again.</summary>
    public void Free()
    {
        foreach (var brush in Lit) brush.Free();
    }
}
