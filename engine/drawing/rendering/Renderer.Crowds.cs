using System.Numerics;
using System.Runtime.InteropServices;

namespace Quarv.Engine;

/// <summary>Cones, barriers, coins: things that share shape and finishes are drawn together.</summary>
sealed partial class Renderer
{
    /// <summary>Fewer are as cheap one by one.</summary>
    const int LeastAlike = 4;

    sealed class Crowd
    {
        public Matrix4x4[] Places = new Matrix4x4[16];
        public int Count;
    }

    readonly Dictionary<(Shape, Finishes), Crowd> crowds = [];

    void DrawThings()
    {
        foreach (var crowd in crowds.Values) crowd.Count = 0;
        var things = CollectionsMarshal.AsSpan(solids);
        foreach (ref readonly var thing in things)
            if (CrowdOf(thing) is { } crowd)
            {
                if (crowd.Count == crowd.Places.Length) Array.Resize(ref crowd.Places, crowd.Count * 2);
                crowd.Places[crowd.Count++] = thing.Pose;
            }
        foreach (ref readonly var thing in things)
            if (CrowdOf(thing) is not { Count: >= LeastAlike }) Draw(thing);
        foreach (var ((shape, finishes), crowd) in crowds)
        {
            if (crowd.Count < LeastAlike) continue;
            Set(paint.Crowds, finishes, wear: new(0, 0, 1, 0));
            paint.Crowds.Draw<Matrix4x4>(shape, crowd.Places.AsSpan(0, crowd.Count));
            Count(shape, crowd.Count);
        }
        // What came and went would be remembered for ever.
        if (crowds.Count > solids.Count + 64) crowds.Clear();
    }

    Crowd? CrowdOf(in Thing thing)
    {
        if (masked || thing.Of is not { Finishes: { } finishes, Figure: null, Mirrors: true } visible || finishes.Adorned || visible.Shift != default) return null;
        ref var crowd = ref CollectionsMarshal.GetValueRefOrAddDefault(crowds, (thing.Shape, finishes), out _);
        return crowd ??= new();
    }
}
