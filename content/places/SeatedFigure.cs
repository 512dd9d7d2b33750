using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

enum Rest { Lounger, Rug, Water }

/// <summary>Somebody who sits, lies or swims, drawn in a few round parts to be seen from a few steps away.</summary>
static class SeatedFigure
{
    static readonly int[] suits = [0xD8483A, 0x2F6B9A, 0xE6E2D8, 0x1F8A7A, 0x2A2F48, 0xE86A9A];

    /// <summary>It looks along +z; on a lounger its back leans against the raised part.</summary>
    public static void Draw(PropPen pen, Rest rest, Random dice)
    {
        Facing Of(int[] colours) => CrowdColours.One(colours, dice);
        Facing skin = Of(CrowdColours.Skins), hair = Of(CrowdColours.Hairs), top, legs;
        bool isLong = dice.Next(2) == 0, isDressed = rest == Rest.Rug;
        if (isDressed) (top, legs) = (Of(CrowdColours.Shirts), Of(CrowdColours.Trousers));
        else legs = top = Of(suits);
        var chest = isDressed || isLong ? top : skin;
        if (rest == Rest.Water)
        {
            Torso(new(0, -0.5f, -0.05f), new(0, 0.02f, 0));
            Head(new(0, 0.04f, 0.02f));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Arm(new(side * 0.18f, -0.03f, 0), new(side * 0.42f, -0.06f, 0.2f), new(side * 0.34f, -0.02f, 0.5f));
            return;
        }
        bool lies = rest == Rest.Lounger;
        Vector3 hips = lies ? new(0, 0.5f, -0.28f) : new(0, 0.12f, 0), neck = lies ? new(0, 0.93f, -0.7f) : new(0, 0.64f, -0.1f);
        Torso(hips, neck);
        Head(neck + (lies ? new Vector3(0, 0.03f, 0) : new Vector3(0, 0.02f, 0.02f)));
        int bent = dice.Next(4);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            bool isUp = bent == 3 || bent == 2 && side > 0 || !lies && bent == 1;
            float seat = lies ? 0.46f : 0.1f;
            Vector3 joint = hips + new Vector3(side * 0.09f, -0.02f, 0.03f), knee = isUp ? new(side * 0.13f, seat + 0.36f, hips.Z + 0.34f) : new(side * 0.12f, seat + 0.02f, hips.Z + 0.47f),
                foot = isUp ? new(side * 0.12f, seat - 0.02f, hips.Z + 0.58f) : new(side * 0.14f, seat - 0.01f, hips.Z + 0.9f);
            Limb(joint, Vector3.Lerp(joint, knee, 0.45f), 0.092f, 0.082f, legs);
            Limb(Vector3.Lerp(joint, knee, 0.4f), knee, 0.08f, 0.062f, isDressed ? legs : skin);
            Limb(knee, foot, 0.06f, 0.042f, isDressed ? legs : skin);
            Limb(foot, foot + new Vector3(0, isUp ? 0.01f : 0.13f, isUp ? 0.15f : 0.04f), 0.042f, 0.032f, isDressed ? Facing.Plain(0xE8E6E0) : skin);
            Vector3 shoulder = neck + new Vector3(side * 0.185f, -0.07f, 0.01f);
            if (lies) Arm(shoulder, shoulder + new Vector3(side * 0.1f, -0.24f, 0.14f), hips + new Vector3(side * 0.13f, 0.12f, 0.12f));
            else if (bent % 2 == 0) Arm(shoulder, new(side * 0.27f, 0.32f, -0.2f), new(side * 0.29f, 0.04f, -0.34f));
            else Arm(shoulder, new(side * 0.26f, 0.36f, 0.1f), new(side * 0.1f, 0.4f, 0.34f));
        }

        void Limb(Vector3 from, Vector3 to, float wide, float narrow, Facing s)
        {
            float length = Vector3.Distance(from, to);
            pen.Lathe(from, (to - from) / length, 6, s, (0, -0.5f * wide), (wide, 0), (narrow, length), (0, length + 0.5f * narrow));
        }

        void Arm(Vector3 shoulder, Vector3 elbow, Vector3 hand)
        {
            Limb(shoulder, elbow, 0.055f, 0.044f, isDressed ? top : skin);
            Limb(elbow, hand, 0.042f, 0.034f, skin);
        }

        void Torso(Vector3 low, Vector3 high)
        {
            float length = Vector3.Distance(low, high);
            var up = (high - low) / length;
            pen.Lathe(low, up, 9, legs, (0.08f, -0.1f), (0.155f, -0.03f), (0.15f, 0.12f * length));
            pen.Lathe(low, up, 9, chest, (0.15f, 0.1f * length), (0.138f, 0.35f * length), (0.178f, 0.74f * length), (0.165f, 0.88f * length), (0.06f, length));
        }

        void Head(Vector3 at)
        {
            pen.Lathe(at, Vector3.UnitY, 10, skin, (0.048f, -0.04f), (0.05f, 0.05f), (0.088f, 0.1f), (0.105f, 0.18f), (0.1f, 0.25f));
            // Longer at the back than over the face.
            float low = isLong ? -0.04f : 0.09f;
            var back = Vector3.Normalize(new(0, 1, 0.22f));
            pen.Lathe(at - 0.04f * Vector3.UnitZ, back, 10, hair, (0.07f, low), (0.105f, low + 0.05f), (0.122f, 0.19f), (0.112f, 0.25f), (0.078f, 0.3f), (0, 0.32f));
        }
    }
}
