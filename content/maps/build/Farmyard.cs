using System.Numerics;

namespace Quarv.Content;

/// <summary>A house out of town with all that people need there: a way from the road, a yard before the door, a garden within a hedge, and a shed.</summary>
/// <param name="along">Metres along the road to the house, and out from its edge.</param>
/// <param name="gate">Where its way leaves the road, in metres along it from the house.</param>
sealed class Farmyard(Site site, Strip strip, int side, float along, float out_, float gate, Random dice)
{
    const float Half = 13, Back = 11, Front = 12, Piece = 2.4f;

    readonly LooseGround ground = new(site, strip, side, along);

    public void Build(int walls)
    {
        // The hedge leaves room for the way, which comes in at the front.
        float door = Math.Clamp(gate, -5, 5);
        List<(Vector2, float)> taken = [(ground.At(new(0, out_)), 1.5f * Half)];
        for (float y = 1; y < out_ - Front; y += 2) taken.Add((ground.At(new(float.Lerp(gate, door, y / (out_ - Front)), y)), 2.3f));
        site.Props.ClearYards(taken);
        site.Yards.AddRange(taken);
        ground.Way(1.4f, new(gate, -1), new(gate, 6), new(door, out_ - Front), new(door, out_ - 9));
        ground.Lay(new(new(-9, out_ - Front + 1), new(9, out_ - 4)), 1.2f, p => Yard(p - new Vector2(0, out_ - 8.5f)));
        var inwards = Vector2.Normalize(ground.At(new(0, out_ + 1)) - ground.At(new(0, out_)));
        float heading = MathF.Atan2(inwards.X, inwards.Y);
        site.Props.Add(FarmThings.Home, On(0, 1.5f, -0.1f), heading, tint: walls);
        site.Props.Add(YardThings.Shed, On(9.5f, 7), heading);
        site.Props.Add(CountryThings.Logs, On(-9.6f, 3.5f), heading);
        if (dice.Next(3) > 0) site.Props.Add(YardThings.Vegetables, On(-8, 8), heading);
        site.Props.Add(YardThings.Washing, On(3, 9), heading + MathF.PI / 2);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-10.5f, -9), (10.5f, -6), (-4, 9), (11, 1)])
            if (dice.Next(4) > 0) site.Props.Plant(x > 10.6f || dice.Next(3) == 0 ? TreeKind.Orange : TreeKind.Plane, On(x, y), dice.Next(3) == 0 ? 8 : 4.5f + dice.NextSingle(), dice);
        Hedge(door);
    }

    /// <summary>A round yard, wider along the house.</summary>
    static float Yard(Vector2 p) => (p / new Vector2(1.7f, 1)).Length() * 1.15f - 4.2f;

    Vector3 On(float x, float y, float above = 0) => site.Mesh.On(ground.At(new(x, out_ + y)), RoadSizes.KerbHeight + above);

    void Hedge(float door)
    {
        const float open = 3;
        bool isFence = dice.Next(3) == 0;
        Vector2[] corners = [new(-Half, -Front), new(-Half, Back), new(Half, Back), new(Half, -Front), new(-Half, -Front)];
        for (int i = 1; i < corners.Length; i++)
        {
            int parts = (int)MathF.Round(Vector2.Distance(corners[i - 1], corners[i]) / Piece);
            for (int k = 0; k < parts; k++)
            {
                Vector2 a = Vector2.Lerp(corners[i - 1], corners[i], k / (float)parts), b = Vector2.Lerp(corners[i - 1], corners[i], (k + 1f) / parts);
                if (i == corners.Length - 1 && MathF.Abs((a.X + b.X) / 2 - door) < open) continue;
                if (isFence) site.Props.Row(CountryThings.Paddock, On(a.X, a.Y), On(b.X, b.Y), Piece); else site.Props.Row(Fences.Hedge, On(a.X, a.Y), On(b.X, b.Y), Piece, 0x55733F);
            }
        }
    }
}
