using System.Numerics;

namespace Quarv.Engine;

/// <summary>The copies of one scenery in squares of the ground. For each picture it gathers those in view, part by part.</summary>
sealed class CopyDrawing
{
    const float CloseBy = 40;

    internal sealed class Batch(ModelPart part)
    {
        public ModelPart Part => part;
        public Matrix4x4[] Copies = new Matrix4x4[16];
        public int Count;

        /// <summary>How many of them, the first ones, stand close by.</summary>
        public int Near;

        public void Add(in Matrix4x4 copy)
        {
            if (Count == Copies.Length) Array.Resize(ref Copies, Count * 2);
            Copies[Count++] = copy;
        }
    }

    /// <summary>All copies of a model.</summary>
    sealed class Herd(Model model)
    {
        (bool, bool) sky;

        public Model Model => model;
        public IReadOnlyList<ModelPart> Parts { get; private set; } = [];
        public Batch[] Batches { get; private set; } = [];

        /// <summary>True if the model has got better forms, or those of another weather.</summary>
        public bool Follow(bool inSnow, bool inRain)
        {
            if (Parts == model.Parts && (inSnow, inRain) == sky) return false;
            (Parts, sky) = (model.Parts, (inSnow, inRain));
            Batches = [.. Parts.Where(part => part.IsThere(inSnow, inRain)).Select(part => new Batch(part))];
            return true;
        }
    }

    readonly record struct Group(Herd Herd, int First, int Count)
    {
        public Model Model => Herd.Model;
        public Batch[] Batches => Herd.Batches;
    }

    readonly record struct Square(Vector3 Low, Vector3 High, float Reach, Group[] Groups);

    readonly Copy[] copies;
    readonly Undergrowth? undergrowth;
    readonly Dictionary<Model, Herd> growing;
    readonly Action<Copy, Matrix4x4> grow;
    readonly List<Square> squares = [];
    readonly List<Herd> herds;
    readonly List<Batch> batches = [];
    readonly List<(float Away, int Square)> seen = [];

    public List<Batch> Batches => batches;

    public bool InSnow { get; set; }
    public bool InRain { get; set; }

    public CopyDrawing(Copy[] copies, Undergrowth? undergrowth)
    {
        (this.copies, this.undergrowth, grow) = (copies, undergrowth, Grow);
        growing = (undergrowth?.Kinds ?? []).ToDictionary(kind => kind, kind => new Herd(kind));
        var known = new Dictionary<Model, Herd>();
        for (int from = 0, to; from < copies.Length; from = to)
        {
            var square = copies[from].Square;
            for (to = from; to < copies.Length && copies[to].Square == square;) to++;
            squares.Add(Make(from, to, known));
        }
        herds = [.. known.Values, .. growing.Values];
    }

    Square Make(int from, int to, Dictionary<Model, Herd> known)
    {
        List<Group> groups = [];
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = from; i < to; i++)
        {
            ref var copy = ref copies[i];
            var size = new Vector3(copy.Model.Radius * LargestScale(copy.Stands.Matrix));
            (low, high) = (Vector3.Min(low, copy.Position - size), Vector3.Max(high, copy.Position + size));
            if (groups.Count > 0 && groups[^1].Model == copy.Model) groups[^1] = groups[^1] with { Count = groups[^1].Count + 1 };
            else
            {
                if (!known.TryGetValue(copy.Model, out var herd)) known[copy.Model] = herd = new(copy.Model);
                groups.Add(new(herd, i, 1));
            }
        }
        return new(low, high, groups.Max(group => group.Model.Reach), [.. groups]);
    }

    static float LargestScale(in Matrix4x4 m) =>
        MathF.Sqrt(MathF.Max(new Vector3(m.M11, m.M12, m.M13).LengthSquared(),
            MathF.Max(new Vector3(m.M21, m.M22, m.M23).LengthSquared(), new Vector3(m.M31, m.M32, m.M33).LengthSquared())));

    /// <param name="stretch">Above 1 for eyes high above, which see farther, and for rich pictures.</param>
    public void Look(in Lens view, float stretch, float detail, Horizon horizon)
    {
        Clear();
        undergrowth?.Look(view, detail, grow);
        var eye = view.Sight.Eye;
        seen.Clear();
        for (int i = 0; i < squares.Count; i++)
        {
            var square = squares[i];
            var centre = (square.Low + square.High) / 2;
            float away = Away(eye, square);
            if (away / stretch < square.Reach && view.Sees(centre, Vector3.Distance(square.Low, square.High) / 2) && !horizon.Hides(square.Low, square.High))
                seen.Add((away, i));
        }
        // Near before far, so that hidden points are never shaded.
        seen.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        foreach (var (apart, square) in seen)
            foreach (ref readonly var group in squares[square].Groups.AsSpan())
                for (int i = group.First; i < group.First + group.Count; i++)
                {
                    ref var copy = ref copies[i];
                    float away = Vector3.Distance(copy.Position, eye) / stretch;
                    if (away >= group.Model.Reach || copy.Gone == Standing.AllGone || !view.Sees(copy.Position, group.Model.Radius * 1.3f)) continue;
                    foreach (var batch in group.Batches)
                    {
                        int gone = batch.Part.GoneAt(away);
                        if (gone == Standing.AllGone) continue;
                        batch.Add(copy.Stands.Without(gone));
                        if (apart < CloseBy) batch.Near = batch.Count;
                    }
                }
    }

    /// <summary>Everything round a place in the form that it has at one distance: for shadows, and for maps.</summary>
    /// <param name="least">Radius of what is worth it.</param>
    /// <param name="stretch">Leaves out what an eye does not see with it.</param>
    public void Around(Vector3 centre, float reach, float away, float least = 0, Vector3 eye = default, float stretch = float.MaxValue)
    {
        Clear();
        foreach (ref readonly var square in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(squares))
        {
            if (square.Reach <= away || Away(centre with { Y = square.Low.Y }, square) > reach) continue;
            foreach (ref readonly var group in square.Groups.AsSpan())
            {
                if (group.Model.Radius < least) continue;
                foreach (var batch in group.Batches)
                    if (away >= batch.Part.From && away < batch.Part.To)
                        for (int i = group.First; i < group.First + group.Count; i++)
                            if (Vector3.Distance(copies[i].Position, eye) / stretch < group.Model.Reach) batch.Add(copies[i].Stands.Matrix);
            }
        }
    }

    void Grow(Copy plant, Matrix4x4 matrix)
    {
        foreach (var batch in growing[plant.Model].Batches)
        {
            batch.Add(matrix);
            batch.Near = batch.Count;
        }
    }

    static float Away(Vector3 from, in Square square) => Vector3.Distance(from, Vector3.Clamp(from, square.Low, square.High));

    /// <summary>Frees the graphics card's copies; shapes that other sceneries share are made again when needed.</summary>
    public void Unload()
    {
        foreach (var part in herds.SelectMany(herd => herd.Parts)) part.Shape.Unload();
    }

    void Clear()
    {
        bool better = false;
        foreach (var herd in herds) better |= herd.Follow(InSnow, InRain);
        if (better)
        {
            batches.Clear();
            foreach (var herd in herds) batches.AddRange(herd.Batches);
        }
        foreach (var batch in batches) batch.Count = batch.Near = 0;
    }
}
