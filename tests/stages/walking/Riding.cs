/*
 * Plays rides in a friend's car between two running games, and separately photographs characters
 * seated in various cars. RideAlong.Meet is the frame of the passenger's side: out of his own car,
 * over to the friend's, in, Ride, and off; its subclasses replace Ride with what happens on the
 * way. RideAlongFriend is the script of the driver's side. The two keep step by polling who rides
 * with whom, not by equal timing. AtTheWheel needs no second player: Stand picks a place, and Sit
 * puts one car with one character there for two pictures.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Into the car of a friend, round the block, and out again.</summary>
class RideAlong : TwoCars
{
    protected override string Friend => "ride-along-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        TwoWalkers.GetOut(robot);
        PlayFor(robot, 2.5);
        var feet = DriverMovementSystem.instance!;
        // Beside his own car he would get into that.
        var side = Vector3.Dot(mine.Position - other.Position, other.Right) > 0 ? -other.Right : other.Right;
        // Half the car's width plus one, measured from its centre: beside a car 2 wide he stands 2
        // out, on the flank turned away from his own car.
        var beside = other.Position + side * (DriverDistanceController.SizeOf(other).X / 2 + 1);
        Scenes.Find<SolidWorld>()!.Harden(new(other.Position.X, other.Position.Z));
        float heading = Euler.From(other.Rotation).Y;
        // His height comes from the car's, lowered by RootHeight, not from a look at the map, so
        // this counts on level ground between the car and him.
        feet.Walker!.StandAt(beside with { Y = other.Position.Y - VHC_CarControllerV3.RootHeight }, heading);
        feet.View.Behind(heading);
        PlayFor(robot, 1.5);
        robot.Picture("beside");
        // U gets him in here and off further down. What it does depends on his state, so a wait on
        // isPassenger follows each press before the script goes on.
        TwoWalkers.Press(robot, KeyboardKey.U, 0.2);
        Until(robot, () => feet.isPassenger, "a seat");
        PlayFor(robot, 2);
        EmoteController.ClickedButton(EmoteController.Emotes[0]);
        QVRealtimeChatManager.Instance!.SendMessage("Left at the big wheel!");
        PlayFor(robot, 1);
        robot.Picture("rides");
        Ride(robot, feet);
        TwoWalkers.Press(robot, KeyboardKey.U, 0.2);
        Until(robot, () => !feet.isPassenger, "getting off");
        PlayFor(robot, 0.4);
        robot.Picture("off");
        PlayFor(robot, 1.5);
    }

    /// <summary>
    /// Called while the player is seated. An override may return with the ride already over, as
    /// DriverGone does; Meet's wait for isPassenger to turn false is then met from the start.
    /// </summary>
    protected virtual void Ride(Robot robot, DriverMovementSystem feet) => PlayFor(robot, 3);
}

/// <summary>The friend leaves the city on the way.</summary>
sealed class DriverGone : RideAlong
{
    protected override void Ride(Robot robot, DriverMovementSystem feet)
    {
        // The friend's leaving is played by destroying the car that is followed here. Nobody
        // presses U, so the game itself must end the ride and put the passenger on the street.
        feet.followOtherCar!.Destroy();
        Until(robot, () => !feet.isPassenger, "the street");
        PlayFor(robot, 0.8);
        robot.Picture("alone");
    }
}

/// <summary>Beside a friend's car that stands in a yard: only who drives asks for the road.</summary>
sealed class BackBesideFriend : RideAlong
{
    protected override void Ride(Robot robot, DriverMovementSystem feet)
    {
        // The menu is photographed while he rides and closed by a second Escape, so that U
        // afterwards reaches the game and not the menu.
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.6);
        robot.Picture("rides-menu");
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.6);
        TwoWalkers.Press(robot, KeyboardKey.U, 0.2);
        Until(robot, () => !feet.isPassenger, "getting off");
        // Outward turns the offset of 18 along the car's own X axis into a place in the world, so
        // the yard lies to the same side of the car whichever way the street runs.
        var yard = ThisPlayer.Car!.Object.WorldPose.Outward(Pose.Identity with { Position = new(18, 0, 0) }).Position;
        ThisPlayer.Car.StandAt(WorldMap.Instance!.OnGround(new(yard.X, yard.Z)) + Vector3.UnitY, ThisPlayer.Car.Object.Rotation);
        PlayFor(robot, 1);
        robot.Press(KeyboardKey.Escape);
        PlayFor(robot, 0.6);
        robot.Click(Robot.Find<Button>("Recover"));
        PlayFor(robot, 2);
        robot.Picture("both");
    }
}

/// <summary>Out of each of the five seats of a bus.</summary>
sealed class BusSeat : RideAlong
{
    protected override string Friend => "bus-seat-friend";

    protected override void Ride(Robot robot, DriverMovementSystem feet)
    {
        for (int seat = 1; seat <= 5; seat++)
        {
            // The seat is written straight into the field, from 1 to 5. C is pressed both before
            // and after the picture, so that each round hands the view on as it found it.
            feet.bSM.mySelt = seat;
            TwoWalkers.Press(robot, KeyboardKey.C, 0.2);
            PlayFor(robot, 0.8);
            robot.Picture($"{seat}");
            TwoWalkers.Press(robot, KeyboardKey.C, 0.2);
        }
        PlayFor(robot, 0.5);
    }
}

/// <summary>Waits at the kerb, then drives a little with whoever has got in.</summary>
class RideAlongFriend : TwoCars
{
    protected virtual string Car => Database.StarterCar;

    public override void Open() => Step("wait and drive", robot =>
    {
        // Set before Join, so that it is in place when joining begins. The car is added before it
        // is made the current one.
        Equip = () =>
        {
            Database.Instance.AddCar(Car);
            Database.Instance.CurrentCar = Car;
        };
        Join(robot, "Ride", "Join");
        // Looks through the list anew at each poll, since players come and go. Awaited first as
        // false, for somebody getting in, and then as true, for his getting off.
        bool IsAlone() => !DriverMovementInfoSystem.instance!.characterOnlineList.Exists(other => other.RidesWithPlayer);
        Until(robot, () => !IsAlone(), "a passenger");
        QVRealtimeChatManager.Instance!.SendMessage("Hold on tight.");
        PlayFor(robot, 4);
        robot.Picture("passenger");
        TwoWalkers.Press(robot, KeyboardKey.W, 2);
        Until(robot, IsAlone, "his way out");
        PlayFor(robot, 1);
        robot.Picture("alone");
        // Keeps this car and player in the world while the other script still plays its steps
        // after getting off.
        PlayFor(robot, 60);
    });
}

sealed class BusSeatFriend : RideAlongFriend
{
    protected override string Car => "bus";
}

/// <summary>Whom the player has chosen sits in the car: all sixteen in a low one, and some where seats are odd.</summary>
sealed class AtTheWheel : MapStage
{
    /// <summary>
    /// The first car takes characters 0 to 15 and the other three take three each, which makes 25
    /// sittings. The snowmobile's are queued apart, since they need the winter scene.
    /// </summary>
    static readonly (string Car, int[] Who)[] seats = [("s2000", [.. Enumerable.Range(0, 16)]), ("ambulance_transit", [1, 7, 12]), ("fire_merso", [0, 10, 13]), ("bus", [2, 5, 11])];

    Pose place;

    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        Step("street", _ =>
        {
            WorldPicture.Look = Quarv.Engine.Look.Day;
            Stand(Map.Layout.Courses.Through("Wheel Corner", "Museum Circus")!.At(120));
        });
        foreach (var (id, who) in seats)
            foreach (int number in who) Sit(id, number, new(-1.7f, 0.75f, 1.15f));
        Step("winter", robot =>
        {
            Season.Date = () => new(2026, 1, 10);
            _ = Scenes.Load(Constants.CountryCityOpenWorldDay);
            // Frames are driven by hand until the new scene is active and the player's car exists.
            // 6000 rounds of 10 ms end the wait after a minute or more, without an error.
            for (int i = 0; (Scenes.Active.Name != Constants.CountryCityOpenWorldDay || ThisPlayer.Car is null) && i < 6000; i++)
            {
                World.Frame();
                Thread.Sleep(10);
            }
            // Stand writes the lens to eye, so the new scene's camera has to exist before it is
            // called.
            eye = new SceneObject("Eye").Add(new Camera { Order = 100 });
            // On a meadow, with the mountain behind it.
            Stand(new(Map.OnGround(new(-250, 345)), Euler.ToRotation(new(0, -61, 0)), Vector3.One));
        });
        // The whole dictionary is replaced by one entry, so of the three riders below only number
        // 12 has clothes chosen here.
        Step("dress", _ => Database.Instance.CharacterCustomizationInfos = new() { ["Character_12"] = new() { characterCurrentItems = Warm("Character_12") } });
        foreach (int number in (int[])[3, 12, 15]) Sit("snowmobile", number, new(-3.1f, 0.70f, 2.9f));
    }

    /// <summary>Of what he can buy, the first of each kind for the snow.</summary>
    static Dictionary<string, string> Warm(string id)
    {
        var person = CharacterCast.Find(id)!.Person;
        // Tries each item alone on the person and keeps it if the outfit then shows one of the
        // winter kinds. Of two jackets in one slot the first listed wins; a slot without a match
        // is left out.
        return new(from item in ClothingItem.Of(id)
                   where item.Slot != ClothesStore.Dance && Clothes.Dress(person, [item.Id]).Outfit is { Top: Top.Jacket or Top.Hooded or Top.Sweater } or { Bottom: Bottom.Trousers or Bottom.Leggings } or { Hat: Hat.Beanie } or { Shoes: Shoes.Boots } or { Gloves: true }
                   group item.Id by item.Slot into slot
                   select KeyValuePair.Create(slot.Key, slot.First()));
    }

    void Stand(Pose there)
    {
        place = there;
        Fill(there.Position + 6 * there.Forward + 2 * Vector3.UnitY, there.Position, 4);
        Scenes.Find<SolidWorld>()!.Harden(new(there.Position.X, there.Position.Z));
        (eye.Fov, eye.Near) = (34, 0.05f);
    }

    /// <param name="off">Where one looks at him from, from his seat.</param>
    void Sit(string id, int number, Vector3 off) => Step($"{id} {number}", robot =>
    {
        Database.Instance.CharacterInfo = new($"Character_{number}", [$"Character_{number}"]);
        // This loop and the next run over copies, since destroying cars and hiding canvases may
        // change the collections behind them.
        foreach (var other in TrafficCar.All.ToArray())
            if (Vector3.Distance(other.Object.Position, place.Position) < 30) other.Object.Destroy();
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        var car = Assets.Load<Template>(id)!.Create(null, thing => thing.WorldPose = place with { Position = place.Position + 0.8f * Vector3.UnitY });
        robot.Wait(1);
        car.Get<MaterialLoader>()!.CabrioOp(true);
        // Figures may still be in the making. Each round passes both game time and 50 ms of real
        // time, for at most 400 rounds, or some 20 seconds.
        for (int i = 0; FigureForm.Making > 0 && i < 400; i++)
        {
            robot.Wait(0.05f);
            Thread.Sleep(50);
        }
        // Until a roof is folded.
        if (car.Get<MaterialLoader>()!.isOpenCab) robot.Wait(4);
        // Dark glass would hide how he sits. Over a folded roof one looks past it.
        if (id != "snowmobile" && car.Get<MaterialLoader>()!.cabrioIntObject is null) TakePanes();
        var seat = car.Get<AvatarHandler>()!.avatarRoot.Position;
        // A far eye aims lower: the street offset is about 2.2 long and aims 0.35 above the seat,
        // the snowmobile's is about 4.3 long and aims 0.05 above it.
        Look(off, Vector3.UnitY * (off.Length() > 3 ? 0.05f : 0.35f));
        robot.Wait(0.4f);
        robot.Picture($"{id}-{number}");
        // The hands, from where the dials are.
        if (id != "snowmobile") TakePanes();
        Look(new(0.34f, 0.62f, 0.72f), new(0, 0.22f, 0.32f));
        eye.Fov = 60;
        robot.Wait(0.1f);
        robot.Picture($"{id}-{number}-hands");
        eye.Fov = 34;
        // Removed at once, because the next sitting creates its car on this same place.
        car.DestroyNow();

        void TakePanes()
        {
            foreach (var pane in car.All<SceneObject>().Where(part => part.Name == "Windows")) pane.Active = false;
        }

        // Both points are offsets from the seat in the car's own axes. Turning them by the car's
        // rotation lets the same numbers serve wherever it stands.
        void Look(Vector3 from, Vector3 to)
        {
            (from, to) = (seat + Vector3.Transform(from, car.Rotation), seat + Vector3.Transform(to, car.Rotation));
            eye.Object.WorldPose = new(from, Euler.Along(to - from), Vector3.One);
        }
    });
}
