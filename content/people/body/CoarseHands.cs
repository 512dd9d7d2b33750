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
        AddLimb(hand, Vector3.UnitZ, (new(0, -0.060f, 0), 0.016f, 0.017f), (new(0, 0.012f, 0), 0.017f, 0.022f), (new(0, 0.050f, 0), 0.015f, 0.031f), (new(0, 0.088f, 0), 0.010f, 0.034f));
        for (int i = 0; i < FreeHand.Fingers; i++)
        {
            var along = FreeHand.Along(i).ToArray();
            // Round a cup they are bent for good.
            if (isRound) along = [along[0], (along[0].At + new Vector3(0.026f, 0.030f, 0), along[1].Thick), (along[0].At + new Vector3(0.058f, 0.040f, 0), along[2].Thick)];
            AddLimb(hand, Vector3.UnitZ, [.. along.Select(ring => (ring.At, ring.Thick, ring.Thick * 0.95f))]);
        }
        AddLimb(hand, Vector3.UnitX, [.. FreeHand.AlongThumb.Select(ring => (ring.At, ring.Thick, ring.Thick))]);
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
