using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

public sealed class GaitTests : WorldTest
{
    /// <summary>A foot that stands keeps its spot, whoever walks and however fast.</summary>
    [Fact]
    public void Standing_feet_do_not_slide()
    {
        foreach (var person in Cast.All)
            foreach (float speed in (ReadOnlySpan<float>)[0.8f, 1.4f, 2, 3.5f])
            {
                const float frame = 1 / 60f;
                var bones = new PersonSkeleton(person.Shape);
                var poser = new PersonPoser(bones);
                var actor = new Actor(poser, time => Moves.Idle(time));
                float worst = 0, way = 0;
                var before = new Vector3[2];
                for (int i = 0; i < 300; i++)
                {
                    actor.Step(frame, speed);
                    way += speed * frame;
                    for (int side = 0; side < 2; side++)
                    {
                        var toes = poser.Pose.Places[PersonSkeleton.Leg(side, 3)] + new Vector3(0, 0, way);
                        float ground = bones[PersonSkeleton.Leg(side, 3)].Y + 0.001f;
                        if (i > 60 && toes.Y < ground && before[side].Y < ground) worst = MathF.Max(worst, MathF.Abs(toes.Z - before[side].Z));
                        before[side] = toes;
                    }
                }
                Assert.True(worst < 0.004f, $"{person.Name} slides {worst * 1000:0.0} mm a frame at {speed} m/s");
            }
    }
}
