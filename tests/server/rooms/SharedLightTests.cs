using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The lights of a shared city: a newcomer takes them over from the master.</summary>
public sealed class SharedLightTests : WorldTest
{
    readonly RoomTable table = new(rules: RoomProtocol.Rules());
    readonly SceneObject posts;
    readonly List<LaneTrafficLight> lights = [];

    public SharedLightTests()
    {
        posts = new("Lights");
        Prefstore.Store = new();
        Prefstore.SetString("currentMode", "onlineGameplay");
        RoomSession.Link = () => new MemoryLink(table.Service, () => table.Now);
        RoomSession.Seconds = () => table.Now;
    }

    public override void Dispose()
    {
        (RoomSession.Link, RoomSession.Seconds) = (null, null);
        base.Dispose();
    }

    void Play(float seconds)
    {
        for (float played = 0; played < seconds; played += 0.1f)
        {
            table.Run();
            World.Run(0.1f);
        }
    }

    RoomClient EnterCity()
    {
        var me = RoomSession.Instance.Client;
        me.Reached += () => Enter(me);
        me.Connect("1", "local", "me");
        for (int i = 0; i < 50 && me.State != RoomState.InRoom; i++) Play(0.1f);
        Assert.Equal(RoomState.InRoom, me.State);
        return me;
    }

    static void Enter(RoomClient player) => player.JoinOrCreate("city", new(6), new() { [new RoomRules().ModeProperty] = 0 });

    RoomClient Other(string name)
    {
        var other = table.Player(name);
        Enter(other);
        table.Run();
        return other;
    }

    void BuildCity()
    {
        var net = new LaneNet(new(new("test", "", 1, new(100, 100), (_, _) => 0, [], [], [], [], []),
            new(new("test", "", 1, new(100, 100), (_, _) => 0, [], [], [], [], [])), (_, _) => 0));
        for (int i = 0; i < 3; i++)
            lights.Add(posts.AddChild("Light")
                .Add(new LaneTrafficLight { manager = net,
                lights = [Phase(LaneLight.LightType.Green), Phase(LaneLight.LightType.Yellow), Phase(LaneLight.LightType.Red)] }));
        var shared = new SceneObject("Shared");
        shared.Add(new OnlineTrafficSystemController
        {
            trafficLight = posts, OTLGroupInfo = [new() { OTLSubInfo = [new() { light = lights[0] }] },
                new() { OTLSubInfo = [new() { light = lights[1] }, new() { light = lights[2] }] }],
        });
        shared.Add(new OnlineTrafficRoomnetController());
    }

    static LaneLight Phase(LaneLight.LightType type) => new() { lightType = type, lightTime = 20 };

    [Fact]
    public void The_master_tells_whoever_asks()
    {
        EnterCity();
        BuildCity();
        Play(5);
        var newcomer = Other("newcomer");
        object?[] told = [];
        newcomer.On(CityEvents.Lights, (_, content) => told = content);
        newcomer.Raise(CityEvents.LightsAsked);
        Play(2);
        var groups = Utils.FromJson<List<OTLGroupBase>>(Assert.IsType<string>(told[0]))!;
        Assert.IsType<float>(told[1]);
        Assert.Equal([1, 2], groups.Select(group => group.OTLBase.Count));
        Assert.All(groups.SelectMany(group => group.OTLBase), light => Assert.Equal((0, 14), (light.OTLIndex, MathF.Round(light.OTLRemainingTime))));
        Assert.StartsWith("""[{"OTLBase":[{"OTLIndex":0,"OTLRemainingTime":13.""", (string)told[0]!);
    }

    [Fact]
    public void A_newcomer_waits_for_the_masters_lights()
    {
        var master = Other("master");
        master.On(CityEvents.LightsAsked, (sender, _) => master.RaiseTo(sender, CityEvents.Lights,
            """[{"OTLBase":[{"OTLIndex":1,"OTLRemainingTime":15}]},{"OTLBase":[{"OTLIndex":7,"OTLRemainingTime":15}]}]""",
            (float)RoomSession.Current!.Clock - 5));
        EnterCity();
        BuildCity();
        Play(1);
        Assert.False(posts.Active);
        Play(2);
        Assert.Equal((1, 9), (lights[0].lightToPlay, MathF.Round(lights[0].remainingTime)));
        // What makes no sense and what was left out: dark, as nobody knows their phase.
        Assert.All(lights.Skip(1), light => Assert.Equal(-1, light.remainingTime));
        Assert.Equal(["Master'a Bilgi gönderildi."], TakeErrors());
    }

    [Fact]
    public void Whoever_follows_a_master_runs_the_lights()
    {
        var master = Other("master");
        EnterCity();
        BuildCity();
        Play(3);
        Assert.False(posts.Active);
        master.Leave();
        Play(10);
        Assert.All(lights, light => Assert.InRange(light.remainingTime, 0, 20));
        Assert.Equal(["Master'a Bilgi gönderildi."], TakeErrors());
    }
}
