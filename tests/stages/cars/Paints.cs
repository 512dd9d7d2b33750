using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

static class Paints
{
    /// <summary>The five finishes of the workshop on balls and on one car, in one colour.</summary>
    sealed class Finishes : CarStage
    {
        static readonly Vector4 red = new(0.72f, 0.05f, 0.09f, 1);

        public override void Open()
        {
            Ground(Quarv.Engine.Look.Day);
            var ball = Solids.Pebble(default, new(0.9f), 2, 64, 32).ToShape();
            foreach (var finish in Enum.GetValues<Spesifications>())
            {
                int i = (int)finish;
                var coated = new Finish(default, 1, 0.28f).Coated(finish, red);
                Engine.Finishes look = new();
                look.Set(0, coated);
                new SceneObject("Ball") { Position = new(i * 1.9f - 3.8f, 0.45f, -4.6f) }.Add(new Visible { Shape = ball, Finishes = look });
                foreach (var part in Park("m5", new(i * 2.9f - 5.8f, 0, 0), 180 + 16).Object.All<Visible>(hiddenToo: true))
                    if (part.Object.Name == "Body") part.Finishes!.Set(0, coated);
            }
            Look(new(0, 0.35f, -1.6f), 16, 0, 12.4f, 38);
        }
    }
}
