using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Somebody who keeps his place.</summary>
/// <param name="Does">His stance at a time in seconds.</param>
/// <param name="Heading">In degrees.</param>
sealed record Sitter(PersonModel Who, Palette Colours, Func<float, Stance> Does, Vector3 Place, float Heading)
{
    /// <summary>Other colours that would suit him, too.</summary>
    public Func<Palette>? Draw { get; init; }

    /// <summary>Holds up a phone that shines.</summary>
    public bool Shines { get; init; }

    /// <summary>How much of it he throws back; less makes him a dark shape.</summary>
    public float Light { get; init; } = 1;

    public Quaternion Turn => Euler.ToRotation(new(0, Heading, 0));
}

/// <summary>Many people as one shape without joints, to be seen from across a street.</summary>
static class StillPeople
{
    const int MostCorners = 60_000;

    static readonly Lazy<Shape> phone = new(() => Prop.ShapeOf(pen => pen.Box(0, 0, 0, 0.08f, 0.14f, 0.02f, Facing.Plain(0xE8F4FF, 0, 2.4f), bottom: true)));

    /// <summary>Made beside the game; the place stays empty until then.</summary>
    public static Visible Show(SceneObject place, IReadOnlyList<Sitter> people, float to)
    {
        Visible seen = place.Add(new Visible { To = to });
        Task.WhenAll(people.Select(one => one.Who.Form.Far)).ContinueWith(made =>
        {
            var shape = Draw(people, made.Result);
            MainThread.Post(() => seen.Shape = seen.Shadow = shape);
        }, TaskScheduler.Default);
        return seen;
    }

    static Shape Draw(IReadOnlyList<Sitter> people, Shape[] forms)
    {
        List<Vertex> corners = [];
        List<ushort> order = [];
        for (int i = 0; i < people.Count; i++)
        {
            var one = people[i];
            PersonPoser poser = new(one.Who.Bones) { Hip = Wardrobe.Hip(one.Who.Body, one.Who.Person.Outfit) };
            poser.Take(one.Does(0));
            var look = LookOf(one);
            Add(forms[i], corner => look[(int)corner.Texture.X], corner => (Bend(corner, poser.Pose.Rows, 1), Bend(corner, poser.Pose.Rows, 0)), one);
            if (one.Who.Person.Outfit.Glasses == Glasses.None) AddFace(forms[i], one, poser.Pose.Rows);
            if (!one.Shines) continue;
            var hand = poser.Pose.Places[PersonSkeleton.Arm(1, 2)] + new Vector3(0, 0.12f, 0);
            Add(phone.Value, null, corner => (corner.Position + hand, corner.Normal), one);
        }
        return new(corners, order);

        // Eyes, brows and a mouth, laid onto the skin.
        void AddFace(Shape form, Sitter one, Vector4[] rows)
        {
            var (skin, hair) = (one.Colours.Skin, one.Colours.Hair);
            SkinSheet sheet = new(form, one.Who.Body.HeadMiddle, one.Who.Body.HeadSize);
            Vector3 white = Vector3.Lerp(skin * 1.3f, new(0.40f), 0.5f), lips = skin * new Vector3(0.66f, 0.34f, 0.32f);
            Spot(new(0, -0.060f), new(0.026f, 0.006f), lips, 0.002f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Spot(new(side * 0.0335f, 0), new(0.019f, 0.0125f), white, 0.002f);
                Spot(new(side * 0.0325f, 0), new(0.010f, 0.0115f), one.Colours.Eyes * 0.35f, 0.004f);
                Spot(new(side * 0.035f, 0.0265f), new(0.020f, 0.005f), hair * (hair.X > 0.2f ? 0.4f : 1), 0.003f);
            }

            void Spot(Vector2 middle, Vector2 half, Vector3 light, float over)
            {
                const int sides = 6;
                Facing facing = new(Matter.Plain, Colour(one.Light * light));
                int first = corners.Count;
                if (first + sides > MostCorners) return;
                for (int k = 0; k < sides; k++)
                {
                    var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
                    var place = Moved(sheet.At(middle + half * new Vector2(cos, sin), over), 1);
                    corners.Add(new Vertex
                    {
                        Position = Vector3.Transform(place, one.Turn) + one.Place, Normal = Vector3.Transform(Moved(Vector3.UnitZ, 0), one.Turn), Parameters = facing.Parameters,
                        Colour = facing.Colour with { A = (byte)Math.Clamp((place.Y + one.Place.Y) * 8, 0, 255) },
                    });
                }
                for (int k = 2; k < sides; k++) order.AddRange([(ushort)(first + k), (ushort)(first + k - 1), (ushort)first]);
            }

            Vector3 Moved(Vector3 p, float isPlace)
            {
                const int row = PersonSkeleton.Head * 3;
                Vector4 point = new(p, isPlace);
                return new(Vector4.Dot(rows[row], point), Vector4.Dot(rows[row + 1], point), Vector4.Dot(rows[row + 2], point));
            }
        }

        void Add(Shape form, Func<Vertex, Facing>? facing, Func<Vertex, (Vector3 Place, Vector3 Normal)> bend, Sitter one)
        {
            var from = form.Corners;
            int first = corners.Count;
            if (first + from.Count > MostCorners) return;
            foreach (var corner in from)
            {
                var (place, normal) = bend(corner);
                place = Vector3.Transform(place, one.Turn) + one.Place;
                byte high = (byte)Math.Clamp(place.Y * 8, 0, 255);
                var look = facing?.Invoke(corner);
                corners.Add(new Vertex
                {
                    Position = place, Normal = Vector3.Normalize(Vector3.Transform(normal, one.Turn)), Parameters = look?.Parameters ?? corner.Parameters,
                    Colour = (look?.Colour ?? corner.Colour) with { A = high },
                });
            }
            foreach (ushort i in form.Order) order.Add((ushort)(first + i));
        }
    }

    /// <summary>As the shader does it.</summary>
    /// <param name="isPlace">1 for a place, 0 for a direction.</param>
    static Vector3 Bend(in Vertex corner, Vector4[] rows, float isPlace)
    {
        Vector4 point = new(isPlace == 1 ? corner.Position : corner.Normal, isPlace), shares = new Vector4(corner.Colour.R, corner.Colour.G, corner.Colour.B, corner.Colour.A) / 255;
        Vector3 bent = default;
        for (int i = 0; i < 4; i++)
        {
            if (shares[i] == 0) continue;
            int row = (int)corner.Parameters[i] * 3;
            bent += shares[i] * new Vector3(Vector4.Dot(rows[row], point), Vector4.Dot(rows[row + 1], point), Vector4.Dot(rows[row + 2], point));
        }
        return bent;
    }

    static Facing[] LookOf(Sitter one)
    {
        Finishes finishes = new();
        PersonModel.Colour(finishes, one.Colours, one.Who.Person.Outfit);
        return [.. Enumerable.Range(0, Finishes.Most).Select(part => new Facing(Matter.Plain, Colour(one.Light * finishes.Of(part).Colour)))];
    }

    static Color Colour(Vector3 light)
    {
        return new(Byte(light.X), Byte(light.Y), Byte(light.Z), (byte)255);

        static byte Byte(float light) => (byte)Math.Clamp(255 * MathF.Pow(MathF.Max(light, 0), 1 / 2.2f), 0, 255);
    }

    /// <summary>The front of a face, as coarse as it is drawn.</summary>
    sealed class SkinSheet
    {
        readonly List<(Vector3 A, Vector3 B, Vector3 C)> front = [];
        readonly Vector3 middle;
        readonly float size;

        public SkinSheet(Shape form, Vector3 middle, float size)
        {
            (this.middle, this.size) = (middle, size);
            var corners = form.Corners;
            for (int i = 0; i < form.Order.Count; i += 3)
            {
                var (a, b, c) = (corners[form.Order[i]], corners[form.Order[i + 1]], corners[form.Order[i + 2]]);
                if (a.Texture.X == (int)BodySlot.Skin && MathF.Max(a.Position.Z, MathF.Max(b.Position.Z, c.Position.Z)) > middle.Z && Vector3.Distance(a.Position, middle) < 0.25f * size)
                    front.Add((a.Position, b.Position, c.Position));
            }
        }

        /// <param name="at">From the middle of the head, in head sizes.</param>
        public Vector3 At(Vector2 at, float over)
        {
            float x = middle.X + at.X * size, y = middle.Y + at.Y * size, z = middle.Z;
            foreach (var (a, b, c) in front)
            {
                float whole = Cross(a, b, c.X, c.Y), u = Cross(b, c, x, y) / whole, v = Cross(c, a, x, y) / whole;
                if (u >= 0 && v >= 0 && u + v <= 1) z = MathF.Max(z, u * a.Z + v * b.Z + (1 - u - v) * c.Z);
            }
            return new(x, y, z + over * size);

            static float Cross(Vector3 from, Vector3 to, float x, float y) => (to.X - from.X) * (y - from.Y) - (to.Y - from.Y) * (x - from.X);
        }
    }
}
