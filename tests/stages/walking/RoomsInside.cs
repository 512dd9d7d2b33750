/*
 * Photographs café, burger shop and home from the inside, by day, dusk and night, along their
 * windows, and once at the lowest quality. Look queues the steps; Room does the work of each. It
 * first goes to the house's door in the city to take the view outside, then adds the room's scene,
 * moves the eye in and waits until the room is painted. At the end it unloads the scene and
 * restores the light, so the next room starts from the same city.
 */
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The rooms behind the doors of a city, in the light of three hours.</summary>
sealed class RoomsInside : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        View("street", Map.NearestRoad(default)!.Value.Position + 2 * Vector3.UnitY, default);
        (string, Look)[] hours = [("day", Quarv.Engine.Look.Day), ("dusk", Quarv.Engine.Look.Dusk), ("night", Quarv.Engine.Look.Night)];
        foreach (var (hour, look) in hours)
        {
            Room($"cafe-{hour}", look, CharacterHouseSystem.Cafe, CharacterHouseSystem.Cafe, new(1.6f, 1.75f, -3.9f), new(-1.6f, 1.5f, 1.5f));
            Room($"burger-shop-{hour}", look, CharacterHouseSystem.Burger, CharacterHouseSystem.Burger, new(2.2f, 1.75f, -3.9f), new(-1.6f, 1.5f,
                1.5f));
            // Only night has a scene of its own here; dusk shares the one for day, though the view
            // from the door is taken in dusk light.
            Room($"home-{hour}", look, "CharacterHouseID4", hour == "night" ? CharacterHouseSystem.Night : CharacterHouseSystem.Day,
                new(3.4f, 1.75f, -3.9f), new(-1.2f, 1.5f, 1.5f));
        }
        // Along their windows, from both ends.
        foreach (int side in (int[])[-1, 1])
        {
            string end = side < 0 ? "near" : "far";
            Room($"cafe-windows-{end}", Quarv.Engine.Look.Day, CharacterHouseSystem.Cafe, CharacterHouseSystem.Cafe, new(-2.6f, 1.75f, side * 3.6f - 0.4f), new(-4.7f, 1.2f, 0));
            Room($"burger-shop-windows-{end}", Quarv.Engine.Look.Day, CharacterHouseSystem.Burger, CharacterHouseSystem.Burger, new(-3.4f, 1.75f, side * 3.6f - 0.4f), new(-5.7f, 1.2f, 0));
            Room($"home-windows-{end}", Quarv.Engine.Look.Day, "CharacterHouseID4", CharacterHouseSystem.Day, new(side * 4.4f, 1.75f, 1.4f), new(0, 1.2f, 4.2f));
        }
        // Read while the steps are being queued, before the first of them lowers it, so the last
        // step can put back the old value.
        int quality = WorldPicture.Quality;
        Step("Lowest quality", _ => WorldPicture.Quality = 0);
        Room("cafe-plain", Quarv.Engine.Look.Day, CharacterHouseSystem.Cafe, CharacterHouseSystem.Cafe, new(1.6f, 1.75f, -3.9f), new(-1.6f, 1.5f,
            1.5f));
        Step("Usual quality", _ => WorldPicture.Quality = quality);
    }

    void Room(string name, Look light, string house, string scene, Vector3 from, Vector3 to) => Step(name, robot =>
    {
        var (before, door) = (WorldPicture.Look, Houses.DoorOf(Map, Map.Places("House").First(place => place.Id == house)));
        Fill(door.Position, door.Position + door.Forward);
        foreach (var canvas in Canvas.Shown.ToArray()) canvas.Object.Active = false;
        WorldPicture.Look = light;
        eye.Object.WorldPose = door;
        robot.Wait(0.1f);
        // Must come while the eye stands at the door under the wanted light, before the room is
        // loaded and its own light takes over.
        WindowView.Take(door);
        var load = Scenes.Load(scene, LoadMode.Add);
        for (int i = 0; !load.Done && i < 600; i++) robot.Wait(0.05f);
        var room = CHReferenceSystem.Instance!;
        WorldPicture.Look = room.Light;
        var place = room.Object.Position;
        // The eye's place and aim are offsets from the room's object, so they hold wherever the
        // scene has been put.
        eye.Object.WorldPose = new(place + from, Euler.Along(to - from), Vector3.One);
        for (int i = 0; !room.IsPainted() && i < 100; i++)
        {
            Thread.Sleep(50);
            robot.Wait(0.02f);
        }
        robot.Wait(1.5f);
        robot.Picture(name);
        Scenes.Unload(room.Object.Scene);
        WorldPicture.Look = before;
        robot.Wait(0.1f);
    });
}
