using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Parts are built onto each car: none may float over it or vanish in it.</summary>
public class PartFitTests
{
    /// <summary>Metres: a cell of the map of heights, how far a foot may hang over the skin, and how deep it may reach into it.</summary>
    const float Cell = 0.03f, Gap = 0.02f, Deep = 0.15f;

    /// <summary>Half the cells across and along.</summary>
    const int Wide = 48, Long = 140;

    [Fact]
    public void Every_spoiler_and_roof_part_stands_on_every_car()
    {
        ConcurrentBag<string> loose = [];
        CarList.All.AtOnce(row =>
        {
            var perch = Perch.Of(row.Id);
            var skin = Skin(row);
            for (int i = 0; i < SpoilerForge.Count && perch.TakesSpoilers; i++)
                if (!Stands(SpoilerForge.Shape(i, perch), skin, both: true)) loose.Add($"{row.Id} spoiler {i}");
            for (int i = 0; i < RoofForge.Count && perch.TakesRoofParts; i++)
                if (!Stands(RoofForge.Shape(i, perch), skin, both: false)) loose.Add($"{row.Id} roof {i}");
        });
        Assert.True(loose.IsEmpty, $"{loose.Count}: {string.Join(", ", loose.Order().Take(40))}");
    }

    [Theory, InlineData("m5"), InlineData("r8cabrio"), InlineData("formulacar"), InlineData("snowmobile")]
    public void A_light_bar_stands_on_the_car_also_where_there_is_no_roof(string id)
    {
        var place = CarExtras.PlaceOfBar(CarForms.Get(id));
        Assert.InRange(place.Y - Skin(CarList.Find(id))[Across(place.X), Along(place.Z)], -Gap * 2, Gap * 2);
    }

    /// <param name="both">It must do so on the left and on the right.</param>
    static bool Stands(Shape part, float[,] skin, bool both)
    {
        bool Touches(Func<Vertex, bool> side) => part.Corners.Where(side).Any(corner =>
            corner.Position.Y - skin[Across(corner.Position.X), Along(corner.Position.Z)] is > -Deep and < Gap);
        return both ? Touches(corner => corner.Position.X > 0.05f) && Touches(corner => corner.Position.X < -0.05f) : Touches(_ => true);
    }

    static int Across(float x) => Math.Clamp((int)MathF.Floor(x / Cell) + Wide, 0, 2 * Wide - 1);
    static int Along(float z) => Math.Clamp((int)MathF.Floor(z / Cell) + Long, 0, 2 * Long - 1);

    /// <summary>The height of what one would touch from above, on the car as it is built.</summary>
    static float[,] Skin(CarRow row)
    {
        var car = Content.Shapes.Of(row);
        Vector3 origin = new(0, CarDrive.RootHeight, (car.Nose + car.End) / 2);
        var skin = new float[2 * Wide, 2 * Long];
        for (int x = 0; x < 2 * Wide; x++)
            for (int z = 0; z < 2 * Long; z++) skin[x, z] = -9;
        foreach (var (_, patch) in CarBuilder.Build(car, false).Closed().All)
            for (int i = 0; i < patch.Points.Count; i += 3)
                Cover(skin, patch.Points[i].Position - origin, patch.Points[i + 1].Position - origin, patch.Points[i + 2].Position - origin);
        return skin;
    }

    static void Cover(float[,] skin, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 low = Vector3.Min(a, Vector3.Min(b, c)), high = Vector3.Max(a, Vector3.Max(b, c));
        float area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
        if (MathF.Abs(area) < 1e-9f) return;
        for (int x = Across(low.X); x <= Across(high.X); x++)
            for (int z = Along(low.Z); z <= Along(high.Z); z++)
            {
                float px = (x - Wide + 0.5f) * Cell, pz = (z - Long + 0.5f) * Cell;
                float u = ((px - a.X) * (c.Z - a.Z) - (c.X - a.X) * (pz - a.Z)) / area, v = ((b.X - a.X) * (pz - a.Z) - (px - a.X) * (b.Z - a.Z)) / area;
                if (u >= 0 && v >= 0 && u + v <= 1) skin[x, z] = MathF.Max(skin[x, z], a.Y + u * (b.Y - a.Y) + v * (c.Y - a.Y));
            }
    }
}
