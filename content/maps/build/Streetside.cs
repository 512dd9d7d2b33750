using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>All that stands along the roads, spaced by fixed distances from each strip's start.</summary>
public sealed class Streetside(CityMesh mesh, RoadNetwork network, Greenery greenery, Vehicles vehicles, People people, Random dice)
{
    const float TreeSpacing = 9, LampSpacing = 27, FromKerb = 0.9f;

    static readonly Facing Pole = Facing.Plain(0x3A4046, 0.15f);
    static readonly Vector3 Warm = new(1, 0.72f, 0.42f);

    public List<Lamp> Lamps { get; } = [];

    public void Build()
    {
        foreach (var strip in network.Strips)
        {
            if (strip.Edge.Kind == RoadKind.Motorway) Motorway(strip);
            else if (strip.Edge.Kind == RoadKind.Runway) { Row(strip, 10, 40, (p, _, _) => new PropPen(mesh, p).Lathe(0, 0, 8, Facing.Plain(0xF08030, 0.2f, 3), (0.25f, 0), (0.2f, 0.5f), (0, 0.6f))); continue; }
            else if (strip.Edge.Kind >= RoadKind.Alley) Lantern(strip);
            else if (strip.Edge.Over == Over.Ground) Furniture(strip);
            else Row(strip, 14, LampSpacing, (p, side, forward) => StreetLamp(p, side, forward, strip));
            if (strip.Parking) ParkedCars(strip);
            Traffic(strip);
            if (strip.Start == Control.Lights) Signals(strip, 0);
            if (strip.End == Control.Lights) Signals(strip, strip.Length);
            Signs(strip);
        }
    }

    /// <summary>Guard rails, tall lamps and no one on foot.</summary>
    void Motorway(Strip strip)
    {
        var rail = Facing.Plain(0xAEB6BA, 0.35f);
        Row(strip, 2, 4, (p, side, forward) =>
        {
            var pen = new PropPen(mesh, p - side * 0.2f, MathF.Atan2(forward.X, forward.Z));
            pen.Box(0, 0, 0, 0.12f, 0.75f, 0.12f, rail);
            pen.Box(0, 0.45f, 0, 0.08f, 0.32f, 4.05f, rail);
        });
        Row(strip, 12, 42, (p, side, forward) => StreetLamp(p + side * 0.5f, side, forward, strip));
        for (float s = 18; s < strip.Length - 16; s += 14) greenery.Tree(mesh.On(strip.At(s, 0).Position, RoadSizes.KerbHeight), 3.2f, TreeKind.Plane);
    }

    /// <summary>Narrow lanes have lamps on one side, people, and now and then a tub with a small tree.</summary>
    void Lantern(Strip strip)
    {
        float beside = strip.HalfWidth + RoadSizes.PavementOf(strip.Edge.Kind) - 0.45f;
        for (float s = 6; s < strip.Length - 4; s += 19)
        {
            var (p, forward) = strip.At(s, beside);
            Vector3 foot = mesh.On(p, RoadSizes.KerbHeight), side = new(forward.Y, 0, -forward.X), ahead = new(forward.X, 0, forward.Y);
            StreetLamp(foot, side, ahead, strip);
            var across = mesh.On(strip.At(s + 6, -beside).Position, RoadSizes.KerbHeight);
            if (dice.Next(3) == 0) { new PropPen(mesh, across).Lathe(0, 0, 8, Facing.Plain(0x8C5A41), (0.4f, 0), (0.5f, 0.6f), (0, 0.6f)); greenery.Tree(across, 2.6f); }
            else if (dice.Next(2) == 0) people.Person(across, MathF.Atan2(forward.X, forward.Y));
        }
    }

    void Furniture(Strip strip)
    {
        float beside = strip.HalfWidth + 12;
        bool coast = strip.Edge.Kind == RoadKind.Avenue && ((int[])[-1, 1]).Any(side => network.StyleAt(strip.At(strip.Length / 2, side * beside).Position) == BlockStyle.Promenade);
        // Each quarter has its own trees.
        var quarter = network.StyleAt(strip.At(strip.Length / 2, beside).Position);
        bool bare = quarter is BlockStyle.DarkPort or BlockStyle.Dock or BlockStyle.Harbour;
        coast |= quarter == BlockStyle.Hotels;
        var kind = quarter switch { BlockStyle.Towers => TreeKind.Cypress, BlockStyle.Villas or BlockStyle.Wood => TreeKind.Pine, _ => TreeKind.Plane };
        Row(strip, 6, TreeSpacing, (p, side, _) =>
        {
            if (bare || dice.NextSingle() < 0.12f || (strip.Parking && dice.NextSingle() < 0.35f)) return;
            if (coast) greenery.Palm(p, 7 + 2 * dice.NextSingle()); else greenery.Tree(p, 5.5f + 2 * dice.NextSingle(), kind);
            new PropPen(mesh, p).Box(0, 0, 0, 1.3f, 0.03f, 1.3f, Facing.Plain(0x5C4A38));
        });
        for (float s = 15; (strip.Edge.Leads || !bare) && RoadSizes.Median(strip.Edge) > 0 && s < strip.Length - 13; s += 11)
        {
            var middle = mesh.On(strip.At(s, 0).Position, RoadSizes.KerbHeight);
            if (strip.Edge.Leads) Hedge(strip, s);
            else if (coast) greenery.Palm(middle, 8 + 2 * dice.NextSingle()); else greenery.Tree(middle, 6.5f + 1.5f * dice.NextSingle(), kind);
        }
        Row(strip, 10.5f, LampSpacing, (p, side, forward) => StreetLamp(p, side, forward, strip));
        Row(strip, 4, 11, (p, side, forward) =>
        {
            if (dice.NextSingle() < 0.55f) return;
            var walk = p + side * (0.7f + 1.3f * dice.NextSingle()) + forward * 7 * dice.NextSingle();
            people.Person(walk, MathF.Atan2(forward.X, forward.Z) + (dice.Next(2) == 0 ? 0 : MathF.PI));
        });
        Row(strip, 15, 36, (p, side, forward) =>
        {
            float heading = MathF.Atan2(-side.X, -side.Z);
            var pen = new PropPen(mesh, p + side * 0.2f, heading);
            if (dice.Next(2) == 0)
            {
                foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.75f]) pen.Box(x, 0, 0, 0.06f, 0.42f, 0.45f, Pole);
                for (int i = 0; i < 4; i++) pen.Box(0, 0.42f, -0.2f + i * 0.13f, 1.8f, 0.04f, 0.1f, Facing.Plain(0x9A6C42));
                for (int i = 0; i < 2; i++) pen.Box(0, 0.6f + i * 0.15f, -0.27f, 1.8f, 0.1f, 0.04f, Facing.Plain(0x9A6C42));
            }
            else pen.Lathe(0, 0, 10, Facing.Plain(0x3F5F4F), (0.2f, 0), (0.24f, 0.8f), (0.26f, 0.85f), (0.1f, 1f), (0, 1f));
        });
    }

    void Hedge(Strip strip, float along)
    {
        int green = dice.Next(2) == 0 ? 0x3F5A30 : 0x486336;
        for (float s = along - 4; s < along + 4; s += 2)
        {
            var (p, forward) = strip.At(s, 0);
            new PropPen(mesh, mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(forward.X, forward.Y)).Box(0, 0, 0, 0.95f, 0.62f, 2.02f, new Facing(Matter.Grass, Facing.Rgb(green)), 0.86f);
        }
    }

    /// <summary>Calls <paramref name="place"/> on both pavements, the left side half a step behind the right.</summary>
    void Row(Strip strip, float start, float spacing, Action<Vector3, Vector3, Vector3> place)
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = start + (side < 0 ? spacing / 2 : 0); s < strip.Length - 3; s += spacing)
            {
                var (p, forward) = strip.At(s, side * (strip.HalfWidth + FromKerb));
                if (strip.Edge.Over != Over.Deck && network.IsUnderDeck(p)) continue;
                place(mesh.On(p, RoadSizes.KerbHeight + Bridges.Height(strip, s)), new Vector3(forward.Y, 0, -forward.X) * side, new(forward.X, 0, forward.Y));
            }
    }

    void StreetLamp(Vector3 foot, Vector3 side, Vector3 forward, Strip strip)
    {
        bool wide = strip.Edge.Kind <= RoadKind.Avenue, narrow = strip.Edge.Kind >= RoadKind.Alley;
        float height = wide ? 8.5f : narrow ? 4.2f : 6.5f, arm = wide ? 2.2f : narrow ? 0.5f : 1.3f;
        var pen = new PropPen(mesh, foot, MathF.Atan2(-side.X, -side.Z));
        pen.Lathe(0, 0, 7, Pole, (0.14f, 0), (0.13f, 0.9f), (0.075f, 1), (0.05f, height));
        pen.Bar(new(0, height - 0.1f, 0), new(0, height + 0.15f, arm), 0.07f, Pole);
        pen.Box(0, height + 0.1f, arm + 0.2f, 0.26f, 0.1f, 0.75f, Pole, 0.6f, 0.8f);
        pen.Box(0, height + 0.05f, arm + 0.2f, 0.2f, 0.05f, 0.6f, Facing.Plain(0xFFE6BC, 0, 5), bottom: true);
        Lamps.Add(new Lamp(pen.At(0, height, arm + 0.2f), Warm, height));
    }

    void ParkedCars(Strip strip)
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (float s = 12; s < strip.Length - 12; s += 6)
                if (dice.NextSingle() < 0.62f)
                {
                    var (p, forward) = strip.At(s, side * (strip.HalfWidth - RoadSizes.ParkingLane / 2 + 0.08f));
                    vehicles.Car(mesh.On(p, 0), MathF.Atan2(forward.X, forward.Y) + (side > 0 ? 0 : MathF.PI));
                }
    }

    void Traffic(Strip strip)
    {
        if (strip.Edge.Kind == RoadKind.Lane && dice.Next(3) > 0) return;
        float lane = strip.Edge.Kind switch { <= RoadKind.Avenue => 3.4f, RoadKind.Street => 3.2f, _ => 2.7f };
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (int i = 0; i < strip.Edge.LanesForth; i++)
                for (float s = 15 + 45 * dice.NextSingle(); s < strip.Length - 8; s += 30 + 60 * dice.NextSingle())
                {
                    var (p, forward) = strip.At(s, side * (RoadSizes.Median(strip.Edge) + lane * (i + 0.5f)));
                    vehicles.Car(mesh.On(p, Bridges.Height(strip, s)), MathF.Atan2(forward.X, forward.Y) + (side > 0 ? 0 : MathF.PI), true);
                }
    }

    /// <summary>Round and square signs for whoever drives with the pavement on the right.</summary>
    void Signs(Strip strip)
    {
        if (strip.Length < 25 || strip.Edge.Kind is RoadKind.Lane or RoadKind.Alley) return;
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            float begin = side > 0 ? 9 : strip.Length - 9;
            Post(strip, begin, side, pen =>
            {
                pen.Board(0, 2.2f, -0.05f, 0.62f, 0.62f, Picture(5), round: true);
                if (strip.Parking) pen.Board(0, 1.6f, -0.05f, 0.5f, 0.5f, Picture(7));
            });
            if (side > 0 ? strip.CrossingAtEnd : strip.CrossingAtStart)
                Post(strip, strip.Length / 2 + side * (strip.Length / 2 - 7.5f), side, pen => pen.Board(0, 2.2f, -0.05f, 0.62f, 0.62f, Picture(6)));
            if (strip.Edge.Kind == RoadKind.Avenue && strip.Length > 75 && strip.Edge.Over == Over.Ground && dice.Next(3) == 0)
                Gantry(strip, strip.Length / 2 + side * (strip.Length / 2 - 26), side);
        }
    }

    static Facing Picture(int variant) => Facing.Picture(CellRow.Ground, variant, Raylib_cs.Color.White);

    PropPen PenBeside(Strip strip, float along, int side)
    {
        var (p, forward) = strip.At(along, side * (strip.HalfWidth + 0.45f));
        return new PropPen(mesh, mesh.On(p, RoadSizes.KerbHeight + Bridges.Height(strip, along)), MathF.Atan2(forward.X * side, forward.Y * side));
    }

    void Post(Strip strip, float along, int side, Action<PropPen> boards)
    {
        var pen = PenBeside(strip, along, side);
        pen.Lathe(0, 0, 5, Facing.Plain(0x8E9498, 0.2f), (0.035f, 0), (0.035f, 2.85f));
        boards(pen);
    }

    void Gantry(Strip strip, float along, int side)
    {
        var pen = PenBeside(strip, along, side);
        pen.Lathe(0, 0, 8, Pole, (0.16f, 0), (0.12f, 6.6f));
        pen.Bar(new(0, 6.2f, 0), new(-5.6f, 6.2f, 0), 0.14f, Pole);
        for (int i = 0; i < 2; i++)
        {
            pen.Box(-3.7f, 5.1f + i * 0.92f, 0.03f, 3.5f, 0.88f, 0.05f, Pole);
            pen.Board(-3.7f, 5.1f + i * 0.92f, -0.1f, 3.5f, 0.88f, Facing.Picture(CellRow.Sign, 28 + (i * 2 + dice.Next(2)), Raylib_cs.Color.White, 1));
        }
    }

    void Signals(Strip strip, float at)
    {
        bool end = at > 0;
        var (p, forward) = strip.At(end ? at - 0.3f : 0.3f, (end ? 1 : -1) * (strip.HalfWidth + 0.5f));
        if (!end) forward = -forward;
        var pen = new PropPen(mesh, mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(forward.X, forward.Y));
        pen.Lathe(0, 0, 7, Pole, (0.09f, 0), (0.06f, 5.2f));
        pen.Bar(new(0, 5.1f, 0), new(-3.2f, 5.3f, 0), 0.09f, Pole);
        bool green = MathF.Abs(forward.X) > 0.7f;
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(0.2f, 2.4f), (-3.2f, 4.85f)])
        {
            pen.Box(x, y, 0, 0.3f, 0.9f, 0.22f, Facing.Plain(0x1B1D1F));
            for (int i = 0; i < 3; i++)
            {
                bool on = i == (green ? 0 : 2);
                int colour = i switch { 0 => on ? 0x35E07A : 0x123D22, 1 => 0x46360E, _ => on ? 0xFF3B25 : 0x45120C };
                pen.Box(x, y + 0.07f + i * 0.28f, -0.13f, 0.19f, 0.19f, 0.05f, Facing.Plain(colour, 0, on ? 4 : 0));
            }
        }
    }
}
