using Quarv.Engine;

namespace Quarv.Tests;

public class SirenTests : DrivingTest
{
    static Siren Button(int id) => new SceneObject($"Siren {id}").Add(new Siren { id = id });

    SoundSource Source(int id) => car.Object.Find($"Siren{id}")!.Get<SoundSource>()!;

    [Theory]
    [InlineData(1, false)]
    [InlineData(Siren.Latching, true)]
    public void A_siren_sounds_while_it_is_held_and_one_stays_on(int id, bool stays)
    {
        var siren = Button(id);
        Prefstore.SetFloat(Volumes.StreetKey, 0.4f);
        Run(0.1f);
        siren.PointerDown();
        Run(0.5f);
        Assert.Equal((true, 0.4f), (Source(id).Playing, Source(id).Volume));
        siren.PointerUp();
        World.Frame(Frame);
        Assert.Equal((stays, stays), (Source(id).Playing, siren.IsLit));
        siren.PointerDown();
        siren.PointerUp();
        World.Frame(Frame);
        Assert.False(Source(id).Playing);
    }

    [Fact]
    public void A_horn_is_as_loud_as_the_street()
    {
        Prefstore.SetFloat(Volumes.StreetKey, 0.4f);
        Start();
        var panel = new SceneObject("Panel").Add(new VHC_MobileButtons());
        panel.HornSetUp();
        panel.HornPlay();
        var horn = car.Object.Find("RES")!.Get<SoundSource>()!;
        Assert.Equal((true, 0.4f), (horn.Playing, horn.Volume));
    }

    [Theory]
    [InlineData("308", -1, "000")]
    [InlineData("308", 0, "101")]
    [InlineData("fire_merso", -1, "010")]
    public void The_light_bar_switch_turns_a_bought_and_a_built_in_bar_on_and_off(string id, int bought, string seen)
    {
        Database.Instance.CurrentCar = id;
        Database.Instance.CarCustomizationInfos = new() { [id] = new() { carName = id, carPoliceLight = bought } };
        var body = Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = new(20, 1, 0)).Get<CarCustomization>()!;
        Run(0.1f);
        var siren = Button(Siren.LightBar);
        string states = "";
        for (int i = 0; i < 3; i++)
        {
            siren.PointerDown();
            siren.PointerUp();
            Run(0.05f);
            Assert.Equal(body.isCakarActive, body.cakar!.Active || body.realCakar is { Active: true });
            states += body.isCakarActive ? 1 : 0;
        }
        Assert.Equal(seen, states);
    }

    [Fact]
    public void The_light_bar_flashes_left_and_right_with_a_short_break_in_each_flash()
    {
        SceneObject left = new("Left"), right = new("Right") { Active = false };
        new SceneObject("Bar").Add(new Cakar { sol = left, sag = right });
        string seen = "";
        for (int i = 0; i < 20; i++)
        {
            World.Run(0.05f);
            seen += left.Active ? 'L' : right.Active ? 'R' : '.';
        }
        Assert.Equal("LLLLLLLLLRR..RRRRRRR", seen);
    }
}
