using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class EarTests : WorldTest
{
    [Theory]
    [InlineData(2)]
    [InlineData(900)]
    public void Nothing_howls_when_one_looks_from_another_place(float away)
    {
        var eye = new SceneObject("Eye").Add(new SoundEar()).Object;
        for (int i = 0; i < 12; i++)
        {
            eye.Position += new Vector3(i == 6 ? away : 0, 0, 0.5f);
            World.Frame();
            if (i > 1) Assert.Equal(30, Sound.Ear.Velocity.Length(), 0.1f);
        }
    }

    [Fact]
    public void At_ten_pictures_a_second_a_fast_car_sounds_no_higher_than_it_is()
    {
        var eye = new SceneObject("Eye").Add(new SoundEar()).Object;
        var engine = new SceneObject("Engine").Add(new SoundSource { Clip = new(new short[Source.Rate * 9], 1) });
        engine.Play();
        for (int i = 0; i < 40; i++)
        {
            eye.Position += new Vector3(0, 0, 6);
            engine.Object.Position = eye.Position + new Vector3(0, 0, 8);
            World.Frame(0.1f);
        }
        Assert.Equal(4, engine.Time, 0.1f);
    }
}
