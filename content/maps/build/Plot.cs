using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>A piece of land with one side at a street, and metres on it: to the right as one looks in from there, and inwards.</summary>
sealed class Plot(CityMesh mesh, PathD area, Vector2[] front, float deep)
{
    readonly Vector2 middle = (front[0] + front[^1]) / 2, along = Vector2.Normalize(front[^1] - front[0]);
    readonly Vector2[] outline = area.ToVectors();

    public PathD Area => area;
    public float Deep => deep;
    public float Wide { get; } = Vector2.Distance(front[0], front[^1]);
    public Vector2 Inwards => new(-along.Y, along.X);
    public float Heading => MathF.Atan2(Inwards.X, Inwards.Y);

    public Vector2 At(float x, float z) => middle + along * x + Inwards * z;
    public Vector3 On(float x, float z) => mesh.On(At(x, z), RoadSizes.KerbHeight);
    public float Right(Vector2 p) => Vector2.Dot(p - middle, along);
    public PathsD Box(float x0, float z0, float x1, float z1) => Polygons.Area([At(x0, z0), At(x1, z0), At(x1, z1), At(x0, z1)]);

    public bool Holds(float x, float z) => Lines.Encloses(outline, At(x, z));
    public bool Holds(float x0, float z0, float x1, float z1) => Holds(x0, z0) && Holds(x1, z0) && Holds(x1, z1) && Holds(x0, z1);
}
