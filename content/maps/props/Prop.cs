using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// One form of a prop: what is drawn of it up to a distance.
public readonly record struct Form(float To, Action<PropPen> Draw);

/// Words for describing kinds of props.
static class Prop
{
    /// Forms from near to far; each begins where the one before ends.
    public static PropKind Kind(string name, params ReadOnlySpan<Form> forms) => new(name, Parts(forms));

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
}
