using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hands for whoever stands across the street: as coarse as a mitten would be, but with fingers.</summary>
static class CoarseHands
{
    const int Round = 4;

    /// <param name="room">Gloves are so much thicker, in hand sizes.</param>
    public static Patch Build(PersonForm form, float room) => Hand(form, room, false).Mirrored().Add(Hand(form, room, form.HoldsCup));

    /// <summary>The right one.</summary>
    static Patch Hand(PersonForm form, float room, bool isRound)
    {
        Patch hand = new();
        // Across the palm, along the hand, towards the thumb.
        AddLimb(hand, Vector3.UnitZ, (new(0, -0.060f, 0), 0.016f, 0.017f), (new(0, 0.020f, 0), 0.019f, 0.036f), (new(0, 0.092f, 0), 0.013f, 0.040f));
        for (int i = 0; i < 4; i++)
        {
            float z = 0.0295f - i * 0.0197f, length = i switch { 0 => 0.066f, 1 => 0.076f, 2 => 0.070f, _ => 0.054f }, bent = isRound ? 0.026f : 0.012f + 0.003f * i;
            // Spread a little, or they would melt into one.
            Vector3 knuckle = new(0.002f, 0.084f - 0.004f * i, z), bend = knuckle + new Vector3(bent, length * 0.52f, 0.18f * z), tip = bend + new Vector3(bent * 1.6f, length * 0.42f, 0.18f * z);
            AddLimb(hand, Vector3.UnitZ, (knuckle, 0.0115f, 0.0100f), (bend, 0.0105f, 0.0088f), (tip, 0.0060f, 0.0050f));
        }
        AddLimb(hand, Vector3.UnitX, (new(0.006f, 0.018f, 0.024f), 0.015f, 0.016f), (new(0.012f, 0.060f, 0.048f), 0.012f, 0.012f), (new(0.016f, 0.090f, 0.044f), 0.007f, 0.007f));
        var wrist = form.Bones[PersonSkeleton.Arm(1, 2)];
        return hand.Map(p => new(wrist + PersonSkeleton.FromHand(p.Position) * form.Bones.HandSize, PersonSkeleton.FromHand(p.Normal)));

        void AddLimb(Patch patch, Vector3 aside, params ReadOnlySpan<(Vector3 At, float Deep, float Wide)> rings)
        {
            for (int i = 0; i + 1 < rings.Length; i++)
            {
                var (from, to) = (rings[i], rings[i + 1]);
                for (int k = 0; k < Round; k++) patch.Quad(On(from, k), On(from, k + 1), On(to, k + 1), On(to, k));
            }
            var end = rings[^1];
            patch.Quad(On(end, 0), On(end, 1), On(end, 2), On(end, 3));

            SurfacePoint On((Vector3 At, float Deep, float Wide) ring, int k)
            {
                var (sin, cos) = MathF.SinCos((k + 0.5f) * MathF.Tau / Round);
                Vector3 deep = Vector3.Normalize(Vector3.Cross(aside, Vector3.UnitY)), normal = deep * cos + aside * sin;
                // Corners lie outside the round form that they stand for.
                return new(ring.At + (deep * cos * (ring.Deep + room) + aside * sin * (ring.Wide + room)) * 1.25f, normal);
            }
        }
    }
}
