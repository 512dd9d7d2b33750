using System.Numerics;

namespace Quarv.Content;

/// <summary>Where a scene of the film plays in the first city, and how its sketch lies on the road there: 67 and 50 are its middle, y runs to the right of who drives towards x.</summary>
/// <param name="Along">The way that leads to the right in the sketch.</param>
/// <param name="Junction">Metres that the road is wider there than in the sketch: one drives them on the way to the middle.</param>
/// <param name="Eye">Metres along the road, to its right, and above it.</param>
readonly record struct FilmSpot(Vector2 Middle, Vector2 Along, float Junction, Vector3 Eye, Vector3 To, float Fov = 46)
{
    /// <summary>Metres of one unit, and units from the middle of a road to its lane and to its kerb.</summary>
    const float Unit = 0.26f, Lane = 8.5f, Kerb = 17;

    /// <summary>Metres from the middle to the lane of a street, and to its kerb.</summary>
    const float RealLane = 1.75f, RealKerb = 5.4f;

    /// <summary>The ring of a roundabout in the sketch, and in the city.</summary>
    const float Ring = 22, RealRing = 14.2f;

    public bool IsRound { get; init; }

    public Vector2 Right => new(Along.Y, -Along.X);

    public Vector2 Lies(Vector2 at, bool walks)
    {
        var (x, y) = (at.X - 67, at.Y - 50);
        float leaves = Draft.Smooth((MathF.Abs(y) - Kerb * 0.7f) / 14);
        var (ahead, aside) = IsRound ? OnRing(x, y) : walks ? (Far(x), Walked(y)) : (float.Lerp(Far(x), Beside(x), leaves), float.Lerp(Beside(y), Far(y), leaves));
        return Middle + Along * ahead + Right * aside;
    }

    public Vector3 Place(Vector3 metres, float ground) =>
        new(Middle.X + Along.X * metres.X + Right.X * metres.Y, ground + metres.Z, Middle.Y + Along.Y * metres.X + Right.Y * metres.Y);

    float Far(float units) => MathF.CopySign(MathF.Abs(units) * Unit + Junction * Draft.Smooth(MathF.Abs(units) / 31), units);

    /// <summary>In its lane, or over to the verge.</summary>
    static float Beside(float units) => MathF.CopySign(MathF.Abs(units) is var off && off < Lane ? off / Lane * RealLane : RealLane + (off - Lane) * Unit, units);

    static float Walked(float units) => MathF.CopySign(MathF.Abs(units) is var off && off < Kerb ? off / Kerb * RealKerb : RealKerb + (off - Kerb) * 0.12f, units);

    static (float, float) OnRing(float x, float y)
    {
        float away = MathF.Max(MathF.Abs(x), MathF.Abs(y)), outside = Draft.Smooth((away - Ring) / 16);
        float grown = RealRing / Ring, scale = away < 40 ? grown : (40 * grown + (away - 40) * Unit) / MathF.Max(away, 1);
        // On the arms one keeps to the lane.
        float lane = float.Lerp(scale, RealLane / Lane, outside);
        return MathF.Abs(x) > MathF.Abs(y) ? (x * scale, y * lane) : (x * lane, y * scale);
    }
}
