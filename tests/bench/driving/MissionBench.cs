/*
 * Measures the frame time of a street with and without offered errands, then lets a computer
 * driver try the errands of each map. Compare needs a window and runs only if no scene is chosen;
 * the window is closed before the maps are opened. TryAll gives every errand its own Errand
 * object, which accepts it, follows the mission system's changing destination by road and does the
 * stops itself. The mission system and the player's car are shared by all errands of a map, so
 * each errand is claimed or declined before the next begins.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What errands cost a street, and whether each of them can be brought to its end by road.</summary>
static class MissionBench
{
    const int Rounds = 30;
    const float Frame = 1 / 30f, Arrived = 45, Longest = 900;

    public static void Run()
    {
        // Set before any scene is opened and taken back at the end, so that later benches do not
        // inherit it.
        DriverMissionSystem.Wanted = true;
        if (!BenchScene.IsChosen) using (GameWindow window = new(640, 360, "Bench")) Compare(window);
        HashSet<string> seen = [];
        foreach (var info in GameScenes.Maps.Where(map => !BenchScene.IsChosen || map.SceneName == BenchScene.Name))
        {
            World.Begin();
            BenchScene.Open(info.SceneName);
            // Maps that share a plan are tried once. The plan is marked as seen only if a mission
            // system exists, because the second condition is not evaluated otherwise.
            if (DriverMissionSystem.Instance is { } missions && seen.Add(WorldMap.Instance!.Plan.Id)) TryAll(missions, info.DisplayName);
        }
        DriverMissionSystem.Wanted = false;
    }

    /// <summary>A street with all offers against the same without, in turns, and the frame that deals out new places.</summary>
    static void Compare(GameWindow window)
    {
        Database.Instance.QualityLevel = 4;
        var car = BenchScene.Open(Constants.MultiplayerSceneDay);
        var missions = DriverMissionSystem.Instance!;
        var ring = missions.missionList.First(mission => mission.missionInfo.driverMissionType == DriverMissionType.Taxi);
        missions.StartMission();
        // The offset is given in the frame of the errand's start, so the car stands 40 m from it
        // and 3 m to the side whichever way the place is turned.
        var before = ring.place!.Start.Outward(Pose.Identity with { Position = new(-3, 0.9f, -40) });
        car.StandAt(before.Position, before.Rotation);
        for (int i = 0; i < 60; i++) window.Frame(new(new(-1, -1)), Frame);
        // Index 0 holds the best frame without offers, index 1 the best with them, matching the
        // loop variable offered.
        double[] best = [double.MaxValue, double.MaxValue];
        for (int round = 0; round < Rounds; round++)
            for (int offered = 0; offered < 2; offered++)
            {
                foreach (var mission in missions.missionList)
                    if (offered > 0) mission.Offer();
                    else mission.Reset();
                // Four frames outside the timing absorb the cost of switching the offers.
                for (int i = 0; i < 4; i++) window.Frame(new(new(-1, -1)), Frame);
                for (int i = 0; i < 3; i++)
                {
                    long start = Stopwatch.GetTimestamp();
                    window.Frame(new(new(-1, -1)), Frame);
                    best[offered] = Math.Min(best[offered], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
            }
        // The query is lazy; Order and ToList make the 30 calls happen and sort their times, so
        // index 15 is the middle and the last one the longest.
        var dealt = Enumerable.Range(0, Rounds).Select(_ =>
        {
            long start = Stopwatch.GetTimestamp();
            missions.MissionSystemActive();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }).Order().ToList();
        Console.WriteLine($"\nA street with all errands: {best[1] / best[0]:0.000} x the same without; new places take {dealt[Rounds / 2]:0.00} ms, at most {dealt[^1]:0.0}");
    }

    static void TryAll(DriverMissionSystem missions, string title)
    {
        Console.WriteLine($"\n{title}: a driver without a player tries each errand");
        // Traffic has a bench of its own.
        Scenes.FindObject("Streets")?.Active = false;
        // Its pedals would push against the driver's.
        Scenes.FindObject("Driving")?.Active = false;
        // Chases and lines are driven in a bench of their own.
        foreach (var mission in missions.missionList.Where(mission => mission.missionInfo.driverMissionType
            is not (DriverMissionType.Speed or DriverMissionType.Pursuit or DriverMissionType.RescueFriend)))
        {
            // Deals out new places before each errand, so that none starts from what the one
            // before left behind.
            missions.MissionSystemActive();
            missions.StartMission();
            World.Run(0.5f);
            Errand errand = new(missions, mission);
            float time = errand.Drive(Longest);
            var shown = missions.driverMissionUI;
            Console.WriteLine($"  {mission.missionInfo.driverMissionType,-12} {mission.missionInfo.missionId,3}  {errand.Metres,5:0} m  {time,4:0} s  "
                + (shown.reward is { } earned && shown.RewardWaits ? $"done, {earned.Price + earned.Bonus}" : $"not done: {shown.currentMissionInfoText}"));
            if (shown.RewardWaits) shown.ClaimReward();
            else missions.MissionDecline();
        }
    }

    /// <summary>Drives by road to wherever the errand leads. What takes a hand at low speed, parking and hitching, is done for it.</summary>
    sealed class Errand(DriverMissionSystem missions, DriverMission mission)
    {
        readonly VHC_CarControllerV3 car = ThisPlayer.Car!;
        VHC_AICarController? driver;
        /// <summary>
        /// Where the driver was last sent. Null means that the next step has to send him again,
        /// even to the same object.
        /// </summary>
        SceneObject? goal;
        /// <summary>
        /// The place from which the car last got away by more than 12 m, and the seconds it has
        /// spent near it since.
        /// </summary>
        Vector3 left;
        float waits;

        public float Metres { get; private set; }

        /// <summary>
        /// Returns the seconds spent in the loop below. The World.Run calls inside StandOn and
        /// Arrive are not counted: an ordinary stop takes 1.5 + 6 + 1.5 = 9 s more of the world's
        /// time.
        /// </summary>
        public float Drive(float longest)
        {
            StandOn(mission.missionInfo.startObject.WorldPose);
            missions.driverMissionUI.MissionAccept();
            float time = 0;
            for (; time < longest && missions.missionActive; time += Clock.Step)
            {
                if (Goal() is not { } next) break;
                if (next != goal) SendTo(next);
                World.Frame(Clock.Step);
                // The car's speed is in km/h: 36 km/h is 10 m/s, which is multiplied by the step.
                Metres += car.speed / 3.6f * Clock.Step;
                GetFree();
                if (Vector3.Distance(car.Object.Position, next.Position) < Arrived) Arrive(next);
            }
            // The car outlives the errand, so the driver and the flags must go before another
            // Errand takes the car over.
            driver?.DestroyNow();
            car.externalController = car.isRacingCar = false;
            return time;
        }

        /// <summary>Between trees a player would get out by himself.</summary>
        void GetFree()
        {
            // The clock runs only while the car stays within 12 m of the remembered place. After
            // 15 s it is put on the road nearest to that place, and the count starts again from
            // zero.
            if (Vector3.Distance(left, car.Object.Position) > 12) (left, waits) = (car.Object.Position, 0);
            else if ((waits += Clock.Step) > 15 && WorldMap.Instance!.NearestRoad(left) is { } road)
            {
                waits = 0;
                StandOn(road);
            }
        }

        /// <summary>In its quarter one looks for the key itself.</summary>
        SceneObject? Goal() => mission.missionInfo is { driverMissionType: DriverMissionType.FindKey, endObject.Shown: true }
            ? mission.targets.FirstOrDefault(key => key.Shown) : missions.destination;

        void SendTo(SceneObject next)
        {
            goal = next;
            // One driver serves the whole errand. He gets a new route each time, and his index
            // must return to 0 because it counted the points of the old one.
            driver ??= car.Object.Add(new VHC_AICarController { limitSpeed = true, maximumSpeed = 110 });
            driver.waypointsContainer = VHC_AIWaypointsContainer.Lay([next.Position, next.Position + next.Forward]);
            (driver.currentWaypoint, driver.Enabled) = (0, true);
        }

        void Arrive(SceneObject next)
        {
            driver?.Enabled = false;
            // Without a trailer the right side is null, and as next is not null the ordinary stop
            // is taken.
            if (next == missions.Object.Get<TrailerConnect>()?.trailerObject)
            {
                // Where the two couplings meet.
                var place = next.WorldPose.Outward(Pose.Identity with { Position = new(0, 0.05f, 4) });
                car.StandAt(place.Position, next.Rotation);
                World.Run(1);
            }
            else
            {
                // The car is put on the spot, given six seconds there, and put there again; the
                // pose is read anew the second time.
                StandOn(next.WorldPose);
                World.Run(6);
                StandOn(next.WorldPose);
            }
            FeedAnimalMissionManager.Instance?.FeedAnimal();
            // Arriving switched the driver off, and only SendTo switches him on. If the
            // destination stayed the same and goal were kept, he would never move again.
            goal = null;
        }

        void StandOn(Pose place)
        {
            // The car is set down 0.9 m above the place and gets 1.5 s to drop and come to rest.
            car.StandAt(place.Position + Vector3.UnitY * 0.9f, place.Rotation);
            World.Run(1.5f);
        }
    }
}
