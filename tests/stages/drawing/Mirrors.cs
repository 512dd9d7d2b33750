using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Paint and metal among the lamps of a hall; the last pair mirrors nothing.</summary>
sealed class Mirrors : Stage
{
    public Mirrors() => Step("Show the sky, then the hall", robot =>
    {
        robot.Wait(0.1f);
        robot.Picture("sky");
        Scenes.Find<ReflectionProbeController>()!.CreateReflection();
        robot.Wait(0.1f);
    });

    public override void Open()
    {
        WorldPicture.Look = Look.Day;
        new SceneObject("Eye") { Position = new(0, 1.6f, -7), Rotation = Euler.ToRotation(new(8, 0, 0)) }.Add(new Camera());
        var stone = new Finishes();
        stone.Set(0, new(0.16f, 0.16f, 0.17f));
        new SceneObject("Floor").Add(new Visible { Shape = Solids.Box(new(0, -0.1f, 0), new(40, 0.2f, 40), 0.01f).ToShape(), Finishes = stone });
        var shape = Solids.Pebble(default, new(1.5f), 2, 48, 24).ToShape();
        var dull = new SceneObject("Dull");
        for (int i = 0; i < 4; i++)
        {
            var finishes = new Finishes();
            finishes.Set(0, i % 2 == 0 ? new(0.55f, 0.02f, 0.04f) : new(0.7f), coat: 1 - i % 2, metal: i % 2, blur: 0.08f);
            new SceneObject("Ball", i < 2 ? null : dull) {
                Position = new(i * 1.9f - 2.85f, 0.75f, 0) }.Add(new Visible { Shape = shape, Shadow = shape, Finishes = finishes });
        }
        var hall = new SceneObject("Hall");
        hall.Add(new ReflectionProbeController { TargetObject = hall });
        hall.Add(new ReflectionProbeTogglerRecursive { Root = dull, EnableReflectionProbes = false });
    }
}
