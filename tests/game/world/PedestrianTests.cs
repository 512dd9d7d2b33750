using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PedestrianTests : WorldTest
{
    readonly SceneObject town, walkers;
    readonly NPCSpawner spawner;
    readonly NPCController controller;

    public PedestrianTests()
    {
        Catalogue.Fill();
        (Database.Instance.IsOpenPublic, Database.Instance.QualityLevel) = (true, 0);
        foreach (string family in (string[])["man", "woman", "dog", "cat"])
            for (int i = 1; i < 8; i++) Assets.Add($"Blueprints/AIThings/{family}_{i}", place =>
            {
                place.Add(new Animator());
                place.Add(new OnFoot());
            });
        (town, walkers) = (new("Town"), new("Walkers"));
        var gone = new GameEvent();
        spawner = town.Add(new NPCSpawner { decreaseEvent = gone });
        town.Add(new GameEventListener { Event = gone }).Response += spawner.DecreaseCurrentNPC;
        controller = new SceneObject("Controller").Add(new NPCController { NpcSpawner = town, NpcMoverObjects = walkers });
        World.Frame();
    }

    public override void Dispose()
    {
        Database.Instance.IsOpenPublic = true;
        // The next test meets real people again.
        PeopleCatalogue.Fill();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    static SceneObject Path(string name, params float[] metres)
    {
        var path = new SceneObject(name);
        foreach (float z in metres) path.AddChild("Waypoint").Position = new(0, 0, z);
        return path;
    }

    void Use(params SceneObject[] paths)
    {
        spawner.activePaths.AddRange(paths);
        spawner.GetCurrentLimit();
    }

    [Theory]
    [InlineData(0, 20)]
    [InlineData(1, 20)]
    [InlineData(2, 35)]
    [InlineData(4, 45)]
    [InlineData(5, 65)]
    public void Quality_sets_how_many_walk(int quality, int limit)
    {
        spawner.npcLimit = 20;
        Database.Instance.QualityLevel = quality;
        town.Active = false;
        town.Active = true;
        Assert.Equal(limit, spawner.npcLimit);
    }

    /// <summary>A path holds one more than its share; at the end of it people go away and are no longer counted.</summary>
    [Fact]
    public void Paths_fill_up_and_empty()
    {
        Use([.. Enumerable.Range(0, 10).Select(i => Path($"long {i}", 0, 9000))]);
        World.Run(200);
        Assert.Equal((2, 20), (spawner.currentLimit, spawner.currentNpcCount));
        Assert.All(spawner.activePaths, path => Assert.InRange(spawner.GetPathCount(path.Name), 0, 3));
        for (int i = 9; i >= 0; i--) spawner.RemovePath(i);
        World.Frame();
        Assert.Equal((0, 0), (spawner.currentNpcCount, walkers.Children.Count));
        Use(Path("short", 0, 6));
        World.Run(20);
        Assert.InRange(spawner.GetPathCount("short"), 0, 2);
        Assert.Equal(spawner.currentNpcCount, walkers.Children.Count);
    }

    [Fact]
    public void Nobody_comes_or_goes_before_the_eyes_of_the_player()
    {
        new SceneObject("Scenes").Add(new VHC_SceneManager()).activePlayerVehicle = new SceneObject("Car") { Active = false }.Add(new VHC_CarControllerV3());
        var eye = new SceneObject("Eye");
        eye.Add(new SoundEar());
        World.Frame();
        Use(Path("ahead", 20, 60, 120, 150));
        World.Run(12);
        Assert.NotEmpty(walkers.Children);
        Assert.All(walkers.Children, walker => Assert.InRange(walker.Position.Z, 119, 151));
        var steps = new SceneObject("Walker").Add(new FollowPath { waypoints = [.. Path("short", 20, 30).Children] });
        var dog = new SceneObject("Dog") { Position = new(0, 0, 25) }.Add(new GoesHome("dog_2"));
        WetRoads.Rain = 1;
        // As when he gets out of his car.
        steps.CheckPathExist();
        World.Run(12);
        Assert.InRange(steps.Object.Position.Z, 19, 31);
        Assert.NotNull(steps.Live());
        Assert.NotNull(dog.Live());
        eye.Rotation = Euler.ToRotation(new(0, 180, 0));
        World.Run(2);
        Assert.Null(dog.Live());
        WetRoads.Dry();
        World.Run(12);
        Assert.Null(steps.Live());
        Assert.Contains(walkers.Children, walker => walker.Position.Z < 60);
    }

    /// <summary>Beside the pavement cars drive.</summary>
    [Fact]
    public void Whoever_had_to_step_aside_comes_back_to_his_path()
    {
        var walker = new SceneObject("Walker").Add(new FollowPath { waypoints = [.. Path("path", 0, 90).Children] });
        World.Run(1);
        walker.Object.Position += new Vector3(2, 0, 0);
        World.Run(5);
        Assert.InRange(walker.Object.Position.X, -0.1f, 0.4f);
        Assert.InRange(walker.Object.Position.Z, 8, 14);
    }

    [Fact]
    public void Nobody_uses_the_footpaths_round_a_car_that_is_gone()
    {
        SceneObject street = new("Street"), car = new("Car");
        street.Add(new PathNode { myPaths = [Path("pavement", 0, 10)] });
        street.Add(new BoxCollider { Size = new(20), Trigger = true });
        car.Add(new RigidBody { Weightless = true });
        car.Add(new NodeDetector());
        car.Add(new SphereCollider { Radius = 0.3f, Trigger = true });
        World.Run(0.2f);
        Assert.Single(spawner.activePaths);
        car.Destroy();
        World.Run(0.1f);
        Assert.Empty(spawner.activePaths);
    }

    [Fact]
    public void Switched_on_while_one_drives_they_walk_and_stand_in_that_street()
    {
        Database.Instance.IsOpenPublic = town.Active = false;
        town.DestroyNow();
        SceneObject street = new("Street"), car = new("Car"), crowd = new("Crowd"), group = crowd.AddChild("Group");
        street.Add(new PathNode { myPaths = [Path("pavement", 0, 10)] });
        street.Add(new BoxCollider { Size = new(20), Trigger = true });
        group.Add(new SphereCollider { Radius = 9, Trigger = true });
        var people = group.Add(new ModelGroupController { Enabled = false });
        var crowds = crowd.Add(new HumanModelsSpawnController());
        car.Add(new RigidBody { Weightless = true });
        car.Add(new NodeDetector());
        car.Add(new IdleNodeDetector());
        car.Add(new SphereCollider { Radius = 0.3f, Trigger = true });
        World.Run(0.2f);
        Assert.False(people.Enabled);
        Database.Instance.IsOpenPublic = true;
        crowds.OpenClosePublicUpdater();
        var later = new SceneObject("Town").Add(new NPCSpawner());
        World.Run(0.2f);
        Assert.True(people.Enabled);
        Assert.Single(later.activePaths);
    }

    [Fact]
    public void Switching_people_off_leaves_nothing_behind()
    {
        Use(Path("path", 0, 9000));
        World.Run(60);
        Assert.NotEmpty(walkers.Children);
        Set(false);
        Assert.Empty(walkers.Children);
        World.Run(10);
        Set(true);
        Assert.InRange(spawner.GetPathCount("path"), 0, 1);
        World.Run(10);
        Assert.NotEmpty(walkers.Children);

        void Set(bool on)
        {
            Database.Instance.IsOpenPublic = on;
            controller.ChangeState();
            World.Frame();
        }
    }

    [Theory]
    [InlineData("dog_2", 1, false, false)]
    [InlineData("dog_2", 0, true, true)]
    [InlineData("woman_4", 0, true, false)]
    [InlineData("woman_4", 1, false, true)]
    [InlineData("woman_3", 1, true, true)]
    public void Dogs_stay_at_home_in_heavy_rain_and_children_by_night(string name, float rain, bool isNight, bool isOut)
    {
        (WetRoads.Rain, WorldPicture.Look) = (rain, isNight ? Look.Night : Look.Day);
        Assert.Equal(isOut, NPCSpawner.IsOut(name));
        WetRoads.Dry();
        WorldPicture.Look = Look.Day;
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(2.3f, 0, true)]
    [InlineData(0, 1.3f, true)]
    [InlineData(0, 2.3f, false)]
    [InlineData(3.2f, 0, false)]
    public void Umbrellas_are_folded_where_they_would_touch_a_shelter(float along, float before, bool isFolded)
    {
        var stands = Matrix4x4.CreateRotationY(0.7f) * Matrix4x4.CreateTranslation(40, 3, -20);
        Assert.Equal(isFolded, StopShelters.Covers(stands, Vector3.Transform(new(along, 0, before), stands)));
    }

    [Fact]
    public void Everybody_has_clothes_for_the_rain() =>
        Assert.All(Cast.All, person => Assert.Contains(StreetClothes.Of(person), outfit => StreetClothes.Suits(outfit, Outdoors.Rain)));

    [Fact]
    public void Nobody_walks_through_snow_with_bare_arms_or_legs() =>
        Assert.All(Cast.All.SelectMany(StreetClothes.Of).Select(StreetClothes.Warm), outfit =>
            Assert.True(outfit is { Bottom: Bottom.Trousers or Bottom.Leggings, Top: not (Top.Tank or Top.Polo or Top.Shirt or Top.Vest or Top.None) }, outfit.ToString()));

    [Fact]
    public void A_dog_walks_beside_its_owner_and_goes_with_him()
    {
        SceneObject owner = new("Owner"), dog = new("Dog");
        dog.Add(new AtHeel { Owner = owner });
        for (int i = 0; i < 40; i++)
        {
            (owner.Position, owner.Rotation) = (new(0.1f * i, 0, 0.2f * i), Euler.ToRotation(new(0, 9 * i, 0)));
            World.Frame();
            Assert.InRange(Vector3.Distance(owner.Position, dog.Position), 0.6f, 1);
        }
        owner.Destroy();
        World.Frame();
        World.Frame();
        Assert.Null(dog.Live());
    }

    [Fact]
    public void A_dog_falls_behind_where_somebody_else_stands()
    {
        SceneObject owner = new("Owner"), dog = new("Dog"), other = new("Other") { Position = new(-0.8f, 0, 6) };
        dog.Add(new AtHeel { Owner = owner });
        foreach (var one in (SceneObject[])[owner, dog, other]) one.Add(new OnFoot());
        float nearest = float.MaxValue;
        for (int i = 0; i < 400; i++)
        {
            owner.Position = new(0, 0, 0.03f * i);
            World.Frame();
            nearest = MathF.Min(nearest, Vector3.Distance(dog.Position, other.Position));
        }
        Assert.True(nearest > 0.5f, $"{nearest}");
        Assert.True(dog.Position.X < -0.6f);
    }

    [Fact]
    public void A_loop_begins_anew_at_its_second_waypoint()
    {
        var walker = new SceneObject("Walker").Add(new FollowPathRepeatly { waypoints = [.. Path("loop", 0, 8, 16).Children] });
        List<int> seen = [];
        for (int i = 0; i < 1200; i++)
        {
            World.Frame();
            if (seen.Count == 0 || seen[^1] != walker.waypointIndex) seen.Add(walker.waypointIndex);
        }
        Assert.Equal([1, 2, 1, 2, 1], seen.Take(5));
    }

    [Fact]
    public void Two_who_meet_on_one_line_pass_beside_each_other()
    {
        SceneObject[] Line(float from, float to) => [.. new[] { from, to }.Select(z => new SceneObject("Waypoint") { Position = new(0, 0, z) })];
        SceneObject[] walkers = [.. new[] { Line(0, 12), Line(12, 0) }.Select(line =>
        {
            var walker = new SceneObject("Walker");
            walker.Add(new OnFoot());
            walker.Add(new FollowPathRepeatly { waypoints = [.. line] });
            return walker;
        })];
        float nearest = float.MaxValue;
        for (int i = 0; i < 300; i++)
        {
            World.Frame();
            nearest = MathF.Min(nearest, Vector3.Distance(walkers[0].Position, walkers[1].Position));
        }
        Assert.InRange(nearest, 0.5f, 1.5f);
    }

    [Fact]
    public void Two_who_go_the_same_way_keep_a_metre_apart()
    {
        SceneObject[] walkers = [.. new[] { 0, 0.3f }.Select(z =>
        {
            var walker = new SceneObject("Walker");
            walker.Add(new OnFoot());
            walker.Add(new FollowPathRepeatly { waypoints = [new("Waypoint") { Position = new(z, 0, z) }, new("Waypoint") { Position = new(0, 0, 60) }] });
            return walker;
        })];
        World.Run(6);
        Assert.InRange(Vector3.Distance(walkers[0].Position, walkers[1].Position), 1, 2);

        // The one behind keeps a little aside, and does not tremble there.
        float aside = walkers[0].Position.X, sways = 0;
        for (int i = 0; i < 60; i++)
        {
            World.Frame();
            sways += MathF.Abs(walkers[0].Position.X - aside);
            aside = walkers[0].Position.X;
        }
        Assert.InRange(sways, 0, 0.1f);
    }

    [Fact]
    public void Who_strolls_is_on_his_way_from_the_first_picture_on_and_none_walks_inside_another()
    {
        // Two ways on each line, and each comes back over its own points.
        Stroll[] ways = [.. Enumerable.Range(0, 12).Select(i => new Stroll([.. new[] { 10, 20, 30, 40, 50, 40, 30, 20, 10 }.Select(z => new Vector3(4 * (i / 2), 0, z))], 2))];
        new SceneObject("Scenes").Add(new VHC_SceneManager()).activePlayerVehicle = new SceneObject("Car") { Active = false }.Add(new VHC_CarControllerV3());
        var pavements = new SceneObject("Pavements");
        pavements.Add(new Strollers(ways, []));
        for (int i = 0; i < 3; i++)
        {
            World.Frame();
            Vector3[] people = [.. pavements.All<Animator>().Select(one => one.Object.Position)];
            Assert.True(i == 0 || people.Length == 24);
            Assert.All(people, place => Assert.True(place.Z > 8, $"{place}"));
            Assert.All(people, place => Assert.Single(people, other => Vector3.Distance(place, other) < 0.5f));
        }
    }

    /// <summary>Who comes fast has to be far away; who stands before the zebra, or has passed it, keeps nobody.</summary>
    [Theory]
    [InlineData(-30, 10, false)]
    [InlineData(-75, 10, true)]
    [InlineData(-6, 0, true)]
    [InlineData(12, 10, true)]
    public void Without_a_light_people_wait_for_a_gap(float carAt, float speed, bool isOpen)
    {
        var kerb = new SceneObject("Kerb").Add(new Crossing { Light = null, Width = 9 });
        SceneObject car = new("Car") { Position = new(5, 0, carAt) };
        car.Add(new RigidBody { Weightless = true }).Velocity = new(0, 0, speed);
        Assert.Equal(isOpen, kerb.IsOpen);
    }

    [Theory]
    [InlineData(4, 0, 4)]
    [InlineData(5, 0, 5)]
    public void A_group_is_filled_once_and_only_shown_later(int spots, int atOnce, int later)
    {
        var crowds = new SceneObject("Crowds");
        var group = crowds.AddChild("Group");
        for (int i = 0; i < spots; i++) group.AddChild("Spot").Add(new TalkingAnimController());
        var people = group.Add(new ModelGroupController { Enabled = false });
        var all = crowds.Add(new HumanModelsSpawnController());
        people.Enabled = true;
        Assert.Equal(spots < 5 ? spots : atOnce, all.openModels.Count);
        World.Run(1.5f);
        var models = people.modelHolders.Select(spot => spot.model).ToArray();
        Assert.Equal(later, all.openModels.Count);
        people.Enabled = false;
        Assert.Empty(all.openModels);
        people.Enabled = true;
        Assert.Equal((later, true), (all.openModels.Count, models.SequenceEqual(people.modelHolders.Select(spot => spot.model))));
        Assert.Equal(0.6, all.models.Count(model => model.Name == "man_7") / (double)all.models.Count);
    }

    [Fact]
    public void A_herd_stands_there_while_the_player_is_near_and_strays_little()
    {
        foreach (string kind in (string[])["cow_1", "sheep_1"]) Assets.Add("Blueprints/AIThings/" + kind, place => place.Add(new Animator()));
        Herd herd = new(default, [("cow_1", default, 0), ("sheep_1", new(5, 0, 0), 90)]);
        var meadow = new SceneObject("Meadow");
        meadow.Add(new Pastures([herd]));
        var car = new SceneObject("Car") { Active = false, Position = new(0, 0, 300) };
        new SceneObject("Scenes").Add(new VHC_SceneManager()).activePlayerVehicle = car.Add(new VHC_CarControllerV3());
        World.Run(1);
        Assert.Empty(meadow.Children);
        car.Position = new(0, 0, 60);
        World.Run(90);
        var animals = Assert.Single(meadow.Children).Children;
        Assert.Equal(2, animals.Count);
        Assert.All(animals.Zip(herd.Animals), pair => Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second.Place), 0, 4));
        car.Position = new(0, 0, 300);
        World.Run(1);
        Assert.Empty(meadow.Children);
    }
}
