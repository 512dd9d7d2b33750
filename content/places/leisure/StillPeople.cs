using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Somebody who keeps his place.</summary>
/// <param name="Does">His stance at a time in seconds.</param>
/// <param name="Heading">In degrees.</param>
sealed record Sitter(PersonModel Who, Palette Colours, Func<float, Stance> Does, Vector3 Place, float Heading)
{
    /// <summary>Holds up a phone that shines.</summary>
    public bool Shines { get; init; }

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
            PersonPoser poser = new(one.Who.Bones);
            poser.Take(one.Does(0));
            var look = LookOf(one);
            Add(forms[i], corner => look[(int)corner.Texture.X], corner => (Bend(corner, poser.Pose.Rows, 1), Bend(corner, poser.Pose.Rows, 0)), one);
            if (!one.Shines) continue;
            var hand = poser.Pose.Places[PersonSkeleton.Arm(1, 2)] + new Vector3(0, 0.12f, 0);
            Add(phone.Value, null, corner => (corner.Position + hand, corner.Normal), one);
        }
        return new(corners, order);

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
                corners.Add(new Vertex
                {
                    Position = place, Normal = Vector3.Normalize(Vector3.Transform(normal, one.Turn)), Parameters = facing?.Invoke(corner).Parameters ?? corner.Parameters,
                    Colour = (facing?.Invoke(corner).Colour ?? corner.Colour) with { A = high },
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
        return [.. Enumerable.Range(0, Finishes.Most).Select(part => new Facing(Matter.Plain, Colour(finishes.Of(part).Colour)))];

        static Color Colour(Vector3 light) => new(Byte(light.X), Byte(light.Y), Byte(light.Z), (byte)255);
        static byte Byte(float light) => (byte)Math.Clamp(255 * MathF.Pow(MathF.Max(light, 0), 1 / 2.2f), 0, 255);
    }
}
