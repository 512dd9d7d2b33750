using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A picture laid along its object's -y onto what lies below, within a box of this size. Its upper edge lies towards z.</summary>
public sealed class Imprint : ShownComponent<Imprint>
{
    public Pixels? Picture { get; set; }

    /// <summary>A negative width mirrors the picture.</summary>
    public Vector3 Size { get; set; } = Vector3.One;
    public Color Colour { get; set; } = Color.White;

    /// <summary>What it lies on, as a sticker on the parts of a car; without any, on the standing scenery.</summary>
    public IReadOnlyList<Visible> On { get; set; } = [];

    /// <summary>
    /// What the parts belong to, if some of them move: the picture lies on them as they stand at rest, and goes along with each.
    /// It keeps to the surface in the middle of its box, whatever else lies before or behind that.
    /// </summary>
    public SceneObject? Carrier { get => field.Live(); set; }

    /// <summary>Clear coat over the picture, as on paint.</summary>
    public float Coat { get; set; }

    /// <summary>Pictures with a higher number lie over the others.</summary>
    public int Order { get; set; }

    internal List<ImprintCut> Cuts { get; } = [];

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var cut in Cuts) cut.Take(null, default, null);
        Cuts.Clear();
    }
}

/// <summary>The part of one shape that an imprint covers, kept until either moves against the other.</summary>
sealed class ImprintCut(Visible? on)
{
    Shape? from;
    Matrix4x4 place;

    public Visible? On => on;
    public Shape? Piece { get; private set; }

    public bool Fits(Shape? shape, in Matrix4x4 now)
    {
        if (shape != from) return false;
        // Far from the middle of the world, what rides along seems to shake by less than a millimetre.
        for (int row = 0; row < 4; row++)
            if ((now[row] - place[row]).LengthSquared() > 4e-6f) return false;
        return true;
    }

    public void Take(Shape? shape, in Matrix4x4 now, Shape? piece)
    {
        Piece?.Unload();
        (from, place, Piece) = (shape, now, piece);
    }
}
