using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Where nothing grows, a house stands in a yard of packed earth within a low wall: a drive leads there from the street, a path from the drive to
/// the door, and round the house lies what people need so far from everywhere.
/// </summary>
sealed class DryYards(Site site, PathsD block)
{
    /// <summary>Metres from a house to its wall; half of a drive and of the gap that it comes in by; from its middle to a rut, and half of that.</summary>
    const float Beside = 5.6f, Half = 1.7f, Gap = 2.3f, Apart = 0.8f, Wheel = 0.24f;

    static readonly Paving packed = Earth(0x9C7456), worn = Earth(0xAF8260), rut = Earth(0x86624A);
    static readonly int[] walls = [0xD9B088, 0xC99A70, 0xE4CCA4, 0xB98A66], tanks = [0x9FB0AC, 0xD8D2C4, 0x6E9298, 0xB8744C];

    static Paving Earth(int colour) => Paving.Flats with { Look = new(Matter.Grass, Facing.Rgb(colour)) };

    /// <summary>A house as one sees it from its street: metres to the right and inwards from the middle of that.</summary>
    readonly record struct Yard(Strip Strip, Vector2 Foot, Vector2 Right, Vector2 Inwards, Vector2 Low, Vector2 High, int Side)
    {
        public float Kerb => Strip.HalfWidth;
        public float Verge => RoadSizes.PavementOf(Strip.Edge.Kind);
        /// <summary>Where its drive leaves the road: beside a house round the corner that is not before it.</summary>
        public float Gate
        {
            get
            {
                const float corner = 2;
                float from = Vector2.Dot(Strip.Path[0] - Foot, Right), to = Vector2.Dot(Strip.Path[^1] - Foot, Right);
                return Math.Clamp(Drive, MathF.Min(from, to) + corner, MathF.Max(MathF.Max(from, to) - corner, MathF.Min(from, to) + corner));
            }
        }

        /// <summary>From the road to beside the house.</summary>
        public Vector2[] Way
        {
            get
            {
                float end = (Low.Y + High.Y) / 2 + 3, turn = Low.Y - Beside - 3, from = Kerb + Verge - 1;
                var (gate, drive, at) = (Gate, Drive, (Func<float, float, Vector2>)At);
                return MathF.Abs(gate - drive) < 0.1f ? [at(drive, from), at(drive, end)] : Lines.Rounded([at(gate, from), at(gate, turn), at(drive, turn), at(drive, end)], 3);
            }
        }

        public float Drive => Side > 0 ? High.X + Beside / 2 : Low.X - Beside / 2;
        public Vector2 At(float x, float y) => Foot + x * Right + y * Inwards;
        public PathsD Box(float x0, float y0, float x1, float y1) => Polygons.Area([At(x0, y0), At(x1, y0), At(x1, y1), At(x0, y1)]);
        public PathsD Land => Box(Low.X - Beside, Low.Y - Beside, High.X + Beside, High.Y + Beside);
    }

    /// <summary>Lays the ground of all yards and sets down what belongs there.</summary>
    /// <returns>What they cover.</returns>
    public PathsD Build(IReadOnlyList<House> houses)
    {
        PathsD taken = [];
        Vector2[][] outlines = [.. houses.Select(house => house.Outline)];
        var land = houses.Select(house => (House: house, Yard: Place(house.Outline, outlines))).Where(home => home.Yard is not null).ToArray();
        foreach (var (house, yard) in land) taken = taken.Plus(Lay(yard!.Value, house, taken));
        foreach (var (house, yard) in land) Furnish(yard!.Value, house);
        return taken;
    }

    /// <summary>Nobody builds where no drive leads.</summary>
    public bool IsReached(Vector2[] house, Vector2[][] all) => Place(house, all) is not null;

    /// <summary>At the nearest street from which a drive gets there past all others.</summary>
    Yard? Place(Vector2[] outline, Vector2[][] houses)
    {
        const float farthest = 75, town = 20;
        var middle = outline.Aggregate((a, b) => a + b) / outline.Length;
        foreach (var (strip, near) in site.Network.Strips.Where(strip => strip.Edge.Over == Over.Ground && !strip.Edge.Kind.IsTrack()).Select(strip => (strip, Lines.Nearest(strip.Path, middle)))
            .Where(way => way.Item2.Away < farthest).OrderBy(way => way.Item2.Away + (way.strip.Parking ? 0 : town)))
        {
            var (foot, right) = strip.At(near.Along, 0);
            Vector2 inwards = new(-right.Y, right.X);
            if (Vector2.Dot(middle - foot, inwards) < 0) (right, inwards) = (-right, -inwards);
            var b = Bounds.Of(outline.Select(p => new Vector2(Vector2.Dot(p - foot, right), Vector2.Dot(p - foot, inwards))));
            if (b.Low.Y < strip.HalfWidth) continue;
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                Yard yard = new(strip, foot, right, inwards, b.Low, b.High, side);
                if (IsFree(yard, outline, houses)) return yard;
            }
        }
        return null;
    }

    bool IsFree(Yard yard, Vector2[] own, Vector2[][] houses)
    {
        const float step = 2, sharpest = 3.5f;
        var way = yard.Way;
        if (MathF.Abs(yard.Gate - yard.Drive) is > 0.1f and < 2 * sharpest || yard.Gate != yard.Drive && yard.Low.Y - Beside - 3 < yard.Kerb + yard.Verge + sharpest) return false;
        for (float s = 1.5f; s < Lines.Length(way); s += step)
            foreach (float aside in (ReadOnlySpan<float>)[-Half, Half])
            {
                var (at, forward) = Lines.At(way, s);
                var p = at + aside * new Vector2(forward.Y, -forward.X);
                if (site.Network.QuarterAt(p) is var quarter && quarter != Quarters.Adobe && quarter != Quarters.Scrub || site.Network.IsRoad(p) || site.Network.Layout.IsDrive(p)) return false;
                foreach (var house in houses)
                    if (house != own && Bounds.Of(house) is var b && Vector2.Clamp(p, b.Low - new Vector2(Beside + 1), b.High + new Vector2(Beside + 1)) == p) return false;
            }
        return !site.Plan.Anchors.Any(place => yard.Land.Grow(4).Contains(place.Position));
    }

    /// <summary>Earth that feet and wheels have packed, paler round its rim, with two ruts in the drive and slabs to the door.</summary>
    PathsD Lay(Yard yard, House house, PathsD taken)
    {
        const float rim = 0.7f;
        PathsD line = [Polygons.Path(yard.Way)], drive = Wide(Half), ruts = Wide(Apart + Wheel).Minus(Wide(Apart - Wheel)),
            inner = yard.Land.Plus(drive), all = inner.Grow(rim).Within(block).Minus(taken), path = Path(yard, house).Within(all);
        inner = inner.Within(all);
        ruts = ruts.Within(inner).Minus(path);
        site.Mesh.Floor(all.Minus(inner), worn);
        site.Mesh.Floor(inner.Minus(ruts).Minus(path), packed);
        site.Mesh.Floor(ruts, rut);
        site.Mesh.Floor(path, Paving.Path);
        Cross(yard);
        return all;

        PathsD Wide(float half) => Clipper.InflatePaths(line, half, JoinType.Round, EndType.Butt, 2, 3, 0.05);
    }

    /// <summary>Over the pavement or the verge, where the road's own earth lies.</summary>
    void Cross(Yard yard)
    {
        float along = Lines.Nearest(yard.Strip.Path, yard.At(yard.Gate, 0)).Along, from = yard.Kerb + 0.3f, to = yard.Kerb + yard.Verge + 0.05f;
        // Round a corner the pavement is wider, and beside a highway other land lies between.
        for (float most = to + 9; to < most && !block.Contains(yard.At(yard.Gate, to));) to += 0.5f;
        site.Yards.Add((yard.At(yard.Gate, yard.Kerb + yard.Verge / 2), Gap));
        if (yard.Strip.Parking)
            foreach (var (x, half, paving, above) in (ReadOnlySpan<(float, float, Paving, float)>)[(0, Half, packed, 0.02f), (-Apart, Wheel, rut, 0.035f), (Apart, Wheel, rut, 0.035f)])
                site.Trim.Floor(yard.Box(yard.Gate + x - half, from, yard.Gate + x + half, to), paving with { Slack = 0.01f }, RoadSizes.KerbHeight + above);
        else
        {
            var forward = yard.Strip.At(along, 0).Forward;
            new LooseGround(site, yard.Strip, Vector2.Dot(yard.Inwards, new(forward.Y, -forward.X)) > 0 ? 1 : -1, along).Way(Half, new(0, -1), new(0, to - yard.Kerb + 1));
        }
    }

    /// <summary>From the door straight out, and then along the house to the drive.</summary>
    static PathsD Path(Yard yard, House house)
    {
        const float half = 0.6f, before = 2.4f;
        if (!house.Doors.Exists(Faces)) return [];
        var door = house.Doors.Find(Faces).At - yard.Foot;
        float x = Vector2.Dot(door, yard.Right), y = Vector2.Dot(door, yard.Inwards), from = MathF.Min(x - half, yard.Drive), to = MathF.Max(x + half, yard.Drive);
        return yard.Box(x - half, y - before, x + half, y).Plus(yard.Box(from, y - before - half, to, y - before + half)).Minus(yard.Box(yard.Drive - Half, 0, yard.Drive + Half, yard.High.Y));

        bool Faces((Vector2 At, Vector2 Outwards) door) => Vector2.Dot(door.Outwards, yard.Inwards) < -0.7f;
    }

    void Furnish(Yard yard, House house)
    {
        // Of their own, so that nothing else in the block changes.
        Random dice = new((int)(yard.Foot.X * 7 + yard.Foot.Y * 13 + yard.Low.Y));
        var (low, high, far) = (yard.Low, yard.High, yard.Side > 0 ? yard.Low.X - Beside / 2 : yard.High.X + Beside / 2);
        float heading = MathF.Atan2(yard.Inwards.X, yard.Inwards.Y);
        Close(yard, dice);
        if (dice.Next(6) > 0) site.Park(new(On(yard.Drive, (low.Y + high.Y) / 2), Quaternion.CreateFromYawPitchRoll(heading + dice.Next(2) * MathF.PI, 0, 0), Vector3.One), longest: 5.2f);
        Put(DesertThings.Tank, far, high.Y - 1, tanks[dice.Next(tanks.Length)]);
        for (int i = dice.Next(4); i > 0; i--) Put(DesertThings.Barrel, far + 0.8f * (i % 2), high.Y - 3 - 0.7f * i, 0xA8623E);
        if (dice.Next(3) > 0) Put(YardThings.Washing, (low.X + high.X) / 2, high.Y + Beside / 2);
        if (dice.Next(2) == 0) Put(YardThings.Shed, yard.Drive, high.Y + Beside / 2, 0xB08C68);
        var wilds = new Wilds(site);
        wilds.Tall(yard.At(far, low.Y - Beside / 2));
        for (int i = 0; i < 5; i++) wilds.Low(yard.At(float.Lerp(low.X, high.X, dice.NextSingle()), low.Y - Beside + 0.7f));

        void Put(PropKind kind, float x, float y, int tint = 0xFFFFFF)
        {
            if (block.Contains(yard.At(x, y))) site.Props.Add(kind, On(x, y), heading, 1, tint);
        }
        Vector3 On(float x, float y) => site.Mesh.On(yard.At(x, y), RoadSizes.KerbHeight);
    }

    void Close(Yard yard, Random dice)
    {
        const float piece = 2.4f, inside = 0.2f;
        var (kind, tint) = dice.Next(3) == 0 ? (DesertThings.Fence, 0xFFFFFF) : (DesertThings.Wall, walls[dice.Next(walls.Length)]);
        float x0 = yard.Low.X - Beside + inside, x1 = yard.High.X + Beside - inside, y0 = yard.Low.Y - Beside + inside, y1 = yard.High.Y + Beside - inside;
        Row(new(x0, y0), new(yard.Drive - Gap, y0));
        Row(new(yard.Drive + Gap, y0), new(x1, y0));
        Row(new(x1, y0), new(x1, y1));
        Row(new(x1, y1), new(x0, y1));
        Row(new(x0, y1), new(x0, y0));

        void Row(Vector2 from, Vector2 to)
        {
            int parts = (int)MathF.Round(Vector2.Distance(from, to) / piece);
            if (Vector2.Dot(to - from, to - from) < 0.1f || parts == 0) return;
            for (int i = 0; i < parts; i++)
            {
                Vector2 a = At(i), b = At(i + 1);
                if (block.Contains(a) && block.Contains(b)) site.Props.Row(kind, site.Mesh.On(a, RoadSizes.KerbHeight), site.Mesh.On(b, RoadSizes.KerbHeight), piece, tint);
            }
            Vector2 At(int i) => Vector2.Lerp(from, to, i / (float)parts) is var p ? yard.At(p.X, p.Y) : default;
        }
    }
}
