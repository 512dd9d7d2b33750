/*
 * Offers each roof part as an asset with the number of its row in one table. When such an asset is
 * built, it looks up the car it hangs on, lets the part's builder fill a fresh Load for that car's
 * roof, and shows the result in a full and a thinned shape. A builder sorts its surfaces into five
 * patches, and Look gives five finishes in the same order; that shared order is what ties colour
 * to shape.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What lies on roofs: antennas, signs, lamps, and loads on a rack that fits the car.</summary>
static partial class RoofForge
{
    /// <summary>
    /// These are positions both in Load.Patches and in the list from Look, so a new one needs an
    /// entry in each, at the same place.
    /// </summary>
    const int Main = 0, Dark = 1, Second = 2, Metal = 3, Shining = 4;

    /// <param name="First">Colour of what one sees first, as the two others.</param>
    sealed record Part(Action<Load> Build, uint First = 0x15171A, uint Other = 0xF2F2EE, uint Light = 0);

    /// <summary>
    /// The position is the number in the asset's name, so inserting a part before others renumbers
    /// those behind it.
    /// </summary>
    static readonly Part[] parts =
    [
        new(Fin), new(Whip), new(Scoop), new(Sign, 0xF5B90A, Light: 0xFFD04A), new(Lamps, Light: 0xFFF2D0), new(Box, 0x101214), new(Bicycle, 0xD8262B, 0x14161A),
        new(Boards, 0x2FB3B0, 0xF4EBD6), new(Skis, 0xE23A2E, 0x2A5FC4), new(Ladder, 0xC9CDD2), new(Spare), new(Cases, 0x8A5A32, 0xC29A5B),
        new(Kayak, 0xF2A413), new(Tent, 0x4F6B45, 0xD9CBA3), new(Canisters, 0x5B6B3A, 0xB3261E), new(Bow, 0xC4142B), new(Key, 0xD9A62E), new(Basket),
    ];

    /// <summary>
    /// The key needs the car as well as the number, since a part takes its heights and lengths from
    /// the roof.
    /// </summary>
    static readonly MadeOnce<(string Car, int Number), Shape> lighter = new(part => PartForms.Thinned(Patches(part.Number, Perch.Of(part.Car))));

    public static int Count => parts.Length;

    public static void Fill()
    {
        for (int i = 0; i < parts.Length; i++)
        {
            // The copy matters: the lambda runs later, and would otherwise see i after the loop,
            // past the end of the table.
            int number = i;
            Assets.Add($"CarRoof/{number}", place => Build(place, number));
        }
    }

    static void Build(SceneObject place, int number)
    {
        // The place must already hang below a CarCustomization here, as its car decides the shape.
        string car = place.GetAbove<CarCustomization>()!.currentCarName;
        Finishes finishes = new();
        foreach (var (row, finish) in Look(number).Index()) finishes.Set(row, finish);
        PartForms.Show(place, Shape(number, Perch.Of(car)), lighter[(car, number)], finishes);
    }

    /// <summary>In the order of their numbers above.</summary>
    public static IReadOnlyList<Finish> Look(int number)
    {
        var part = parts[number];
        return [new(Colour(part.First), 0.8f), new(new(0.012f), 0.2f), new(Colour(part.Other), 0.5f), new(new(0.45f), 0.6f, 0.8f, 0.2f),
            new(Colour(part.Light) * 0.6f, 1, Glow: Colour(part.Light) * 0.9f)];
    }

    /// <summary>
    /// The colour is 0xRRGGBB with nothing above it: 0xF5B90A gives 245, 185 and 10, each divided
    /// by 255.
    /// </summary>
    public static Vector3 Colour(uint rgb) => Lacquer.ToLight(new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, 1));

    public static Shape Shape(int number, Perch perch) => PartForms.Joined(Patches(number, perch));

    static Patch[] Patches(int number, Perch perch)
    {
        Load load = new(perch);
        parts[number].Build(load);
        return load.Patches;
    }

    /// <summary>What a part is built from, on one roof.</summary>
    sealed class Load(Perch perch)
    {
        public readonly Patch[] Patches = [new(), new(), new(), new(), new()];

        /// <summary>The middle of the roof, and how much room there is on it.</summary>
        public float Middle => (perch.RoofFront + perch.RoofBack) / 2;
        public float Long => perch.RoofLength;
        public float Half => perch.RoofHalf;

        /// <summary>
        /// Takes the height at this very point, so a row of points follows the curve; a negative
        /// over sinks into the roof.
        /// </summary>
        public Vector3 On(float x, float z, float over = 0) => new(x, perch.HeightAt(x, z) + over, z);
        /// <summary>
        /// 0 is the back and 1 the front.
        /// </summary>
        public float Along(float share) => float.Lerp(perch.RoofBack, perch.RoofFront, share);

        public void Add(int of, Patch patch) => Patches[of].Add(patch);

        /// <summary>Two bars on four feet; tells how high a load lies on them.</summary>
        public float Rack(float from = 0.24f, float to = 0.74f)
        {
            // The higher of the two places counts, so both bars are level and clear the roof:
            // heights of 1.30 and 1.28 put them at 1.365.
            float high = MathF.Max(perch.HeightAt(0, Along(from)), perch.HeightAt(0, Along(to))) + 0.065f, x = Half * 0.84f;
            foreach (float z in (ReadOnlySpan<float>)[Along(from), Along(to)])
            {
                Add(Dark, Solids.Box(new(0, high, z), new(x * 2 + 0.06f, 0.022f, 0.055f), 0.008f));
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    float low = perch.HeightAt(side * x, z) - 0.012f;
                    Add(Dark, Solids.Box(new(side * x, (low + high) / 2, z), new(0.045f, high - low, 0.09f), 0.012f));
                }
            }
            // The bar's top is 0.011 over its centre, so loads start 1 mm above it.
            return high + 0.012f;
        }
    }
}
