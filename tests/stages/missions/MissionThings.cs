using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The animals that want hay, those in front looking up, and the trailers of errands.</summary>
sealed class MissionThings : Stage
{
    static readonly string[] animals = ["cow_1", "cow_2", "horse_1", "sheep_1", "goat_1", "pig_1"];

    public MissionThings() => Step("Look", robot => robot.Wait(2));

    public override void Open()
    {
        WorldPicture.Look = Look.Day;
        SceneObject eye = new("Eye") { Position = new(0, 2.4f, -11), Rotation = Euler.ToRotation(new(7, 0, 0)) };
        eye.Add(new Camera { Fov = 36 });
        var grass = new Finishes();
        grass.Set(0, new(0.10f, 0.16f, 0.05f));
        new SceneObject("Floor").Add(new Visible { Shape = Solids.Box(new(0, -0.1f, 0), new(80, 0.2f, 80), 0.01f).ToShape(), Finishes = grass })
            .Object.Add(new BoxCollider { Center = new(0, -0.1f, 0), Size = new(80, 0.2f, 80) });
        for (int i = 0; i < animals.Length; i++)
            foreach (int row in (int[])[0, 1])
                Assets.Load<Template>("Blueprints/AIThings/" + animals[i])!.Create(null, place =>
                {
                    place.LocalPose = new(new(i * 1.9f - 4.8f, 0, row * 3.4f - 2.6f), Euler.ToRotation(new(0, row * 70 + 140, 0)), Vector3.One);
                    place.Get<Animator>()!.SetBool("Grazing", row == 1);
                });
        foreach (var (name, x) in new (string, float)[] { ("parcels", -3.2f), ("hay", 3.2f) })
            Assets.Load<Template>("Trailers/" + name)!.Create(null,
                place => place.LocalPose = new(new(x, 0.9f, 5.5f), Euler.ToRotation(new(0, 115, 0)), Vector3.One));
        for (int i = 0; i < 12000 && Scenes.FindAll<Visible>().Exists(figure => figure.Shape is null); i++)
        {
            World.Frame();
            Thread.Sleep(10);
        }
    }
}
