using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>All that flies: smoke, dust, sparks, a flame, leaves, rain and snow.</summary>
sealed class Flying : DrawingStage
{
    protected override Look Light => Look.Dusk;

    public Flying() => Step("Let them fly", robot => robot.Wait(2.5f));

    protected override void Build()
    {
        Eye.Object.WorldPose = new(new(0, 2.6f, -11), Euler.ToRotation(new(5, 0, 0)), Vector3.One);
        Put(Solids.Box(default, new(1.4f, 1.2f, 0.4f), 0.05f), new(-6, 0.6f, 1.6f), new(0.35f, 0.05f, 0.05f), coat: 1);
        Up(-6, 12).Add(new Particles { Rate = 22, Life = 2.6f, Speed = 1.3f, Spread = 12, SizeFrom = 0.35f, SizeTo = 2.4f,
            Colour = new(235, 236, 240, 130), Gravity = -0.2f });
        Up(-3, 30).Add(new Particles { Look = ParticleLook.Dust, Rate = 26, Life = 1.5f, Speed = 2.4f, Spread = 30, SizeFrom = 0.3f, SizeTo = 1.8f,
            Colour = new(196, 160, 118, 150), Gravity = 1.6f });
        Up(-0.4f, 20).Add(new Particles { Look = ParticleLook.Spark, Rate = 130, Life = 0.9f, Speed = 6, Spread = 40, Gravity = 9.8f,
            SizeFrom = 0.07f, SizeTo = 0.02f, Colour = new(255, 190, 90, 255) });
        Up(2, 0).Add(new Particles { Look = ParticleLook.Flame, Rate = 60, Life = 0.7f, Speed = 2.2f, Spread = 9, SizeFrom = 0.7f, SizeTo = 0.15f,
            Colour = new(255, 120, 40, 170) });
        Place(new(4.2f, 4.5f, 0), new(90, 0, 0))
            .Add(new Particles { Look = ParticleLook.Leaf, Rate = 14, Life = 4, Speed = 1, Spread = 50, SizeFrom = 0.22f, SizeTo = 0.22f,
            Colour = new(196, 120, 40, 255), Box = new(1, 1, 0.2f) });
        Place(new(6.6f, 5, 1), new(90, 0, 0))
            .Add(new Particles { Look = ParticleLook.Drop, Rate = 260, Life = 0.7f, Speed = 9, Spread = 1, SizeFrom = 0.025f, SizeTo = 0.025f,
            Colour = new(205, 215, 235, 150), Box = new(1, 1, 0.5f) });
        Place(new(9, 5, 1), new(90, 0, 0))
            .Add(new Particles { Look = ParticleLook.Flake, Rate = 60, Life = 5, Speed = 1, Spread = 30, SizeFrom = 0.09f, SizeTo = 0.09f,
            Colour = Color.White, Box = new(1, 1, 0.5f) });
    }

    static SceneObject Up(float x, float lean) => Place(new(x, 0.05f, 0), new(-90 + lean, 0, 0));
}
