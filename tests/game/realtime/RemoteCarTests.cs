using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Another player's car, as the messages of the room make it.</summary>
public sealed class RemoteCarTests : WorldTest
{
    const int Other = 2, View = Other * ViewIds.Each + 1;

    readonly ToyLink link = new();
    readonly VHC_CarControllerV3 car;
    int number;

    public RemoteCarTests()
    {
        Prefstore.Store = new();
        RoomSession.Link = () => link;
        RoomSession.Seconds = () => Clock.RealTime;
        var client = RoomSession.Instance.Client;
        client.Failed = error => Errors.Add(error.ToString());
        client.Connect("1", "local", "ticket");
        link.Deliver(Start(RoomCode.Welcome).Put("me").Put(2));
        object?[] players = new object?[] { new object?[] { 1, "me", new Dictionary<string, object?>() },
            new object?[] { Other, "other", new Dictionary<string, object?>() } };
        var joined = Start(RoomCode.Joined).Put("ride").Put(false).Put(1).Put(Other);
        link.Deliver(new RoomOptions(6).Write(joined).Put(0.0).Put((object)new Dictionary<string, object?>()).Put((object)players));
        link.Deliver(Start(RoomCode.Spawned).Put(Other).Put(View).Put("308").Put(Vector3.Zero).Put(Quaternion.Identity).Put((object)new object?[0]));

        new SceneObject("Ground") { Position = new(0, -0.5f, 0), Layer = GameLayers.Road }
            .Add(new BoxCollider { Size = new(2000, 1, 2000), Surface = GroundKind.Asphalt });
        car = Assets.Load<Template>("308")!.Create(null, thing =>
        {
            thing.Position = new(0, 0.8f, 0);
            thing.Add(new RoomObject(client.FindView(View)!));
            thing.Get<VHC_CarControllerV3>()!.externalController = true;
            thing.Add(new VHC_RoomnetNetwork());
        }).Get<VHC_CarControllerV3>()!;
        World.Run(0.2f);
    }

    public override void Dispose()
    {
        RoomSession.Link = null;
        RoomSession.Seconds = null;
        base.Dispose();
    }

    static WireWriter Start(RoomCode code) => new WireWriter().Raw((byte)code);

    /// <summary>The state of a car with four wheels, in the told order.</summary>
    WireWriter State(Vector3 place, Vector3 velocity, float gas = 0.5f, int gear = 2, int gears = 6, float nose = 0)
    {
        var state = Start(RoomCode.Stated).Put(View).Put(++number).Put(RoomSession.Instance.Client.Clock);
        state.Put(gas).Put(0f).Put(0.1f).Put(0f).Put(1f).Put(0f).Put(0f).Put(gear).Put(1).Put(false).Put(true).Put(true).Put(true).Put(false).Put(2);
        for (int i = 0; i < 4; i++) state.Put(-1f);
        state.Put(true).Put(1).Put(100f).Put(false).Put(2000f).Put(2000f).Put(1000f).Put(7000f).Put(1f).Put(true).Put(true).Put(true);
        state.Put(15f).Put(100f).Put(5000f).Put(5000f).Put(0f).Put(220f).Put(15f).Put(1f).Put(gears).Put(0.3f).Put(0.8f).Put(0.25f);
        state.Put(false).Put(1f).Put(true).Put(true).Put(true).Put(true).Put(true).Put(true).Put(true).Put(false).Put(false).Put(false);
        return state.Put(place).Put(Euler.ToRotation(new(-nose, 0, 0))).Put(velocity);
    }

    [Fact]
    public void It_takes_over_what_its_owner_does()
    {
        link.Deliver(State(new(0, 0.8f, 2), new(0, 0, 5)));
        World.Frame(Clock.Step);
        Assert.Equal((0.5f, 2, true, VHC_CarControllerV3.IndicatorsOn.Left, false),
            (car.gasInput, car.currentGear, car.useNos, car.indicatorsOn, car.canControl));
        Assert.Equal(-1, car.allWheelColliders[3].camber);
    }

    /// <summary>Where it may touch the own car it is shown where it is now, and farther away later.</summary>
    [Fact]
    public void It_keeps_its_pace_while_one_follows_it_now_nearer_and_now_farther()
    {
        const float speed = 25;
        SceneObject own = new("Own");
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false }).localCr = own;
        Queue<(double Due, byte[] State)> line = new();
        for (int i = 0; i < 1500; i++)
        {
            float there = speed * i * Clock.Step, before = car.Object.Position.Z;
            own.Position = new(0, 0.8f, there - 30 - 12 * MathF.Sin(i / 100f));
            if (i % 5 == 0) line.Enqueue((Clock.RealTime + 0.15, State(new(0, 0.8f, there), new(0, 0, speed)).Written.ToArray()));
            while (line.TryPeek(out var next) && next.Due <= Clock.RealTime) link.Deliver(line.Dequeue().State);
            World.Frame(Clock.Step);
            if (i > 150) Assert.InRange((car.Object.Position.Z - before) / Clock.Step, 0.6f * speed, 1.4f * speed);
        }
    }

    /// <summary>A kerb has just thrown it up, or it comes down from a jump.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(-6, -2)]
    public void It_comes_down_to_the_road_and_stays_there_while_words_of_it_stay_out(float climbs, float nose)
    {
        for (int i = -5; i <= 0; i++)
        {
            link.Deliver(State(new(0, MathF.Max(0.75f, 1 + climbs * i / 10), 2 * i), new(0, climbs, 20), nose: nose * i));
            World.Run(0.1f);
        }
        World.Run(0.6f);
        Assert.InRange(car.Object.Position.Y, 0.6f, 0.9f);
    }

    /// <summary>Afloat, on another car or on its roof, some way off.</summary>
    [Fact]
    public void It_rests_also_where_it_does_not_stand_on_its_wheels()
    {
        SceneObject own = new("Own") { Position = new(45, 0.8f, 0) };
        new SceneObject("Cars").Add(new NetworkManager { BringsOwnCar = false }).localCr = own;
        Queue<byte[]> line = new();
        for (int i = 0; i < 200; i++)
        {
            if (i % 5 == 0) line.Enqueue(State(new(0, 2, 0), default).Written.ToArray());
            if (i % 5 == 0 && line.Count > 1) link.Deliver(line.Dequeue());
            World.Frame(Clock.Step);
            if (i > 50) Assert.Equal(2, car.Object.Position.Y, 0.01f);
        }
    }

    [Fact]
    public void The_others_see_ones_own_car_go_on_evenly_however_the_pictures_come()
    {
        const int own = ViewIds.Each + 1;
        link.Deliver(Start(RoomCode.Spawned).Put(1).Put(own).Put("308").Put(Vector3.Zero).Put(Quaternion.Identity).Put((object)new object?[0]));
        var mine = Assets.Load<Template>("308")!.Create(null, thing =>
        {
            thing.Position = new(20, 0.8f, 0);
            thing.Add(new RoomObject(RoomSession.Instance.Client.FindView(own)!));
            thing.Add(new VHC_RoomnetNetwork());
        });
        World.Run(0.2f);
        mine.Get<RigidBody>()!.Velocity = 30 * Vector3.UnitZ;
        List<(double Clock, float Z)> told = [];
        // A state ends with place, turn and speed.
        link.Sent = message =>
        {
            if (message[0] == (byte)RoomCode.State) told.Add((Clock.RealTime, BitConverter.ToSingle(message, message.Length - 34)));
        };
        float[] pictures = [0.014f, 0.019f, 0.016f, 0.025f];
        for (int i = 0; i < 120; i++) World.Frame(pictures[i % pictures.Length]);
        var speeds = told.Skip(1).Select((now, i) => (now.Z - told[i].Z) / (now.Clock - told[i].Clock)).ToList();
        Assert.InRange(speeds.Count, 15, 30);
        Assert.All(speeds.Skip(1).Select((now, i) => now - speeds[i]), change => Assert.InRange(Math.Abs(change), 0, 1.5));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_backs_up_gives_gas_for_the_others_too_whichever_gearbox_each_has_chosen(bool byHand)
    {
        const int own = ViewIds.Each + 1;
        link.Deliver(Start(RoomCode.Spawned).Put(1).Put(own).Put("308").Put(Vector3.Zero).Put(Quaternion.Identity).Put((object)new object?[0]));
        var mine = Assets.Load<Template>("308")!.Create(null, thing =>
        {
            thing.Position = new(20, 0.8f, 0);
            thing.Add(new RoomObject(RoomSession.Instance.Client.FindView(own)!));
            thing.Add(new VHC_RoomnetNetwork());
        }).Get<VHC_CarControllerV3>()!;
        World.Run(1.5f);
        byte[] told = [];
        link.Sent = message =>
        {
            if (message[0] == (byte)RoomCode.State) told = message;
        };
        VHC_Settings.Instance.useAutomaticGear = !byHand;
        (mine.direction, mine.gasInput, mine.brakeInput) = (-1, byHand ? 1 : 0, byHand ? 0 : 1);
        World.Run(0.5f);
        Assert.Equal((1, 0), (mine._gasInput, mine._brakeInput));
        VHC_Settings.Instance.useAutomaticGear = byHand;
        int head = Start(RoomCode.State).Put((byte)0).Put(own).Put(0).Put(0.0).Written.Length;
        link.Deliver([.. Start(RoomCode.Stated).Put(View).Put(++number).Put(RoomSession.Instance.Client.Clock).Written, .. told[head..]]);
        World.Frame(Clock.Step);
        Assert.Equal((-1, 1, 0), (car.direction, car._gasInput, car._brakeInput));
    }

    [Fact]
    public void Its_state_counts_whole_or_not_at_all()
    {
        link.Deliver(State(new(0, 0.8f, 2), default));
        byte[] other = State(new(0, 0.8f, 4), default, gas: 1, gear: 0, gears: 3).Written.ToArray();
        link.Deliver(other[..^9]);
        World.Frame(Clock.Step);
        Assert.Equal((0.5f, 2, 6), (car.gasInput, car.currentGear, car.totalGears));
    }

    [Fact]
    public void It_does_not_leave_the_world()
    {
        link.Deliver(State(new(0, 0.8f, 2), default));
        for (int i = 0; i < 40; i++)
        {
            link.Deliver(State(new(i % 2 == 0 ? 1e30f : -1e30f, 1e25f, 0), default));
            World.Frame(Clock.Step);
        }
        Assert.InRange(car.Object.Position.Length(), 0, 10);
    }

    [Fact]
    public void Dents_stay_as_long_as_its_owner_has_them()
    {
        void Hit() => car.Damage.Hit(new(null!, null!, car.Object.Position + 2 * car.Object.Forward, -car.Object.Forward, -15 * car.Object.Forward, 0));
        link.Deliver(State(new(0, 0.8f, 2), default));
        World.Run(0.3f);
        Hit();
        World.Run(0.3f);
        Assert.True(car.Damage.IsDented);
        World.Run(2);
        Assert.False(car.Damage.IsDented);
        Call("SyncDents", (object)new float[] { 0.5f, 0, 2, 0.7f, 0, 0, -0.1f });
        // His words were late, and he is somewhere else at once.
        link.Deliver(State(new(0, 0.8f, 60), default));
        World.Run(0.6f);
        Hit();
        World.Run(2.5f);
        Assert.Equal(7, car.Damage.Told.Length);
    }

    /// <summary>Who comes later hears the same call.</summary>
    [Fact]
    public void Its_dents_and_broken_lamps_are_those_that_its_owner_has()
    {
        var lamps = car.Object.All<Glow>().Where(lamp => lamp.Object.Position.Z > car.Object.Position.Z + 1).ToList();
        Assert.NotEmpty(lamps);
        var corner = car.Object.WorldPose.Inward(new(lamps[0].Object.Position, Quaternion.Identity, Vector3.One)).Position;
        Call("SyncDents", (object)new float[] { corner.X, corner.Y, corner.Z, 0.7f, 0, 0, -0.1f });
        World.Run(0.6f);
        Assert.Equal((true, false), (car.Damage.IsDented, lamps[0].Enabled));
        Assert.Contains(lamps, lamp => lamp.Enabled);
        foreach (object? nonsense in (object?[])[new[] { float.NaN, 1, 1, 1, 1, 1, 1 }, new[] { 0f, 0, 2, 1, 0, 0, 50 }, new float[3], Array.Empty<float>()])
        {
            Call("SyncDents", nonsense);
            World.Run(0.6f);
            Assert.Equal((false, true), (car.Damage.IsDented, lamps[0].Enabled));
        }
    }

    [Fact]
    public void However_often_its_owner_tells_of_dents_its_metal_is_bent_now_and_then_and_ends_as_he_has_said_last()
    {
        int before = car.Damage.Changes;
        for (int i = 1; i <= 60; i++)
        {
            Call("SyncDents", (object)new float[] { 0, 0.5f, 2, 1, 0, 0, -0.001f * i });
            World.Frame(Clock.Step);
        }
        Assert.InRange(car.Damage.Changes - before, 1, 4);
        World.Run(0.6f);
        Assert.Equal(-0.06f, car.Damage.Told[^1], 4);
    }

    [Fact]
    public void Another_number_of_gears_comes_with_their_curves()
    {
        foreach (int gears in (int[])[9, 1, 12])
        {
            link.Deliver(State(new(0, 0.8f, 2), default, gear: 11, gears: gears));
            World.Frame(Clock.Step);
            World.Frame(Clock.Step);
            Assert.Equal((gears, gears - 1), (car.engineTorqueCurve.Length, car.currentGear));
        }
    }

    void Call(string name, params object?[] content) => link.Deliver(Start(RoomCode.Called).Put(Other).Put(View).Put(name).Put((object)content));

    [Fact]
    public void It_is_heard_and_flashes_when_its_owner_says_so()
    {
        car.Object.Add(new OTDPlayerSyncer());
        car.Object.Add(new CarSyncer());
        bool Sounds(string source) => car.Object.Find(source)!.Get<SoundSource>()!.Playing;
        var body = car.Object.Get<CarCustomization>()!;
        Call("SendSirenPlayToNetwork", 2);
        Call("SendSirenPlayToNetwork", 99);
        Call("SendHornPlayToNetwork");
        Call("SendSirenOpenCloseToNetwork", true);
        World.Frame(Clock.Step);
        Assert.Equal((false, true, true, true), (Sounds("Siren1"), Sounds("Siren2"), Sounds("RES"), body.cakar!.Active));
        Call("SendSirenStopToNetwork", 2);
        Call("SendHornStopToNetwork");
        Call("SendSirenOpenCloseToNetwork", "yes");
        Call("SendSirenOpenCloseToNetwork", false);
        // Its place is where its owner has it: nobody freezes it from afar.
        Call("BurnFuncRPC", false);
        World.Frame(Clock.Step);
        Assert.Equal((false, false, false, Axes.None), (Sounds("Siren2"), Sounds("RES"), body.cakar.Active, car.Rigid.Frozen));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_comes_later_sees_its_light_bar_as_its_driver_has_left_it(bool inArena)
    {
        Dictionary<string, object?> card = new() { ["data"] = """{"carProperty":{"carPoliceLight":1}}""" };
        link.Deliver(Start(RoomCode.PlayerChanged).Put(Other).Put((object)card));
        car.Object.Add<CarVoice>(inArena ? new OBRCarRoomnet() : new NwPlayerSyncer());
        Call("SendSirenOpenCloseToNetwork", false);
        World.Run(0.1f);
        var body = car.Object.Get<CarCustomization>()!;
        Assert.Equal((1, false), (body.currentCarProperty.carPoliceLight, body.cakar!.Active));
    }

    [Fact]
    public void In_a_race_too_one_sees_its_nitro_burn()
    {
        car.Object.Add(new OnlineRankedRaceCarController());
        link.Deliver(State(new(0, 0.8f, 2), default));
        World.Run(0.1f);
        Assert.True(car.eO is { Active: true });
    }

    [Fact]
    public void No_message_breaks_it()
    {
        var random = new Random(3);
        for (int i = 0; i < 50_000; i++)
        {
            byte[] good = (i % 2 == 0 ? State(new(i, 1, 0), new(9, 9, 9), gas: 1e30f, gear: int.MaxValue)
                : Start(RoomCode.Called).Put(Other).Put(View).Put("OpenCloseDoorRPC").Put((object)new object?[] { 1f, "x" })).Written.ToArray();
            for (int changes = random.Next(4); changes > 0; changes--) good[random.Next(good.Length)] = (byte)random.Next(256);
            link.Deliver(good[..random.Next(1, good.Length + 1)]);
            if (i % 500 == 0) World.Frame(Clock.Step);
        }
        Assert.True(float.IsFinite(car.Object.Position.Length()));
        Assert.InRange(car.currentGear, 0, car.totalGears - 1);
        Assert.InRange(car.gasInput, 0, 1);
    }

    sealed class ToyLink : IServiceLink
    {
        public event Action? Opened;
        public event Arrival? Arrived;
        public event Action<string>? Closed;
        public Action<byte[]> Sent = static _ => { };

        public void Deliver(WireWriter message) => Deliver(message.Written.ToArray());
        public void Deliver(byte[] message) => Arrived?.Invoke(message);
        public void Open(ReadOnlySpan<byte> hello) => Opened?.Invoke();
        public void Send(ReadOnlySpan<byte> message, bool reliable) => Sent(message.ToArray());
        public void Flush() { }
        public void Poll() { }
        public void Close() => Closed?.Invoke("closed");
        public void Dispose() { }
    }
}
