using Quarv.Engine;

namespace Quarv.Content;

/// The finished triangles of a car, sorted by material.
sealed class CarModel
{
    readonly Dictionary<CarSlot, Patch> half = [];

    public Dictionary<CarSlot, Patch> Parts { get; } = [];
    public int Triangles => Parts.Values.Sum(p => p.Triangles);

    public void Add(CarSlot slot, Patch patch) => Part(Parts, slot).Add(patch);

    /// Adds a right side; the left one follows when the model is closed.
    public void AddBothSides(CarSlot slot, Patch patch) => Part(half, slot).Add(patch);

    // Small bright parts catch the eye: they keep their round edges.
    static bool IsJewel(CarSlot slot) => slot is CarSlot.HeadLamp or CarSlot.TailLamp or CarSlot.BrakeLamp or CarSlot.Chrome or CarSlot.Reverse or CarSlot.Blinker or CarSlot.TailBlinker;

    static CarSlot OnTheLeft(CarSlot slot) => slot switch { CarSlot.Blinker => CarSlot.BlinkerLeft, CarSlot.TailBlinker => CarSlot.TailBlinkerLeft, _ => slot };

    /// Thins what has no other half.
    public CarModel Reduced(int triangles, double allowed)
    {
        CarModel reduced = new();
        CarSlot[] slots = [.. Parts.Keys];
        Patch[] thin = Simplifier.Thin([.. Parts.Values], triangles, allowed);
        for (int i = 0; i < slots.Length; i++) reduced.Add(slots[i], thin[i]);
        return reduced;
    }

    /// Without the lines that are too fine to be seen from farther off.
    public CarModel Plain()
    {
        CarModel plain = new();
        foreach (var (slot, patch) in Parts) plain.Add(slot, patch);
        foreach (var (slot, patch) in half) plain.AddBothSides(slot == CarSlot.Seam ? CarSlot.Paint : slot, patch);
        return plain;
    }

    /// With fewer triangles, and the left side added.
    public CarModel Closed(int triangles, double allowed)
    {
        CarModel whole = Thinned(triangles, allowed);
        foreach (var (slot, patch) in whole.half)
        {
            whole.Add(slot, patch);
            whole.Add(OnTheLeft(slot), patch.Mirrored());
        }
        whole.half.Clear();
        return whole;
    }

    /// Leaves the right side open, for a still lighter form.
    public CarModel Thinned(int triangles, double allowed)
    {
        CarModel thinned = new();
        foreach (var (slot, patch) in Parts) thinned.Add(slot, patch);
        int jewels = triangles / 32;
        Take([.. half.Keys.Where(IsJewel)], jewels, MathF.Min((float)allowed, 0.0015f));
        Take([.. half.Keys.Where(slot => !IsJewel(slot))], (triangles - Triangles) / 2 - thinned.half.Values.Sum(p => p.Triangles), allowed);
        return thinned;

        void Take(CarSlot[] slots, int target, double error)
        {
            // Paint and glass mirror the sky and show every lost corner; dark parts do not.
            Patch[] thin = Simplifier.Thin([.. slots.Select(slot => half[slot])], target, error,
                i => slots[i] is CarSlot.Trim or CarSlot.Gap or CarSlot.Seam or CarSlot.Interior or CarSlot.Lining or CarSlot.LampBowl ? 0.12f : 1);
            for (int i = 0; i < slots.Length; i++) thinned.AddBothSides(slots[i], thin[i]);
        }
    }

    static Patch Part(Dictionary<CarSlot, Patch> parts, CarSlot slot) => parts.TryGetValue(slot, out Patch? part) ? part : parts[slot] = new();
}
