using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Cars of the town's people, made from the forms that players drive.</summary>
static class ParkedCars
{
    const float Near = 26, Middle = 90, Far = 260, Neighbour = 14, Shine = 7;

    static readonly int[] paints = [0xD9DBDB, 0xD9DBDB, 0xC6CACC, 0x2A2D31, 0x3A3F45, 0x9EA4A8, 0x6B7278, 0xA82A22, 0x1F4E79, 0x2E5D50, 0xD9B34A,
        0x7C2A30, 0x5F7F96, 0xC9C2B4];

    /// <summary>The brightest glass of a tail lamp that is off.</summary>
    static readonly Vector3 unlit = new(0.22f, 0.004f, 0.004f);

    /// <summary>Where the stripes of sky on windows begin and end by turns, in metres along the car or across it.</summary>
    static readonly float[] stripes = [-1.55f, -1.3f, -0.62f, -0.3f, -0.22f, -0.14f, 0.3f, 0.5f];

    static readonly int[] plates = [.. Enumerable.Range(0, PictureSheet.Plates)];
    static readonly Dictionary<string, PropKind> kinds = TrafficCars.All.ToDictionary(id => id, Make);
    static readonly ConcurrentDictionary<string, Task> refined = [];
    static readonly ConcurrentDictionary<PropKind, CarForm> forms = [];

    public static IEnumerable<PropKind> All => kinds.Values;

    /// <summary>What a parked car is made from, once that is there.</summary>
    public static CarForm? FormOf(PropKind kind) => forms.GetValueOrDefault(kind);
    public static bool IsCab(PropKind kind) => kind == kinds[TrafficCars.Cab];

    /// <summary>On sloping ground a car lies as its wheels do.</summary>
    /// <param name="longest">Metres that there is room for.</param>
    public static void Park(this Site site, Pose bay, int? paint = null, float longest = float.MaxValue)
    {
        var dice = site.Dice;
        string[] cars = [.. TrafficCars.Of(site.Plan).Where(id => kinds[id].Size.Z < longest)];
        if (cars.Length == 0) return;
        var place = bay.Position;
        // No neighbour is of the same model or nearly the same colour, or has the same number.
        var near = site.Parked.FindAll(other => Vector3.DistanceSquared(other.Place, place) < Neighbour * Neighbour);
        string id = Unlike(cars, dice.Next(cars.Length), id => near.Exists(other => other.Kind == kinds[id]));
        var kind = kinds[id];
        int colour = Unlike(paints, dice.Next(paints.Length), colour => near.Exists(other => Apart(other.Paint, colour) < 90));
        if (paint is { } given) colour = given;
        else if (id == TrafficCars.Cab) colour = CabThings.Yellow;
        // The next car with the same number stands as far away as can be.
        int first = (int)MathF.Abs(place.X + 3 * place.Z) % PictureSheet.Plates;
        int plate = plates.OrderBy(plate => (plate + first) % PictureSheet.Plates).MaxBy(plate =>
            site.Parked.Where(other => other.Plate == plate).Select(other => Vector3.DistanceSquared(other.Place, place)).DefaultIfEmpty(float.MaxValue).Min());
        site.Parked.Add((place, kind, colour, plate));
        Vector3 right = Vector3.Transform(Vector3.UnitX, bay.Rotation), forward = Vector3.Transform(Vector3.UnitZ, bay.Rotation);
        float Rise(Vector3 way) => (site.Mesh.Ground(new(place.X + way.X, place.Z + way.Z)) - site.Mesh.Ground(new(place.X - way.X, place.Z - way.Z))) / 2;
        right.Y = Rise(right);
        forward.Y = Rise(forward);
        (right, forward) = (Vector3.Normalize(right), Vector3.Normalize(forward));
        var up = Vector3.Cross(forward, right);
        // The last bits of its blue tell which plate it has: nobody sees them.
        site.Props.Add(kind, new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, place.X, place.Y, place.Z, 1),
            colour & ~7 | plate);
    }

    /// <summary>The first from a place on that isn't taken; if all are, the one that stands there.</summary>
    static T Unlike<T>(T[] all, int from, Predicate<T> taken)
    {
        for (int i = 0; i < all.Length; i++)
            if (all[(from + i) % all.Length] is var one && !taken(one)) return one;
        return all[from];
    }

    static int Apart(int a, int b) => Math.Abs((a >> 16) - (b >> 16)) + Math.Abs((a >> 8 & 255) - (b >> 8 & 255)) + Math.Abs((a & 255) - (b & 255));

    /// <summary>Until its near forms are there, a car looks as it does from afar.</summary>
    static PropKind Make(string id) => Make(id, CarList.Find(TrafficCars.ModelOf(id)));

    static PropKind Make(string id, CarRow row) =>
        new("parked " + (id == TrafficCars.Cab ? id : row.Model), [.. Prop.Parts(new Form(Far, pen => Simple(pen, (float)row.Width, (float)row.Height, (float)row.Length)))])
        { Size = new((float)row.Width * 0.96f, (float)row.Height, (float)row.Length * 0.98f), Free = new(0.1f), Mass = row.Mass };

    /// <summary>The kind that a world was built with.</summary>
    public static PropKind? Find(string name) => All.FirstOrDefault(kind => kind.Name == name);

    /// <summary>Makes the near forms of some cars beside the game, once.</summary>
    public static Task Refined(string[] cars) => Task.WhenAll(cars.Select(id => refined.GetOrAdd(id,
        id => TrafficCars.Shape(id).ContinueWith(_ => Refine(kinds[id], CarList.Find(TrafficCars.ModelOf(id)), id == TrafficCars.Cab), TaskScheduler.Default))));

    static void Refine(PropKind kind, CarRow row, bool isCab)
    {
        var form = CarForms.Get(row.Id);
        var foot = Matrix4x4.CreateTranslation(0, CarDrive.RootHeight, 0);
        ModelFaces near = new(), middle = new(), word = new();
        foreach (var piece in Enum.GetValues<CarPiece>())
            if (piece is not (CarPiece.Wheel or CarPiece.Kit) && form.Middle[piece] is { } shape) Add(near, row, piece, shape, foot);
        foreach (var wheel in form.Wheels)
            if (form.Middle[CarPiece.Wheel] is { } shape)
                Add(near, row, CarPiece.Wheel, shape,
                Matrix4x4.CreateRotationY(wheel.X < 0 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(wheel) * foot);
        if (form.Middle[CarPiece.Plates] is { } blank) Letter(near, blank, foot);
        Add(middle, row, CarPiece.Body, form.Far, foot);
        if (isCab)
        {
            foreach (var faces in (ModelFaces[])[near, middle]) CabThings.DrawSign(new(faces, CabThings.SignPlace(row)));
            CabThings.DrawWord(new(word, CabThings.SignPlace(row)));
        }
        forms[kind] = form;
        kind.Parts = [.. near.Parts(0, Near).Select(part => part with { Shape = part.Shape.Packed() }), .. word.Parts(0, CabThings.Readable), .. middle.Parts(Near, Middle), .. kind.Parts.Select(part => part with { From = Middle })];
    }

    /// <summary>Lays a written plate over each blank one: the first of the sheet, from which each copy finds its own.</summary>
    static void Letter(ModelFaces faces, Shape blank, Matrix4x4 pose)
    {
        const float margin = 0.01f;
        var written = Facing.Picture(CellRow.Ground, PictureSheet.PlateCell, Raylib_cs.Color.White, 1f / PictureSheet.Plates);
        Vector2 from = new(margin, 1 - 0.96f / PictureSheet.Plates), to = new(1 - margin, 1 - 0.04f / PictureSheet.Plates);
        foreach (var plate in blank.Corners.Select(corner => Vector3.Transform(corner.Position, pose)).GroupBy(place => place.Z > 0))
        {
            Vector3 low = plate.Aggregate(Vector3.Min), high = plate.Aggregate(Vector3.Max);
            float way = plate.Key ? 1 : -1, middle = (low.Y + high.Y) / 2;
            // It leans with the plate.
            float Out(bool above) => plate.Where(place => place.Y > middle == above).Max(place => place.Z * way) * way + way * 0.004f;
            float left = plate.Key ? high.X : low.X, right = plate.Key ? low.X : high.X;
            faces.Quad(new(left, low.Y, Out(false)), new(right, low.Y, Out(false)), new(right, high.Y, Out(true)), new(left, high.Y, Out(true)), written, from, to);
        }
    }

    /// <summary>Parked cars have no finishes of their own: their materials become colours of the corners, all but the paint.</summary>
    static void Add(ModelFaces faces, CarRow row, CarPiece piece, Shape shape, Matrix4x4 pose)
    {
        Facing[] facings = [.. CarRows.Of(piece, row.Id).Select(slot =>
        {
            var finish = CarFinishes.Stock(slot, row);
            bool isTail = slot is CarSlot.TailLens or CarSlot.TailLamp or CarSlot.BrakeLamp or CarSlot.BeaconRed;
            if (isTail) finish = finish with { Colour = Vector3.Min(finish.Colour, unlit) };
            var seen = Vector3.SquareRoot(slot == CarSlot.Paint ? Vector3.One : Vector3.Min(finish.Colour, Vector3.One)) * 255;
            if (slot == CarSlot.Plate) seen *= 0.86f;
            // Without a street to mirror it would be white.
            if (slot == CarSlot.Chrome) seen *= 0.62f;
            var facing = new Facing(Matter.Plain, new((byte)seen.X, (byte)seen.Y, (byte)seen.Z, (byte)255), 0,
                // Headlights would turn what is duller grey.
                slot == CarSlot.DarkGlass || isTail ? 0.45f : MathF.Min(0.8f, finish.Coat * 0.5f + finish.Metal * 0.3f));
            // Snow would plaster the windows shut.
            return slot == CarSlot.Paint ? facing.Tinted : slot == CarSlot.DarkGlass ? facing.Sheltered : facing;
        })];
        int glass = Array.IndexOf(CarRows.Of(piece, row.Id), CarSlot.DarkGlass);
        float roof = (float)row.Height - CarDrive.RootHeight;
        faces.Add(glass < 0 ? shape : Shining(shape, glass), pose, corner =>
        {
            var facing = facings[(int)corner.Texture.X];
            float high = corner.Position.Y;
            // Behind the foot of a window one sees pale seats, behind its top the dark roof.
            if ((int)corner.Texture.X == glass)
                return corner.Parameters.X <= CabinBuilder.Shaded ? facing
                    : Lit(facing, Math.Clamp(1.2f - 1.4f * high / roof, 0, 1) * 0.26f + (corner.Texture.Y == Shine ? 0.17f : 0));
            // Sills see the dark road, and dust lies on them.
            return piece != CarPiece.Wheel && high < 0 ? Lit(facing, MathF.Max(high, -0.6f) * 0.4f) : facing;
        });

        static Facing Lit(Facing facing, float by) =>
            facing with { Colour = Raylib_cs.Raylib.ColorBrightness(facing.Colour, MathF.Round(by * 30) / 30) };
    }

    /// <summary>Cuts slanted stripes out of the windows, in which the sky shines: they tell glass from a dark board.</summary>
    static Shape Shining(Shape shape, int glass)
    {
        List<Vertex> corners = [.. shape.Corners];
        List<ushort> order = [];
        for (int i = 0; i < shape.Order.Count; i += 3)
        {
            Vertex a = corners[shape.Order[i]], b = corners[shape.Order[i + 1]], c = corners[shape.Order[i + 2]];
            if ((int)a.Texture.X != glass || a.Parameters.X <= CabinBuilder.Shaded || corners.Count > Chunk.Most)
            {
                order.AddRange([shape.Order[i], shape.Order[i + 1], shape.Order[i + 2]]);
                continue;
            }
            bool aside = MathF.Abs(a.Normal.X + b.Normal.X + c.Normal.X) > 1.5f;
            float Along(Vertex corner) => (aside ? corner.Position.Z : corner.Position.X) - 0.75f * corner.Position.Y;
            List<Vertex> rest = [a, b, c];
            for (int cut = 0; cut <= stripes.Length && rest.Count > 2; cut++)
            {
                float end = cut < stripes.Length ? stripes[cut] : float.MaxValue;
                Fan(Part(rest, corner => end - Along(corner)), cut % 2 == 1);
                rest = Part(rest, corner => Along(corner) - end);
            }
        }
        return new(corners, order);

        void Fan(List<Vertex> part, bool shines)
        {
            int first = corners.Count;
            if (part.Count > 2) corners.AddRange(part.Select(corner => corner with { Texture = new(corner.Texture.X, shines ? Shine : 0) }));
            for (int i = 2; i < part.Count; i++) order.AddRange([(ushort)first, (ushort)(first + i - 1), (ushort)(first + i)]);
        }
    }

    /// <summary>What of a face lies where something is above zero.</summary>
    static List<Vertex> Part(List<Vertex> face, Func<Vertex, float> inside)
    {
        List<Vertex> part = [];
        for (int i = 0; i < face.Count; i++)
        {
            Vertex here = face[i], next = face[(i + 1) % face.Count];
            float start = inside(here), end = inside(next), share = start / (start - end);
            if (start >= 0) part.Add(here);
            if (start >= 0 != end >= 0)
                part.Add(here with { Position = Vector3.Lerp(here.Position, next.Position, share), Normal = Vector3.Lerp(here.Normal, next.Normal, share) });
        }
        return part;
    }

    /// <summary>Seen from afar: a body, a cabin, and wheels with a pale middle.</summary>
    static void Simple(PropPen pen, float wide, float high, float length)
    {
        Facing paint = Facing.Plain(0xFFFFFF, 0.5f).Tinted, glass = Facing.Plain(0x141A20, 0.9f), trim = Facing.Plain(0x202224),
            rim = Facing.Plain(0x8E9296);
        float belt = high * 0.63f;
        pen.Box(0, 0.14f, 0, wide * 0.94f, 0.16f, length * 0.86f, trim);
        pen.Box(0, 0.25f, 0, wide, belt - 0.25f, length, paint, 0.95f, 0.95f);
        pen.Box(0, belt, -length * 0.06f, wide * 0.9f, high - belt - 0.05f, length * 0.64f, glass, 0.78f, 0.62f);
        pen.Box(0, high - 0.05f, -length * 0.06f, wide * 0.7f, 0.05f, length * 0.4f, paint);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float axle in (ReadOnlySpan<float>)[-length * 0.29f, length * 0.30f])
            {
                void Part(float low, float foot, float top, float head, float proud, Facing s)
                {
                    Vector3 At(float along, float y) => new(side * (wide / 2 + proud), y, axle + side * along);
                    pen.Quad(At(-foot, low), At(foot, low), At(head, top), At(-head, top), s);
                }
                Part(0, 0.17f, 0.33f, 0.35f, 0.006f, trim);
                Part(0.33f, 0.35f, 0.66f, 0.17f, 0.006f, trim);
                Part(0.20f, 0.13f, 0.46f, 0.13f, 0.015f, rim);
            }
    }
}
