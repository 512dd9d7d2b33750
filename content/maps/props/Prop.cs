using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One form of a prop: what is drawn of it up to a distance.</summary>
public readonly record struct Form(float To, Action<PropPen> Draw);

/// <summary>Words for describing kinds of props.</summary>
static class Prop
{
    /// <summary>Forms from near to far; each begins where the one before ends.</summary>
    public static PropKind Kind(string name, params ReadOnlySpan<Form> forms) => new(name, Parts(forms));

    /// <summary>The shine round a lamp; drawing turns it to the viewer.</summary>
    public static ModelPart Halo(Vector3 lamp, float to = 1500, Raylib_cs.Color? colour = null)
    {
        Vertex Corner(float x, float y) => new() { Position = lamp, Texture = new(x, y), Colour = colour ?? new(255, 190, 120, 255) };
        return new(Matter.Halo, new([Corner(-1, -1), Corner(1, -1), Corner(1, 1), Corner(-1, 1)], [0, 1, 2, 0, 2, 3]), 0, to);
    }

    /// <summary>One shape with the colours in its corners, for things that move.</summary>
    public static Shape ShapeOf(Action<PropPen> draw) => Parts(new Form(0, draw)).Single().Shape;

    public static ModelPart[] Parts(params ReadOnlySpan<Form> forms)
    {
        List<ModelPart> parts = [];
        float from = 0;
        foreach (var (to, draw) in forms)
        {
            var faces = new ModelFaces();
            draw(new(faces, Vector3.Zero));
            parts.AddRange(faces.Parts(from, to));
            from = to;
        }
        return [.. parts];
    }

    /// <summary>The same for what nobody leaves outside in the snow.</summary>
    public static ModelPart[] PutAway(params ReadOnlySpan<Form> forms) =>
        [.. Parts(forms).Select(part => part.There == Presence.Always ? part with { There = Presence.WithoutSnow } : part)];
}
