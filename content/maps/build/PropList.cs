using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The things that a world sets down, in order: drawing, hardness and light follow from this one list.</summary>
public sealed class PropList
{
    public List<Copy> Copies { get; } = [];

    /// <summary>Removes what would stand in these places.</summary>
    public void Clear(IEnumerable<Clearing> places)
    {
        var near = Near(places, place => place.Pose.Position);
        Copies.RemoveAll(copy => Array.Exists(near, place => place.IsBlockedBy(copy.Position, ((PropKind)copy.Model).Size)));
    }

    /// <summary>Most parts of a world are small and far from all but a few places.</summary>
    T[] Near<T>(IEnumerable<T> places, Func<T, Vector3> at)
    {
        if (Copies.Count == 0) return [];
        var slack = new Vector3(40);
        Vector3 low = Copies.Select(copy => copy.Position).Aggregate(Vector3.Min) - slack,
            high = Copies.Select(copy => copy.Position).Aggregate(Vector3.Max) + slack;
        return [.. places.Where(place => Vector3.Clamp(at(place), low, high) == at(place))];
    }

    /// <summary>Removes what would stand where somebody needs room for his feet.</summary>
    public void Free(IReadOnlyList<Vector3> spots)
    {
        var near = Near(spots, spot => spot);
        const float room = 0.45f, level = 3;
        if (near.Length > 0) Copies.RemoveAll(copy =>
        {
            var size = ((PropKind)copy.Model).Size;
            if (size.Y == 0) return false;
            float reach = size.X + size.Z + room;
            foreach (var spot in near)
            {
                var away = spot - copy.Position;
                if (MathF.Abs(away.X) > reach || MathF.Abs(away.Z) > reach || MathF.Abs(away.Y) > level) continue;
                var forward = Vector2.Normalize(new(copy.Pose.M31, copy.Pose.M33));
                float ahead = away.X * forward.X + away.Z * forward.Y, aside = away.X * forward.Y - away.Z * forward.X;
                if (MathF.Abs(aside) < size.X / 2 + room && MathF.Abs(ahead) < size.Z / 2 + room) return true;
            }
            return false;
        });
    }

    /// <summary>Removes what grows where something stands only in winter.</summary>
    public void ClearSnowmen(WorldPlan plan)
    {
        const float room = 2.5f;
        foreach (var place in plan.Anchors.Where(place => place.Kind == "Snowman"))
            Copies.RemoveAll(copy => Vector2.Distance(new(copy.Position.X, copy.Position.Z), place.Position)
                < room + MathF.Min(((PropKind)copy.Model).Size.X, room) / 2);
    }

    public void Add(PropKind kind, Vector3 foot, float heading = 0, float size = 1, int tint = 0xFFFFFF, float variant = 0) =>
        Add(kind, foot, heading, new Vector3(size), tint, variant);

    public void Add(PropKind kind, Vector3 foot, float heading, Vector3 size, int tint = 0xFFFFFF, float variant = 0) =>
        Add(kind, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(heading) * Matrix4x4.CreateTranslation(foot), tint, variant);

    public void Add(PropKind kind, Matrix4x4 pose, int tint = 0xFFFFFF, float variant = 0) =>
        Copies.Add(new(kind, pose, new((tint >> 16 & 255) / 255f, (tint >> 8 & 255) / 255f, (tint & 255) / 255f), variant));
}
