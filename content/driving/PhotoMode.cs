using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Photographs of the player's car: who moves the camera, and the panel for it.</summary>
static class PhotoMode
{
    /// <summary>Of the controls that stand in rows, those that do not steer.</summary>
    static readonly string[] gauges = ["Speed", "Lever", "Corner", "Phone", "Chat", "Players", "Emotes"];

    public static void AddTo(Scene scene)
    {
        var place = scene.Add("Photo Mode");
        var mode = Build(place);
        mode.photoModeCarControllerUI = () => [.. Panels().Select(panel => panel.Object)];
        var (car, person) = (new PhotoPanel(mode), new SelfPhotoPanel(mode));
        mode.canvas = place.Put(new Canvas(Depth.Photo, car, person) { KeysDrive = true });
        (mode.photoModeObject, mode.openUISystem) = (car.Object, person.Object);
    }

    public static PhotoModeController Build(SceneObject place)
    {
        var (movement, rotation, zoom) = (new CameraMovement { Enabled = false }, new CameraRotation(), new PhotoModeCameraSliderController());
        foreach (var part in (ReadOnlySpan<Component>)[movement, rotation, zoom]) place.Add(part);
        place.Add(new PhotoModeSystem { cameraMovement = movement, cameraRotation = rotation, photoModeCameraSliderController = zoom });
        place.Add(new CharacterPhotoModeSystem { cameraMovement = movement, cameraRotation = rotation, cameraSlider = zoom });
        return place.Add(new PhotoModeController());
    }

    static IEnumerable<Widget> Panels() =>
    [
        .. Scenes.FindAll<UIProperty>().Where(control => gauges.Contains(control.Key)).Select(control => control.Widget),
        .. Scenes.FindAll<Button>().Where(button => button.Object.Name is "View" or "GetOut"),
        .. Scenes.FindAll<Minimap>(), .. Scenes.FindAll<MissionPanels>(), .. Scenes.FindAll<DriftPanels>(), .. Scenes.FindAll<Telemetry>(),
        .. Scenes.FindAll<MirrorView>(), .. Scenes.FindAll<CarRadio>(), .. Scenes.FindAll<Phone>(), .. Scenes.FindAll<RoadChat>(),
        .. Scenes.FindAll<ShopSum>(),
    ];
}
