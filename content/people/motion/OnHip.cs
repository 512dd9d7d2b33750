using System.Numerics;
using static System.MathF;

namespace Quarv.Content;

/// <summary>Lays a hand on the hip of a body, over what it wears there.</summary>
static class OnHip
{
    const float Pressed = 0.002f, Open = 0.05f;

    /// <summary>Where the right hand looks, fingers forwards.</summary>
    static readonly Vector3 palm = new(-0.80f, -0.55f, -0.20f), way = new(-0.30f, -0.35f, 0.88f);

    /// <summary>For the right hand, as the body is at rest.</summary>
    /// <param name="worn">How far a point lies off what he wears.</param>
    public static (Hold Wrist, float Curl) Of(PersonForm form, Func<Vector3, float> worn)
    {
        var bones = form.Bones;
        float size = form.Size, hand = bones.HandSize;
        // Before a belly the fingers look farther outwards, or they alone would touch.
        return Enumerable.Range(-1, 5).Select(i => Lay(0.2f * i)).MinBy(lies => lies.Off).Lies;

        (float Off, (Hold, float) Lies) Lay(float outwards)
        {
            var round = Quaternion.CreateFromAxisAngle(Vector3.UnitY, outwards);
            var along = Vector3.Normalize(Vector3.Transform(way, round));
            var looks = Vector3.Transform(palm, round);
            var turn = PersonSkeleton.HandTurn(1, Vector3.Normalize(looks - along * Vector3.Dot(along, looks)), along);
            Vector3 wrist = new(0.10f * size, form.Hip + 0.165f * size, -0.045f * size);
            Vector3 At(Vector3 inHand) => wrist + Vector3.Transform(PersonSkeleton.FromHand(inHand) * hand, turn);
            Vector3 middle = new(0, 0.035f, 0);
            float Free(float curl)
            {
                float free = worn(At(middle)) - 0.0145f * hand;
                for (int finger = 0; finger < FreeHand.Fingers; finger++)
                    foreach (var (at, thick) in FreeHand.Along(finger, curl)) free = Min(free, worn(At(at)) - thick * hand);
                return free;
            }
            // It comes out of the body, as sleeves are in the way outside, until it only touches; then the fingers close.
            for (int i = 0; i < 8; i++) wrist.X -= 0.9f * (Free(Open) + Pressed * size);
            float curl = Open;
            while (curl < 0.5f && Free(curl + 0.05f) > -2 * Pressed * size) curl += 0.05f;
            return (worn(At(middle)), (new(wrist, turn), curl));
        }
    }
}
