using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>One car of the town on a straight street, and the player's car in its way.</summary>
public sealed class TrafficCarTests : DrivingTest
{
    readonly TrafficWays ways;
    readonly TrafficCar other;

    public TrafficCarTests()
    {
        var plan = new WorldPlan("test", "", 1, new(1600, 1600), (_, _) => 0,
            [new("Long", RoadKind.Street, 0, [new(0, -700), new(0, 700)]), new("Cross", RoadKind.Avenue, 0, [new(-300, 300), new(300, 300)]),
                new("Fast", RoadKind.Motorway, 0, [new(500, -700), new(500, 0)])], [],
            [], [[new(-800, -800), new(800, -800), new(800, 800), new(-800, 800)]], []);
        ways = new SceneObject("Map").Add(new TrafficWays(new SceneObject("World").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)))));
        other = Assets.Load<Template>("New Traffic Cars/golf")!.Create().Get<TrafficCar>()!;
        other.Drive(Lane, 500);
    }

    /// <summary>Northwards, up to the lights.</summary>
    LaneRun Lane => Array.Find(ways.Lanes, lane => lane.First.X > 0 && lane.First.Z < -600 && lane.Last.Z > 200)!;

    void PutPlayer(float ahead, float speed = 0)
    {
        car.Rigid.Teleport(other.Object.Position with { Z = other.Object.Position.Z + ahead }, Quaternion.Identity);
        Roll(speed);
    }

    [Fact]
    public void It_stops_behind_what_stands_there_and_passes_after_a_while()
    {
        PutPlayer(60);
        Run(7);
        Assert.InRange(car.Object.Position.Z - other.Object.Position.Z, 5, 14);
        Assert.InRange(other.Speed, 0, 0.5f);
        Run(16);
        Assert.True(other.Object.Position.Z > car.Object.Position.Z + 8, $"{other.Object.Position} against {car.Object.Position}");
        Assert.False(other.Loose);
        // Back on its way, off the parked cars.
        Assert.InRange(other.Object.Position.X, 1.25f, 1.5f);
    }

    /// <summary>On the motorway, counted from its middle.</summary>
    LaneRun Fast(int number) =>
        Array.Find(ways.Lanes, lane => lane.Strip.Edge.Kind == RoadKind.Motorway && lane.Lane.Way > 0 && lane.Lane.Number == number)!;

    [Fact]
    public void Put_onto_a_motorway_it_stops_before_whoever_stands_there()
    {
        car.Rigid.Teleport(Fast(2).At(330).Position + 0.75f * Vector3.UnitY, Quaternion.Identity);
        other.Drive(Fast(2), 300);
        Assert.True(other.Speed > 5);
        Run(5);
        Assert.InRange(car.Object.Position.Z - other.Object.Position.Z, 5, 14);
        Assert.False(other.Loose);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_goes_round_when_nobody_comes_along_there(bool isPlayer)
    {
        car.Rigid.Teleport(Fast(2).At(330).Position + 0.75f * Vector3.UnitY, Quaternion.Identity);
        other.Drive(Fast(2), 310);
        var second = isPlayer ? Spawn().Object : Assets.Load<Template>("New Traffic Cars/golf")!.Create();
        for (int i = 0; i < 10; i++)
        {
            if (second.Get<TrafficCar>() is { } driven) driven.Drive(Fast(1), 260);
            else
            {
                second.Get<RigidBody>()!.Teleport(Fast(1).At(260).Position + 0.75f * Vector3.UnitY, Quaternion.Identity);
                second.Get<RigidBody>()!.Velocity = 25 * Vector3.UnitZ;
            }
            Run(1);
        }
        Assert.InRange(other.Speed, 0, 0.3f);
        Run(10);
        Assert.True(other.Object.Position.Z > car.Object.Position.Z + 8, $"{other.Object.Position} against {car.Object.Position}");
        Assert.False(other.Loose || second.Get<TrafficCar>() is { Loose: true });
    }

    [Fact]
    public void Two_who_meet_beside_what_stands_there_get_past_each_other()
    {
        PutPlayer(60);
        for (int i = 0; i < 60 && other.Object.Position.X > -1; i++) Run(0.5f);
        var second = Assets.Load<Template>("New Traffic Cars/golf")!.Create().Get<TrafficCar>()!;
        var back = Array.Find(ways.Lanes, lane => lane.First.X < 0 && lane.First.Z > 200 && lane.Last.Z < -600)!;
        second.Drive(back, back.First.Z - other.Object.Position.Z - 26);
        Run(50);
        Assert.True(other.Object.Position.Z > car.Object.Position.Z + 20, $"{other.Object.Position} against {car.Object.Position}");
        Assert.True(second.Object.Position.Z < car.Object.Position.Z - 20, $"{second.Object.Position} against {car.Object.Position}");
    }

    /// <summary>As at the end of a race, far from where it began.</summary>
    [Fact]
    public void Those_who_were_away_do_not_come_back_before_the_eyes_of_the_driver()
    {
        SceneObject eye = new("Eye");
        eye.Add(new SoundEar());
        TrafficSpawner spawner = new() { totalCars = 12 };
        spawner.Blueprints.Add(Assets.Load<Template>("New Traffic Cars/golf")!);
        new SceneObject("Traffic").Add(spawner);
        void Stand(float along)
        {
            (car.Rigid.Velocity, eye.Position) = (default, new(1.4f, 2, along));
            car.Rigid.Teleport(new(1.4f, 1, along), Quaternion.Identity);
            Run(0.1f);
        }
        Stand(-500);
        Run(3);
        Assert.Equal(12, TrafficCar.All.Count);
        spawner.Switch(false);
        Stand(-100);
        spawner.Switch(true);
        Run(0.1f);
        Assert.DoesNotContain(TrafficCar.All, back => back.Object.Position.Z is > -100 and < 20);
    }

    [Fact]
    public void Whoever_gets_nowhere_for_a_minute_is_caught()
    {
        SceneObject barrier = new("Barrier") { Position = other.Object.Position + new Vector3(0, 1, 30) };
        barrier.Add(new BoxCollider { Size = new(60, 3, 1) });
        barrier.Add(new RigidBody { Kinematic = true });
        Run(50);
        Assert.False(other.IsCaught);
        Run(25);
        Assert.True(other.IsCaught);
    }

    [Fact]
    public void Whoever_is_too_close_falls_back()
    {
        car.Rigid.Teleport(new(60, 1, 0), Quaternion.Identity);
        var second = Assets.Load<Template>("New Traffic Cars/golf")!.Create().Get<TrafficCar>()!;
        second.Drive(Lane, 500 - other.Length - 0.2f);
        Run(4);
        Assert.InRange(other.Object.Position.Z - second.Object.Position.Z - other.Length, 0.9f, 12);
        Assert.False(other.Loose || second.Loose);
    }

    [Fact]
    public void It_waits_for_green()
    {
        car.Rigid.Teleport(new(60, 1, 0), Quaternion.Identity);
        foreach (var way in Lane.Lane.Connectors) way.Closed = true;
        Run(45);
        Assert.Equal((0, false), (MathF.Round(other.Speed), other.Loose));
        Assert.InRange(Lane.Last.Z - other.Object.Position.Z, 5, 10);
        foreach (var way in Lane.Lane.Connectors) way.Closed = false;
        Run(8);
        Assert.True(other.Speed > 3);
    }

    [Fact]
    public void It_overtakes_whoever_dawdles_where_there_is_another_lane()
    {
        var lane = Array.Find(ways.Lanes, lane => lane.First.X < -250 && lane.Last.X < 0 && lane.Lane.Number == lane.Strip.Lanes(lane.Lane.Way) - 1)!;
        other.Drive(lane, 20);
        HashSet<int> told = [];
        float ahead = 26;
        for (int i = 0; i < 130; i++, ahead += 0.4f)
        {
            var place = lane.At(20 + ahead).Position;
            car.Rigid.Teleport(place + 0.75f * Vector3.UnitY, Euler.ToRotation(new(0, 90, 0)));
            car.Rigid.Velocity = 4 * Vector3.UnitX;
            Run(0.1f);
            told.Add(other.Turning);
            // Nobody is put before its nose meanwhile.
            Assert.True(other.Passes(other.Object.Position + 5 * other.Object.Forward, 1));
        }
        Assert.True(other.Object.Position.X > car.Object.Position.X + 8, $"{other.Object.Position} against {car.Object.Position}");
        Assert.False(other.Loose);
        Assert.Contains(-1, told);
    }

    [Fact]
    public void Hit_hard_it_is_thrown_aside_and_drives_on_later()
    {
        var before = other.Object.Position;
        PutPlayer(-9, 100);
        Run(1);
        Assert.True(other.Loose);
        Run(2);
        Assert.True(other.Object.Position.Z > before.Z + 8);
        Assert.InRange(other.Object.Up.Y, 0.9f, 1.001f);
        // The player's car kept some of its speed: it hit a car, not a wall.
        Assert.True(car.Object.Position.Z > before.Z);
        car.Rigid.Teleport(new(60, 1, 0), Quaternion.Identity);
        Run(15);
        Assert.False(other.Loose);
    }

    [Fact]
    public void Dents_do_not_come_along_to_another_street()
    {
        PutPlayer(-20, 90);
        Run(2);
        bool IsDented() => other.Object.All<Visible>(hiddenToo: true).Exists(part => part.Dents is { Count: > 0 });
        Assert.True(IsDented());
        other.Drive(Lane, 100);
        Assert.False(IsDented());
    }

    [Fact]
    public void Round_a_corner_it_turns_evenly()
    {
        const float step = 0.25f;
        foreach (var way in ways.Lanes.SelectMany(lane => lane.Ways).Where(way => way.Turn is Turn.Left or Turn.Right))
        {
            float Heading(float along) => Euler.From(Euler.Along(way.At(along + step).Position - way.At(along).Position)).Y;
            for (float along = 0; along < way.Length - 2 * step; along += step)
                Assert.InRange(MathF.Abs(MathF.IEEERemainder(Heading(along + step) - Heading(along), 360)), 0, 5);
        }
    }

    /// <summary>Or a wreck would close it for good.</summary>
    [Fact]
    public void From_the_middle_of_a_junction_and_right_before_it_a_way_leads_on()
    {
        Assert.Equal(Turn.Straight, Assert.IsType<JunctionWay>(ways.Nearest(new(2.5f, 0, 301), Vector3.UnitZ, 9)?.Way).Turn);
        Assert.Equal(Lane, ways.Nearest(Lane.Last - Vector3.UnitZ, Vector3.Normalize(new(-1, 0, 0.3f)), 9)?.Way);
    }
}
