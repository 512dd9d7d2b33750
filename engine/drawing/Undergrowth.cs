using System.Numerics;

namespace Quarv.Engine;

/// <summary>Small plants round the eye. They follow from their place alone, so no world has to keep them.</summary>
/// <param name="kinds">The models of all copies that may grow.</param>
/// <param name="step">Metres from one plant to the next.</param>
/// <param name="most">How far they are seen.</param>
/// <param name="at">What grows at a place of the grid, given in steps.</param>
public sealed class Undergrowth(IReadOnlyList<Model> kinds, float step, float most, Func<int, int, Copy?> at)
{
    /// <summary>The part of the reach over which they grow as one comes nearer.</summary>
    const float Grows = 0.35f;

    public IReadOnlyList<Model> Kinds => kinds;

    readonly int side = (int)(2 * most / step) + 2;
    (int X, int Z, bool Known, Copy? Plant)[] places = [];

    /// <summary>Tells of all that an eye sees.</summary>
    internal void Look(in Lens view, float detail, Action<Copy, Matrix4x4> show)
    {
        var eye = view.Sight.Eye;
        float reach = most * MathF.Min(detail, 1);
        if (places.Length == 0) places = new (int, int, bool, Copy?)[side * side];
        // Eyes that see less far, as those of mirrors, stay within what the player's own eye keeps.
        int left = (int)MathF.Ceiling((eye.X - reach) / step), low = (int)MathF.Ceiling((eye.Z - reach) / step), seen = (int)(2 * reach / step) + 1;
        for (int z = low; z < low + seen; z++)
            for (int x = left; x < left + seen; x++)
            {
                // Whoever comes into reach takes the place of one that was left behind.
                ref var place = ref places[(z % side + side) % side * side + (x % side + side) % side];
                if (!place.Known || place.X != x || place.Z != z) place = (x, z, true, at(x, z));
                if (place.Plant is not { } plant) continue;
                float size = (1 - Vector3.Distance(plant.Position, eye) / reach) / Grows;
                if (size <= 0 || !view.Sees(plant.Position, plant.Model.Radius * 2)) continue;
                var matrix = plant.Stands.Matrix;
                if (size < 1) (matrix.M21, matrix.M22, matrix.M23) = (matrix.M21 * size, matrix.M22 * size, matrix.M23 * size);
                show(plant, matrix);
            }
    }
}
