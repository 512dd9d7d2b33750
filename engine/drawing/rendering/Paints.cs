namespace Quarv.Engine;

/// All shaders that surfaces are drawn with, once for graphics cards and once for machines without.
sealed class Paints
{
    readonly Brush[] matters = new Brush[(int)Matter.Leaves + 1];

    public Brush Finished { get; }
    public Brush Figures { get; }
    public Brush Faces { get; }
    public Brush Furs { get; }
    public Brush Imprints { get; }
    public Brush Marks { get; }
    public Brush Air { get; }

    /// All that take light.
    public Brush[] Lit { get; }

    public Brush this[Matter matter] => matters[(int)matter];

    public Paints(bool plain, uint white, uint noise)
    {
        Brush Make(string corners, string surface) =>
            (plain ? new Brush(Shaders.Plain(corners), Shaders.Plain(surface)) : new Brush(corners, surface)).With(0, white).With(3, noise);

        string parts = Shaders.With(Shaders.Corners, "FINISHED"), bones = Shaders.With(parts, "FIGURE"), figure = Shaders.With(Shaders.Finished, "FIGURE");
        for (var matter = Matter.Plain; matter <= Matter.Leaves; matter++)
            // One shader for each matter: a processor that draws would work through all branches of a common one.
            matters[(int)matter] = Make(Shaders.Corners, matter switch
            {
                Matter.Water => Shaders.Water,
                Matter.Leaves => Shaders.Leaves,
                _ => Shaders.With(Shaders.Town, $"ONLY {(int)matter}"),
            });
        Finished = Make(parts, Shaders.Finished);
        Figures = Make(bones, figure);
        Faces = Make(bones, Shaders.With(figure, "FACE"));
        Furs = Make(bones, Shaders.With(figure, "FUR"));
        Imprints = Make(Shaders.With(parts, "LIFTED"), Shaders.With(Shaders.Finished, "IMPRINT"));
        Marks = Make(Shaders.With(Shaders.Corners, "MARKS"), Shaders.Marks);
        Air = Make(Shaders.AirCorners, Shaders.Air);
        Lit = [.. matters, Finished, Figures, Faces, Furs, Imprints, Marks, Air];
    }
}
