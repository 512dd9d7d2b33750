using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>Waves draw the light of each lamp out into a long streak towards the eye, and so does a wet road with the lamps of cars.</summary>
sealed partial class Renderer
{
    const float WaterLevel = -1.35f;

    /// <summary>How far lamps stand from the water that mirrors them, and how steep its waves are.</summary>
    const float Bank = 70, Steep = 0.05f;
    const int Glints = 5;
    const int Ripples = 6;
    const float StreaksWithin = 60;

    void AddStreak(Vector3 lamp, Vector4 colour, in Lens lens)
    {
        var eye = lens.Sight.Eye;
        float high = eye.Y - WaterLevel, above = lamp.Y - WaterLevel;
        if (high < 1 || above < 1) return;
        Vector2 at = new(eye.X, eye.Z), way = new Vector2(lamp.X, lamp.Z) - at;
        float far = way.Length(), meets = far * high / (high + above), slope = high / meets;
        way /= far;
        // Nearer and farther off, waves must lean to mirror it.
        float from = high / (slope + 3 * Steep), to = MathF.Min(high / MathF.Max(slope - Steep, 0.001f), far - 2);
        if (to <= from || !lens.Sees(new(at.X + way.X * meets, WaterLevel, at.Y + way.Y * meets), to - from)) return;
        // Lamps on a hill shine over the houses below.
        if (!IsWater(at + way * meets) || !IsWater(at + way * MathF.Max(meets, far - Bank - 4 * above))) return;
        // In pieces that sway, the longer and fainter the nearer they lie.
        for (int i = 0; i < Glints; i++)
        {
            float begin = from + (to - from) * i * i / (Glints * Glints), half = (to - from) * (i + 2) / (Glints * Glints), size = 0.4f + 0.0035f * begin,
                sway = size * 0.5f * MathF.Sin((float)(Clock.Time % 1000) * 1.3f + 1.1f * i + lamp.X + lamp.Z);
            var middle = at + way * (begin + half) + new Vector2(way.Y, -way.X) * sway;
            bits.Add(new(new(middle.X, WaterLevel + 0.25f, middle.Y, size), colour with { W = colour.W * (0.15f + 0.45f * i / Glints) },
                new(way.X * half, 0, way.Y * half, 0), new(AirSheet.Spot, 1, 1, 0)));
        }
    }

    /// <summary>How far off street lamps still light what falls, and how many pieces a wet road draws each of them out into.</summary>
    const float LampsLight = 170;
    const int Drawn = 7;

    /// <summary>How much falls before the eye, from 0 to 1.</summary>
    float raining;

    /// <summary>How far from the nearest edge of the picture a place is seen, as a share of it.</summary>
    static float Inside(Vector3 place, in Lens lens) =>
        lens.Sight.Of(place, lens.Reading.Z / lens.Reading.W) is { Depth: > 0, Place: var seen } ? 0.5f - MathF.Max(MathF.Abs(seen.X - 0.5f), MathF.Abs(seen.Y - 0.5f)) : 0;

    /// <summary>A soft cone of lit drops below a street lamp. In clear air there is none.</summary>
    void AddCone(Vector3 lamp, Vector4 colour, in Lens lens, float high)
    {
        float thick = raining, half = 0.46f * high, wide = 0.42f * high;
        if (thick <= 0 || !lens.Sees(lamp - 0.5f * high * Vector3.UnitY, high)) return;
        // Without the lamp over it, it would be a curtain in the sky, so it goes before that has left the picture.
        thick *= 0.75f * Math.Clamp(Vector3.Distance(lamp, lens.Sight.Eye) / 12 - 0.4f, 0, 1) * Math.Clamp((Inside(lamp, lens) - 0.02f) / 0.06f, 0, 1);
        if (thick <= 0) return;
        bits.Add(new(new(lamp - (half - 0.15f) * Vector3.UnitY, wide), colour with { W = colour.W * thick },
            new(0, half - wide, 0, 0), new(AirSheet.Cone, 0.1f, 1, 0)));
    }

    /// <summary>The wet road draws a street lamp out towards the eye.</summary>
    void AddRoadStreak(Vector3 lamp, Vector4 colour, in Lens lens, float high)
    {
        var eye = lens.Sight.Eye;
        Vector2 at = new(eye.X, eye.Z), way = new Vector2(lamp.X, lamp.Z) - at;
        float far = way.Length(), above = eye.Y - floor.X, foot = lamp.Y - high - 0.1f;
        if (above < 0.5f || far < 6 || lamp.Y < eye.Y) return;
        way /= far;
        // Rough asphalt mirrors it at many angles, most where a smooth one would, and the more the flatter one looks.
        float steep = (above + high) / far, flat = Math.Clamp(1.5f - 1.5f * steep, 0, 1);
        if (flat == 0) return;
        float On(float i) => MathF.Min(above / (steep * MathF.Pow(2.4f, 1 - 2 * (i + 0.5f) / Drawn)), far - 1);
        if (!lens.Sees(new(at.X + way.X * On(3), floor.X, at.Y + way.Y * On(3)), On(Drawn))) return;
        for (int i = 0; i < Drawn; i++)
        {
            float from = On(i - 1), to = On(i + 1), middle = (from + to) / 2, size = 0.16f + 0.012f * middle, share = 2 * (i + 0.5f) / Drawn - 1;
            if (to - from < 0.3f) break;
            // It trembles where drops hit the water.
            var place = at + way * middle + new Vector2(way.Y, -way.X) * (0.12f * size * MathF.Sin((float)(Clock.Time % 1000) * 2.6f + 1.9f * i + lamp.X));
            if (middle < 18 && IsBehindCar(new(place.X, floor.X, place.Y), lamp)) continue;
            float strong = floor.Y * colour.W * flat * (1 - share * share) * (0.75f + 0.25f * share) * (0.25f + 0.75f * MathF.Exp(-5 * above / middle));
            bits.Add(new(new(place.X, float.Lerp(floor.X, foot, middle / far) + 0.05f, place.Y, size), Vector4.Lerp(colour, Vector4.One, 0.2f) with { W = 1.2f * strong },
                new(way.X * (to - from) / 2, 0, way.Y * (to - from) / 2, 0), new(AirSheet.Spot, far, 1, eye.Y - 1 - lamp.Y)));
        }
    }

    /// <summary>Those that stand on the wet road near by, where they hide its streaks or throw their own.</summary>
    readonly List<(Blot Blot, Pose Pose)> cars = [];

    void GatherCars(Vector3 eye)
    {
        const float reach = StreaksWithin + 12;
        cars.Clear();
        if (floor.W != 1) return;
        foreach (var blot in Blot.Shown)
            if (blot.Axles is not null && blot.Object.DrawnPose is var pose
                && Vector3.DistanceSquared(pose.Position, eye) < reach * reach) cars.Add((blot, pose));
    }

    /// <summary>Whether one of the cars before the eye stands between a place on the road and a lamp.</summary>
    bool IsBehindCar(Vector3 ground, Vector3 lamp)
    {
        const float near = 14, roof = 1.3f;
        foreach (var (blot, pose) in cars)
        {
            if (Vector3.DistanceSquared(pose.Position, ground) > near * near) continue;
            var back = Quaternion.Conjugate(pose.Rotation);
            Vector3 from = Vector3.Transform(ground - pose.Position, back), way = Vector3.Transform(lamp - ground, back);
            // Until it is over the roof.
            for (float t = 0; t <= 1; t += 0.25f)
                if (from + way * (t * roof / MathF.Max(way.Y, roof)) is var p && MathF.Abs(p.X) < blot.Wide && p.Z > blot.Back && p.Z < blot.Front) return true;
        }
        return false;
    }

    void AddStreak(Glow glow, float seen, in Lens lens)
    {
        if (floor.W != 1 || Under(glow.Object.DrawnPose.Position) is not var (ground, up) || Vector3.Distance(ground, lens.Sight.Eye) > StreaksWithin) return;
        var eye = lens.Sight.Eye;
        var to = eye - ground;
        float high = Vector3.Dot(to, up), above = Vector3.Dot(glow.Object.DrawnPose.Position - ground, up);
        var way = to - high * up;
        float far = way.Length();
        if (high < 0.5f || above <= 0 || far < 1) return;
        way /= far;
        // It begins where the bumper ends for the eye, so a piece of it lies hidden below the car, and fades well on this side of where a smooth
        // road would mirror the lamp.
        float hidden = MathF.Min(far * Clearance / MathF.Max(high - Clearance, 0.2f) + 0.25f, 2.5f), shown = 1.3f * far * above / (high + above),
            length = hidden + shown, size = MathF.Min(glow.Size * 2, 1), away = Vector3.Distance(ground, eye),
            strong = floor.Y * seen * (0.24f + 0.2f * MathF.Min(look.Lamps, 1)) * (1 - away / StreaksWithin);
        var colour = Colour(glow.Colour);
        ground += 0.04f * up;
        // In pieces that overlap and sway, so that it is one soft streak.
        var across = Vector3.Cross(up, way);
        float now = (float)(Clock.Time % 1000) * 2.2f + RuntimeHelpers.GetHashCode(glow) % 89;
        for (int i = 0; i < Ripples; i++)
        {
            float share = (float)i / Ripples, aside = 0.07f * size * share * MathF.Sin(now - 1.1f * i);
            Shine(ground + (share * length - hidden) * way + aside * across, 0.30f * length * way, 0.22f * size * (1 + 0.5f * share), 0.42f * strong * (1 - share));
        }

        void Shine(Vector3 middle, Vector3 along, float wide, float bright) =>
            bits.Add(new(new(middle, wide), colour with { W = bright }, new(along, 0), new(AirSheet.Spot, 0.02f, 1, 0)));
    }

    /// <summary>The place on the road right under a lamp of a car, and which way is up there.</summary>
    (Vector3 Ground, Vector3 Up)? Under(Vector3 lamp)
    {
        foreach (var (blot, pose) in cars)
        {
            var off = Vector3.Transform(lamp - pose.Position, Quaternion.Conjugate(pose.Rotation));
            if (off.Z < blot.Front + Lamps && off.Z > blot.Back - Lamps && MathF.Abs(off.X) < blot.Wide + 0.2f && off.Y is > 0 and < 3)
                return (pose.Position + Vector3.Transform(off with { Y = blot.Height }, pose.Rotation), Vector3.Transform(Vector3.UnitY, pose.Rotation));
        }
        return null;
    }

    bool IsWater(Vector2 at) => sceneries[0].Model.Ground(at) < WaterLevel;
}
