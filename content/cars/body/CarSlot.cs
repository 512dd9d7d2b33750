namespace Quarv.Content;

/// <summary>What the parts of a car are made of.</summary>
enum CarSlot
{
    Paint, SecondPaint, Trim, Gap, Seam, SeamEdge, Chrome, Gloss, Interior, Lining, LampBowl, HeadLamp, Blinker, BlinkerLeft, Beacon, BeaconRed,
    /// <summary>Windows of the light forms.</summary>
    DarkGlass,
    TailLens, TailLamp, BrakeLamp, Reverse, TailBlinker, TailBlinkerLeft,
    Glass, LampGlass,
    Plate, PlateBand,
    Rim, DarkRim, Tyre, Disc, Caliper,
    Leather, Cloth, Accent, Screen, Dials,
    // Of what trailers carry.
    Wood, Bark,
    WhiteWall,
    // Chrome and trim too thin to be seen from farther off: round windows, on the body, and what is left out there.
    BrightFrame, DarkFrame, BrightLine, DarkLine, Wiper, Letter,
    Mirror,
    /// <summary>The rounded edge of a door or a lid, which catches the light.</summary>
    SeamLight,
    /// <summary>A gap in what has the second colour.</summary>
    SecondSeam,
}

/// <summary>What is drawn as one, each with finishes of its own.</summary>
public enum CarPiece
{
    Body, Tail, Windows, Plates, Wheel, Caliper, Cabin,
    // What can be taken off or moves.
    Wing, Roof, SideDoor, PopUps, Hood, Kit, Extension,
}

/// <summary>Which rows of its finishes the materials of a piece have.</summary>
static class CarRows
{
    static readonly Dictionary<CarPiece, CarSlot[]> rows = new()
    {
        [CarPiece.Body] =
        [
            CarSlot.Paint, CarSlot.SecondPaint, CarSlot.Trim, CarSlot.Gap, CarSlot.Seam, CarSlot.SeamEdge, CarSlot.Chrome, CarSlot.Gloss,
            CarSlot.Interior, CarSlot.Lining, CarSlot.LampBowl, CarSlot.HeadLamp,
            CarSlot.Blinker, CarSlot.BlinkerLeft, CarSlot.Beacon, CarSlot.BeaconRed, CarSlot.DarkGlass, CarSlot.Tyre, CarSlot.Wood, CarSlot.Bark, CarSlot.Mirror,
            CarSlot.Letter, CarSlot.SeamLight, CarSlot.SecondSeam,
        ],
        [CarPiece.Tail] = [CarSlot.TailLens, CarSlot.TailLamp, CarSlot.BrakeLamp, CarSlot.Reverse, CarSlot.TailBlinker, CarSlot.TailBlinkerLeft],
        [CarPiece.Windows] = [CarSlot.Glass, CarSlot.LampGlass],
        [CarPiece.Plates] = [CarSlot.Trim, CarSlot.Plate, CarSlot.PlateBand],
        [CarPiece.Wheel] = [CarSlot.Rim, CarSlot.DarkRim, CarSlot.Tyre, CarSlot.Disc, CarSlot.Trim, CarSlot.Gap, CarSlot.Chrome,
            CarSlot.WhiteWall],
        [CarPiece.Caliper] = [CarSlot.Caliper],
        [CarPiece.Cabin] = [CarSlot.Interior, CarSlot.Leather, CarSlot.Cloth, CarSlot.Accent, CarSlot.Screen, CarSlot.Dials, CarSlot.Chrome,
            CarSlot.Gloss, CarSlot.Gap, CarSlot.Trim, CarSlot.Lining],
    };

    /// <summary>The paint is not the first material of these.</summary>
    static readonly Dictionary<string, int> paintRows = new() { ["nsx"] = 3, ["guilia"] = 1, ["chiron"] = 1, ["911newrs"] = 1, ["mustang"] = 2 };

    static readonly Dictionary<string, int> hoodRows = new() { ["gtr_tun"] = 2, ["rx7_tun"] = 7, ["vxclub_mustang"] = 14 };

    /// <summary>Cars whose hood is painted apart.</summary>
    public static bool HasOwnHood(string car) => hoodRows.ContainsKey(car);

    /// <summary>Materials of the body model that belong to another piece.</summary>
    public static CarPiece PieceOf(CarSlot slot) => slot switch
    {
        >= CarSlot.TailLens and <= CarSlot.TailBlinkerLeft => CarPiece.Tail,
        CarSlot.Glass or CarSlot.LampGlass => CarPiece.Windows,
        CarSlot.Plate or CarSlot.PlateBand => CarPiece.Plates,
        >= CarSlot.Rim and <= CarSlot.Disc => CarPiece.Wheel,
        CarSlot.Caliper => CarPiece.Caliper,
        >= CarSlot.Leather and <= CarSlot.Dials => CarPiece.Cabin,
        _ => CarPiece.Body,
    };

    public static CarSlot[] Of(CarPiece piece, string car)
    {
        // What moves wears the paint of the body.
        var usual = rows[piece > CarPiece.Cabin ? CarPiece.Body : piece];
        if (usual != rows[CarPiece.Body] || !(piece == CarPiece.Hood ? hoodRows : paintRows).TryGetValue(car, out int paint)) return usual;
        CarSlot[] own = [.. usual];
        (own[0], own[paint]) = (own[paint], own[0]);
        return own;
    }

    /// <summary>The rows that wear paint, one bit each.</summary>
    public static uint Painted(CarPiece piece, string car)
    {
        uint painted = 0;
        var slots = Of(piece, car);
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] is CarSlot.Paint or CarSlot.SecondPaint) painted |= 1u << i;
        return painted;
    }
}
