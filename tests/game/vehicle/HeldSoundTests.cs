using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class HeldSoundTests : DrivingTest
{
    [Fact]
    public void A_pause_is_silent_in_the_middle_of_a_street_and_of_braking()
    {
        var city = new SceneObject("City").Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/car/brakes"), Loops = true });
        city.Object.Add(new CitySounds(Street().Layout)).Add(city, _ => 1);
        var level = new SceneObject("Level").Add(new LevelLoader());
        Start();
        Roll(100);
        car.brakeInput = 1;
        Run(0.5f);
        var brakes = car.Object.Find($"{CarSounds.Holder}/Brake Sound AudioSource")!.Get<SoundSource>()!;
        Assert.Equal((true, true), (city.Playing, brakes.Playing));
        level.Pause();
        Run(1);
        Assert.Empty(Scenes.FindAll<SoundSource>().Where(source => source.Playing).Select(source => source.Object.Name));
        EnviromentSoundSettings.RefreshSliderValue(0.4f);
        level.Resume();
        Run(0.1f);
        Assert.Equal((true, true), (city.Playing, brakes.Playing));
        Assert.Equal(0.4f, car.Object.Find($"{CarSounds.Holder}/Skid Sound AudioSource")!.Get<SoundSource>()!.Volume);
    }

    [Fact]
    public void The_brakes_are_heard_without_a_gap()
    {
        Start();
        Roll(100);
        car.brakeInput = 1;
        var brakes = car.Object.Find($"{CarSounds.Holder}/Brake Sound AudioSource")!.Get<SoundSource>()!;
        for (Run(0.5f); car.speed > 15; Run(0.02f)) Assert.True(brakes.Playing, $"silent at {car.speed} km/h");
    }

    [Fact]
    public void The_starter_is_heard_until_the_engine_is()
    {
        List<float> heard = [];
        Speaker.Heard = samples => heard.AddRange(samples);
        Run(2);
        Speaker.Heard = null;
        var moments = heard.Chunk(Source.Rate / 10).Select(moment => moment.Max(MathF.Abs)).SkipWhile(loud => loud < 0.01f).ToList();
        Assert.True(moments.Count > 20);
        Assert.All(moments, loud => Assert.True(loud > 0.004f, string.Join(" ", moments)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_feels_a_crash_of_ones_own_car_and_no_other(bool own)
    {
        var rival = Spawn(place =>
        {
            place.LocalPosition += 400 * Vector3.UnitX;
            place.Get<VHC_CarControllerV3>()!.externalController = true;
        });
        Start();
        var hit = (own ? car : rival).Object;
        new SceneObject("Wall") { LocalPosition = hit.Position + 5 * hit.Forward }.Add(new BoxCollider { Size = new(8, 4, 1) });
        hit.Get<VHC_CarControllerV3>()!.Rigid.Velocity = hit.Forward * 15;
        List<float> heard = [];
        Speaker.Heard = samples => heard.AddRange(samples);
        Run(1);
        Speaker.Heard = null;
        // The hum under the seat, among engines and the crash itself.
        double sine = 0, cosine = 0;
        for (int i = 0; i < heard.Count; i += 2)
        {
            double turn = Math.Tau * 47 * (i / 2) / Source.Rate;
            (sine, cosine) = (sine + heard[i] * Math.Sin(turn), cosine + heard[i] * Math.Cos(turn));
        }
        Assert.Equal(own, Math.Sqrt(sine * sine + cosine * cosine) * 4 / heard.Count > 0.04);
    }
}
