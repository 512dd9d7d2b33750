/*
 * Tells a player who is alone why a house or shop does not open. Build sets an invisible trigger
 * at each door, and LockedDoor shows a toast when the player's own character walks in. It runs in
 * the offline free mode only, while Houses puts its rings at the same doors online.
 */
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Alone one finds homes and shops locked, and reads where they are open.</summary>
sealed class LockedDoors : CityPlace
{
    public override ModeType[] Modes => [ModeType.OfflineFree];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Houses)) return;
        var home = root.AddChild("Locked doors");
        foreach (var place in map.Places("House"))
        {
            var door = home.AddChild(place.Id);
            door.WorldPose = Houses.DoorOf(map, place);
            // Stands from 0.2 below the pavement to 2.2 above it, so a small step in the ground
            // does not matter.
            door.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(2.4f, 2.4f, 2.4f), Trigger = true });
            door.Add(new LockedDoor());
        }
    }
}

sealed class LockedDoor : Component
{
    protected override void OnTriggerEntered(Collider other)
    {
        // The controller is looked for on the parent of the object that was hit. Cars, other
        // people and things without a parent fail the test and bring up no message.
        if (other.Object.Parent?.Get<ThirdPersonController>() is { IsOwn: true })
            Scenes.Find<Toasts>()?.Show(Icons.Door, "Locked while you are alone", "Homes and shops are open in Free ride, where others live, too");
    }
}
