using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A floor, a camera and whatever is to be seen.</summary>
abstract class DrawingStage : Stage
{
    protected virtual Look Light => Look.Day;
    protected Camera Eye { get; private set; } = null!;
    protected Visible Floor { get; private set; } = null!;

    public override void Open()
    {
        WorldPicture.Look = Light;
        Eye = new SceneObject("Eye") { Position = new(0, 2.2f, -7), Rotation = Euler.ToRotation(new(12, 0, 0)) }.Add(new Camera());
        Floor = Put(Solids.Box(default, new(80, 0.2f, 80), 0.01f), new(0, -0.1f, 10), new(0.12f, 0.12f, 0.13f));
        Build();
    }

    protected abstract void Build();

    protected static Visible Put(Patch patch, Vector3 at, Vector3 colour, float coat = 0, float metal = 0, float cover = 1,
        float blur = 0.15f, Vector3 glow = default)
    {
        var finishes = new Finishes();
        finishes.Set(0, colour, coat, metal, blur, cover, glow);
        var shape = patch.ToShape();
        return new SceneObject("Thing") { Position = at }.Add(new Visible {
            Shape = shape, Shadow = cover < 1 ? null : shape, Finishes = finishes, Glass = cover < 1 });
    }

    protected static SceneObject Place(Vector3 at, Vector3 angles) => new("Place") { Position = at, Rotation = Euler.ToRotation(angles) };
}
