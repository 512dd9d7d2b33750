using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Another player's truck with a trailer of its own, as this game shows the two.</summary>
public sealed class SharedTrailerTests : CityGameTest
{
    readonly SpokenCar his;
    readonly VHC_TruckTrailer trailer;
    Vector3 place = new(30, 0.9f, 0);

    public SharedTrailerTests()
    {
        rival.SetMe(new() { ["data"] = new VxPlayerData("0", "0", new() { carName = "truck", currentTruckTrailer = 1 }, GameConfigs.GetCarID("truck"), 1).ToJson() });
        NetworkManager.Instance!.localCr!.DestroyNow();
        var own = NetworkManager.Instance.localCr = NetworkManager.Bring("truck", Pose.Identity with { Position = new(-60, 1, -40) });
        var truck = rival.Spawn("truck", place, Quaternion.Identity);
        Play(0.5f);
        his = new(truck, rival.FindView(Rooms.ViewOf(own)!.Id)!);
        Stay(7);
        trailer = Scenes.FindAll<VHC_TruckTrailer>().Single();
        Assert.True(trailer.attached);
    }

    void Stay(float seconds, Action? look = null)
    {
        for (float time = 0; time < seconds; time += 0.1f)
        {
            his.Say(place, default);
            Play(0.1f);
            look?.Invoke();
        }
    }

    /// <summary>The second time before the player's own car.</summary>
    [Fact]
    public void A_truck_that_is_put_elsewhere_has_its_trailer_behind_it()
    {
        foreach (var next in (Vector3[])[new(30, 0.9f, 400), new(-45, 0.9f, -40), new(-45, 0.9f, 300)])
        {
            place = next;
            Stay(3, () => Assert.InRange(trailer.rigid.Velocity.Length(), 0, 3));
            Assert.Equal(place.Z - 6, trailer.Object.Position.Z, 0.5f);
            Assert.True(trailer.Object.Up.Y > 0.99f);
        }
    }

    [Fact]
    public void Whoever_passes_through_a_truck_passes_through_its_trailer()
    {
        new SceneObject("Pairs").Add(new CollisionPreventionSystem());
        Vector3 before = new(30, 0.8f, -25);
        ThisPlayer.Car!.StandAt(before, Quaternion.Identity);
        CollisionPreventionSystem.Instance!.Ignore(rival.Name, true);
        Stay(1);
        ThisPlayer.Car.Rigid.Velocity = new(0, 0, 20);
        Stay(3);
        Assert.True(ThisPlayer.Car.Object.Position.Z > 10, $"{ThisPlayer.Car.Object.Position}");
        Assert.Equal(place.Z - 6, trailer.Object.Position.Z, 0.5f);
    }

    /// <summary>Where there is no room for the trailer, both are put to the road before they are joined.</summary>
    [Fact]
    public void A_truck_stands_on_the_road_while_it_gets_its_trailer()
    {
        ThisPlayer.Car!.StandAt(new(20, 0.8f, 0), Quaternion.Identity);
        var truck = trailer.carController!;
        truck.Object.Get<TrailerConnect>()!.ConnectTruckTrailder(1);
        Stay(1.7f);
        place = new(30, 0.9f, 12);
        Stay(5, () => Assert.True(truck.Object.Position.Y is > 0.6f and < 1 && truck.Object.Up.Y > 0.99f, $"it is at {truck.Object.Position}, and leans by {truck.Object.Up.Y}"));
    }
}
