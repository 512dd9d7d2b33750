using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// Tells a dented car what belongs together: hood and boot lid, which fold as a whole, and the lamps. A corner carries how far from the hinge
/// it lies and how long its lid is (less than 0 for the boot), and as its colour whether it is in a lamp.
/// </summary>
sealed class CarPanels(CarShape car, BodyForm body, CabinForm cabin, Vector3 origin)
{
    const float InLamp = 0.01f;

    public void Fold(Shape shape, CarSlot[] slots)
    {
        uint parts = 0;
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] is not (CarSlot.Interior or CarSlot.Lining or CarSlot.Gap or CarSlot.Tyre)) parts |= 1u << i;
        SheetMetal.Mark(shape, parts, corners => Mark(corners, slots));
    }

    void Mark(List<Vertex> corners, CarSlot[] slots)
    {
        CarLeaves leaves = new(car, body, cabin);
        Leaf? hood = leaves.All.FirstOrDefault(leaf => leaf.Name == "Hood"), boot = leaves.LidIsDeck ? leaves.All.FirstOrDefault(leaf => leaf.Name == "Boot") : null;
        float front = body.TopOutline.Front;
        var all = CollectionsMarshal.AsSpan(corners);
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref var corner in all)
        {
            var place = corner.Position + origin;
            float from = 0, length = 0;
            if (hood is not null && place.Z > hood.Hinge.Z - 0.1f)
                (from, length) = ((place.Z - hood.Hinge.Z) / (front - hood.Hinge.Z), hood.Inside(place) < 0 ? front - hood.Hinge.Z : 0);
            else if (boot is not null && place.Z < boot.Hinge.Z + 0.1f)
                (from, length) = ((boot.Hinge.Z - place.Z) / (boot.Hinge.Z - car.Tail), boot.Inside(place) < 0 ? car.Tail - boot.Hinge.Z : 0);
            corner.Parameters = corner.Parameters with { Z = from, W = length };
            if (SlotOf(corner) is not (CarSlot.LampBowl or CarSlot.HeadLamp or CarSlot.Blinker or CarSlot.BlinkerLeft or CarSlot.LampGlass or CarSlot.TailLens or CarSlot.TailLamp
                or CarSlot.BrakeLamp or CarSlot.Reverse or CarSlot.TailBlinker or CarSlot.TailBlinkerLeft)) continue;
            corner.Colour = new(255, 0, 0, 0);
            if (place.Z < car.FrontAxle) continue;
            (low, high) = (Vector3.Min(low, Right(place)), Vector3.Max(high, Right(place)));
        }
        // The bright cups in it are of the same stuff as the grille.
        foreach (ref var corner in all)
            if (SlotOf(corner) == CarSlot.Chrome && Right(corner.Position + origin) is var place && Vector3.Clamp(place, low + new Vector3(InLamp), high - new Vector3(InLamp)) == place)
                corner.Colour = new(255, 0, 0, 0);

        CarSlot SlotOf(in Vertex corner) => slots[(int)(corner.Texture.X + 0.5f)];
    }

    static Vector3 Right(Vector3 place) => place with { X = MathF.Abs(place.X) };
}
