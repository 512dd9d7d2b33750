
using Quarv.Engine;
namespace Quarv.Content;

enum CarSlot
{
    Paint, SecondPaint, Trim, Gap, Chrome, Interior, LampBowl, HeadLamp, TailLamp, Beacon, Caliper, Rim, DarkRim, Tyre, Brake, Plate,
    /// Windows of the light form.
    DarkGlass,
    // Drawn last, blended.
    LampGlass, TailGlass, Glass,
}

/// <summary>The finished triangles of a car, sorted by material.</summary>
sealed class CarModel
{
    readonly Dictionary<CarSlot, Patch> half = [];

    public Dictionary<CarSlot, Patch> Parts { get; } = [];
    public int Triangles => Parts.Values.Sum(p => p.Triangles);

    public void Add(CarSlot slot, Patch patch) => Part(Parts, slot).Add(patch);

    /// <summary>Adds a right side; the left one follows when the model is closed.</summary>
    public void AddBothSides(CarSlot slot, Patch patch) => Part(half, slot).Add(patch);

    // Small bright parts catch the eye: they keep their round edges.
    static bool IsJewel(CarSlot slot) => slot is CarSlot.HeadLamp or CarSlot.TailLamp or CarSlot.Chrome;

    /// <summary>Thins the right side to its share of the triangles and mirrors it.</summary>
    public CarModel Close(int triangles, double allowed)
    {
        Take(half.Keys.Where(IsJewel).ToArray(), triangles / 20, MathF.Min((float)allowed, 0.0015f));
        Take(half.Keys.ToArray(), (triangles - Triangles) / 2, allowed);
        return this;

        void Take(CarSlot[] slots, int target, double error)
        {
            // Paint and glass mirror the sky and show every lost corner; dark parts do not.
            var thin = Simplifier.Thin([.. slots.Select(s => half[s])], target, error,
                i => slots[i] is CarSlot.Trim or CarSlot.Gap or CarSlot.Interior or CarSlot.LampBowl ? 0.12f : 1);
            for (int i = 0; i < slots.Length; i++)
            {
                Add(slots[i], thin[i]);
                Add(slots[i], thin[i].Mirrored());
                half.Remove(slots[i]);
            }
        }
    }

    static Patch Part(Dictionary<CarSlot, Patch> parts, CarSlot slot) => parts.TryGetValue(slot, out var part) ? part : parts[slot] = new();
}
