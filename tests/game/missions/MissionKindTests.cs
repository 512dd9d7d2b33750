using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class MissionKindTests : MissionTest
{
    public static TheoryData<string> Maps =>
        [.. MapCatalogue.Scenes.Where(scene => scene.Features.HasFlag(MapFeatures.DriverMissions)).Select(scene => scene.World).Distinct()];

    [Theory, MemberData(nameof(Maps))]
    public void Every_errand_of_a_map_can_be_made_and_placed(string world)
    {
        HashSet<int> ids = [];
        foreach (var kind in DriverMissions.Kinds)
        {
            SceneObject home = new("Missions") { Active = false };
            var (made, places) = kind.Make(home, kind.PlacesIn(Worlds.Of(world)));
            Assert.Equal(kind.Count, made.Count);
            foreach (var mission in made)
            {
                Assert.True(ids.Add(mission.missionInfo.missionId));
                foreach (var place in places)
                {
                    mission.Place(place);
                    int least = place switch { PursuitPlace => 0, SpeedPlace => 1, _ => 3 };
                    Assert.InRange(mission.targets.Count, least, place.Targets.Count);
                    Assert.All(mission.Object.All<DriverMissionNPCLoader>(hiddenToo: true),
                        person => Assert.True(Assets.Has<Template>("Blueprints/AIThings/" + person.loaderName), person.loaderName));
                    if (mission.missionInfo.npcObject is not null) Assert.NotNull(place.Person);
                }
            }
        }
    }

    [Fact]
    public void A_passenger_pays_for_the_way_and_gets_out_at_the_kerb()
    {
        Make(new TaxiMission(), new TaxiPlace(At(0, 50), At(3, 50), [new(At(300, 0), At(303, 0), 2)]));
        var mission = Stop();
        Assert.True(mission.missionInfo.npcObject!.Shown);
        Shown.MissionAccept();
        Assert.False(mission.missionInfo.npcObject.Shown);
        Put(new(300, 0, 0));
        Run(0.4f);
        Assert.Equal((MissionPanel.Reward, 2000, 5000, 850), (Shown.panel, Shown.reward!.Price, Shown.reward.Bonus, Shown.reward.Exp));
        var passenger = missions.Object.Find("Passenger")!;
        Assert.Equal((true, 303), (passenger.Shown, passenger.Position.X));
    }

    [Fact]
    public void No_yard_is_open_before_the_trailer_hangs_the_second_time_neither()
    {
        Make(new PackageMission(), new PackagePlace(At(0, 50), [At(300, 0)]));
        for (int i = 0; i < 2; i++)
        {
            var mission = Stop();
            Shown.MissionAccept();
            Run(1);
            Assert.Equal((mission.texts.Steps[0], Lent), (Shown.currentMissionInfoText, missions.destination));
            Assert.DoesNotContain(mission.targets, yard => yard.Shown);
            HitchUp();
            Assert.Equal((mission.texts.Steps[1], mission.targets[0]), (Shown.currentMissionInfoText, missions.destination));
            Assert.True(mission.targets[0].Shown);
            missions.CompletedMission();
            Run(0.1f);
            Assert.Null(Lent);
            Shown.ClaimReward();
        }
    }

    [Fact]
    public void Three_of_the_herd_are_fed_one_by_one()
    {
        Make(new FeedAnimalMission(), new FeedAnimalPlace(At(0, 50), [.. Enumerable.Range(0, 6).Select(i => At(200 + 60 * i, 0))]));
        var mission = Stop();
        Shown.MissionAccept();
        Assert.DoesNotContain(mission.targets, animal => animal.Shown);
        HitchUp();
        new SceneObject("Display").Put(new Canvas(0, new MissionPanels()));
        for (int left = 3; left > 0; left--)
        {
            Assert.Equal(left, mission.targets.Count(animal => animal.Shown));
            var herd = FeedAnimalMissionManager.Instance!;
            herd.FeedAnimal();
            Assert.Equal(left, herd.feedAnimal);
            Put(missions.destination!.Position);
            Assert.NotNull(herd.currentFeedAnimal);
            Run(0.1f);
            Assert.Empty(Readers.Cut());
            herd.FeedAnimal();
        }
        Assert.Equal(MissionPanel.Reward, Shown.panel);
        Assert.DoesNotContain(mission.targets, animal => animal.Shown);
    }
}
