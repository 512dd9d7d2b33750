using Quarv.Engine;

namespace Quarv.Content;

/// <summary>From where a part is seen: holes and what lies in them would fray from some metres on, so there flat pieces take their place.</summary>
enum SeenFrom { Any, Near, Afar }

/// <summary>Triangles of a car, sorted by piece and material. What both sides have is built on the right and mirrored at the end.</summary>
sealed class CarModel(CarPiece? only = null)
{
    readonly record struct Key(CarPiece Piece, CarSlot Slot, SeenFrom SeenFrom = SeenFrom.Any);

    readonly Dictionary<Key, Patch> half = [], whole = [];

    public int Triangles => whole.Values.Sum(patch => patch.Triangles);
    public IEnumerable<(CarSlot Slot, Patch Patch)> All => whole.Select(part => (part.Key.Slot, part.Value));
    public IEnumerable<CarPiece> Pieces => whole.Keys.Select(key => key.Piece).Distinct();
    public IEnumerable<(CarSlot Slot, Patch Patch)> this[CarPiece piece] =>
        from part in whole where part.Key.Piece == piece && part.Value.Points.Count > 0 select (part.Key.Slot, part.Value);

    /// <summary>A piece is named only where a part can move; else it follows from the material, unless the whole model is one piece.</summary>
    public void Add(CarSlot slot, Patch patch, CarPiece? piece = null) => Part(whole, new(piece ?? only ?? CarRows.PieceOf(slot), slot, SeenFrom)).Add(patch);
    public void AddBothSides(CarSlot slot, Patch patch, CarPiece? piece = null) =>
        Part(half, new(piece ?? only ?? CarRows.PieceOf(slot), slot, SeenFrom)).Add(patch);

    /// <summary>Of what is added next.</summary>
    public SeenFrom SeenFrom { private get; set; }

    static Patch Part(Dictionary<Key, Patch> parts, Key key) => parts.TryGetValue(key, out var part) ? part : parts[key] = new();

    // Small bright parts catch the eye: they keep their round edges.
    static bool IsJewel(Key key) => key is { SeenFrom: SeenFrom.Afar, Slot: not CarSlot.Paint } || key.Slot is CarSlot.HeadLamp or CarSlot.TailLamp or CarSlot.BrakeLamp or CarSlot.Chrome or CarSlot.BrightLine or CarSlot.Reverse
        or CarSlot.Blinker or CarSlot.TailBlinker;

    /// <summary>Paint and glass mirror the sky and show every lost corner; dark parts do not.</summary>
    static float Heed(Key key) => key.Slot switch
    {
        CarSlot.Trim => 0.4f,
        CarSlot.Gap or CarSlot.Seam or CarSlot.SeamEdge or CarSlot.SeamLight or CarSlot.SecondSeam or CarSlot.DarkFrame or CarSlot.DarkLine or CarSlot.Wiper => 0.12f,
        CarSlot.Interior or CarSlot.Lining => 0.4f,
        CarSlot.Paint or CarSlot.SecondPaint => 3,
        CarSlot.Glass => 6,
        _ => 1,
    };

    static Key OnTheLeft(Key key) => key switch
    {
        { Slot: CarSlot.Blinker } => key with { Slot = CarSlot.BlinkerLeft },
        { Slot: CarSlot.TailBlinker } => key with { Slot = CarSlot.TailBlinkerLeft },
        { Piece: CarPiece.SideDoor } => key with { Piece = CarRows.PieceOf(key.Slot) },
        _ => key,
    };

    /// <summary>Without what is seen only from there.</summary>
    public CarModel Without(SeenFrom there) => new CarModel(only).Add(this, from => from != there);

    /// <summary>With what another has only for those farther off.</summary>
    public CarModel WithFlat(CarModel other) => Add(other, from => from == SeenFrom.Afar);

    CarModel Add(CarModel other, Predicate<SeenFrom> what)
    {
        foreach (var (key, patch) in other.half)
            if (what(key.SeenFrom)) Part(half, key).Add(patch);
        foreach (var (key, patch) in other.whole)
            if (what(key.SeenFrom)) Part(whole, key).Add(patch);
        return this;
    }

    /// <summary>With its materials changed, or left out.</summary>
    public CarModel Seen(Func<CarSlot, CarSlot?> change)
    {
        CarModel seen = new();
        foreach (var (from, into) in ((Dictionary<Key, Patch>, Dictionary<Key, Patch>)[])[(half, seen.half), (whole, seen.whole)])
            foreach (var (key, patch) in from)
                if (change(key.Slot) is { } slot)
                    Part(into, new(key.Piece is CarPiece.Windows ? CarRows.PieceOf(slot) : key.Piece, slot, key.SeenFrom)).Add(patch);
        return seen;
    }

    /// <summary>Metres that only forms for far away may be off by.</summary>
    const double Coarse = 0.08;

    /// <summary>Thins the right side; the left one is still missing.</summary>
    /// <param name="mirrors">For what is seen from so near that its reflections matter more than its outline.</param>
    public CarModel Thinned(int triangles, double allowed, bool mirrors = false)
    {
        CarModel thinned = new();
        foreach (var (key, patch) in whole) Part(thinned.whole, key).Add(patch);
        Thin([.. half.Where(part => IsJewel(part.Key))], thinned.half, triangles / 32, allowed < Coarse ? 0.0015 : 0.006, mirrors);
        Thin([.. half.Where(part => !IsJewel(part.Key))], thinned.half,
            (triangles - Triangles) / 2 - thinned.half.Values.Sum(patch => patch.Triangles), allowed, mirrors);
        return thinned;
    }

    /// <summary>Thins what has no other half.</summary>
    public CarModel Reduced(int triangles, double allowed)
    {
        CarModel reduced = new(only);
        Thin([.. whole], reduced.whole, triangles, allowed);
        return reduced;
    }

    static void Thin(KeyValuePair<Key, Patch>[] parts, Dictionary<Key, Patch> into, int target, double allowed, bool mirrors = false)
    {
        var thin = Simplifier.Thin([.. parts.Select(part => part.Value)], target, allowed, i => Heed(parts[i].Key), mirrors);
        for (int i = 0; i < parts.Length; i++) Part(into, parts[i].Key).Add(thin[i]);
    }

    /// <summary>Adds the left side.</summary>
    public CarModel Closed()
    {
        CarModel closed = new();
        foreach (var (key, patch) in whole.Concat(half)) Part(closed.whole, key).Add(patch);
        foreach (var (key, patch) in half) Part(closed.whole, OnTheLeft(key)).Add(patch.Mirrored());
        return closed;
    }
}
