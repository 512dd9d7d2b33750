/*
 * Takes one picture on Sea Bridge in a single step: it puts the car on the strip, waits, hides the
 * canvases, and looks past the car with a camera of its own.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The picture of the README: over the bridge into the city, at the highest quality.</summary>
sealed class Postcard : DrivingStage
{
    protected override string CarId => "m4";

    public Postcard() => Step("Over the bridge", robot =>
    {
        int usual = WorldPicture.Quality;
        WorldPicture.Quality = 5;
        var layout = WorldMap.Instance!.Layout;
        var strip = layout.Strips.First(strip => strip.Edge.Street == "Sea Bridge");
        var place = layout.PoseOn(strip, 150, strip.Lane(0, 1));
        Put(place);
        robot.Wait(1.5f);
        // Copied first, as hiding a canvas may change the list being walked.
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        Vector3 At(float x, float y, float z) => place.Position + Vector3.Transform(new(x, y, z), place.Rotation);
        Vector3 from = At(-3.2f, 1.1f, -7), to = At(0.6f, 1.2f, 0);
        new SceneObject("Eye") { Position = from, Rotation = Euler.Along(to - from) }.Add(new Camera { Order = 100, Fov = 46 });
        robot.Picture("bridge");
        // The quality is static and would otherwise stay at 5 for later stages.
        WorldPicture.Quality = usual;
    });
}
