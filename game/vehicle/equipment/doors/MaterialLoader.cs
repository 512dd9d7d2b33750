using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Doors, roof and pop-up lamps of a car, the burnout hold, and where its driver can step out.</summary>
public sealed partial class MaterialLoader : Component
{
    const string IsOpen = "isOpen", AmbulanceDoor = "door";

    /// <summary>Cities with a straight that is long enough.</summary>
    public static readonly IReadOnlyList<string> dragRaceContainScenes =
    [
        Constants.MultiplayerSceneDay, Constants.MultiplayerSceneNight, Constants.MetroCityMedium, Constants.SFDay, Constants.SFNight,
        Constants.UrbanCityDay, Constants.UrbanCityNight, Constants.NewCity2,
    ];

    public bool isRacingBotCar;
    public string botCarName = "";

    /// <summary>The car's id.</summary>
    public string aracIsmi = "";

    /// <summary>The sliding door, or the roof as it is seen from outside; and the roof as it is seen from the seat.</summary>
    public SceneObject? ambulanceDoorObject { get => field.Live(); set; }
    public SceneObject? cabrioIntObject { get => field.Live(); set; }

    /// <summary>Closes the car's side while its door does.</summary>
    SceneObject? ambulanceDoorCollider { get => field.Live(); set; }

    /// <summary>Where a sliding door stands when it is closed and open.</summary>
    public SceneObject? baseTransform { get => field.Live(); set; }
    public SceneObject? openTransform { get => field.Live(); set; }

    public bool isOpenCab;

    /// <summary>What is heard when the door opens, when it closes, and while the roof moves.</summary>
    public Clip? opens, closes, folds;

    VHC_CarControllerV3? car { get => field.Live(); set; }
    CarCustomization? body { get => field.Live(); set; }
    SoundSource? sound { get => field.Live(); set; }
    RoomView? view;

    bool HasSlidingDoor => ambulanceDoorObject is { Name: AmbulanceDoor };

    protected override void OnCreated()
    {
        aracIsmi = (isRacingBotCar ? botCarName : Object.Name).Replace("(Copy)", "");
        (car, body, view) = (Object.Get<VHC_CarControllerV3>(), Object.Get<CarCustomization>(), Rooms.ViewOf(Object));
        if (ambulanceDoorObject is { } door && Scenes.Active.Name != Constants.Menu && Rooms.Owns(Object)) VHC_MobileButtons.ambulanceDoor = door;
        if (view is null) return;
        if (IsFreeRide && dragRaceContainScenes.Contains(Scenes.Active.Name)) Object.Add(new DragRaceCar());
        view.On(CarCalls.Doors, (_, content) => OpenCloseDoorRPC(content));
        view.On(CarCalls.Burnout, (_, content) => BurnFuncRPC(content));
        view.On(CarCalls.Join, (sender, _) => JoinGame(sender.Actor));
    }

    protected override void OnStarted()
    {
        // Its road lies lower beside that car.
        if (aracIsmi == "ambulance_transit" && Scenes.Active.Name == Constants.MountainTrackSummer06) ambulanceOfset = new(0, -0.27f, 0);
        // Whoever may buy an open car sees that it is one.
        if (Scenes.Active.Name == Constants.Menu && GarageManager.Instance is { carBuyed: false } hall && hall.currentCar == Object && cabrioIntObject is not null)
            ambulanceDoorObject?.Get<Animator>()?.SetBool(IsOpen, true);
        if (view is { IsMine: true } && RoomSession.Current is { Master: { } master, Me: { } me } && master != me) SendJoinGame();
    }

    public void SendOpenClose(bool state)
    {
        if (!Rooms.Inside) OpenCloseDoor(state);
        else if (view is { IsMine: true } mine) mine.Call(CarCalls.Doors, state);
    }

    public void SendCabrio(bool state)
    {
        if (!Rooms.Inside) CabrioOp(state);
        else if (view is { IsMine: true } mine) mine.Call(CarCalls.Doors, state);
    }

    public void OpenCloseDoor(bool state)
    {
        if (ambulanceDoorObject is not { } door) return;
        if (door.Get<AnimationReferenceHolder>()?.targetAnimator is { } slides) slides.SetBool(IsOpen, state);
        else if ((state ? openTransform : baseTransform) is { } place) door.LocalPosition = place.LocalPosition;
        ambulanceDoorCollider ??= Object.Find("Colliders/sagcollider(Copy)");
        ambulanceDoorCollider?.Active = !state;
        Sound(state ? opens : closes);
    }

    public void CabrioOp(bool state)
    {
        if (ambulanceDoorObject is not { } roof) return;
        roof.Get<Animator>()?.SetBool(IsOpen, state);
        cabrioIntObject?.Get<Animator>()?.SetBool(IsOpen, state);
        isOpenCab = state;
        Sound(folds);
    }

    void Sound(Clip? clip)
    {
        sound ??= CarSounds.NewAudioSource(Object, "Door AudioSource", 2, 12, 1);
        sound.PlayOnce(clip);
    }

    void OpenCloseDoorRPC(object?[] content)
    {
        if (content is not [bool state]) return;
        if (HasSlidingDoor) OpenCloseDoor(state);
        else CabrioOp(state);
    }

    /// <summary>The driver spins the wheels on the spot.</summary>
    /// <param name="state">False holds the car, true lets it go.</param>
    public void SendBurn(bool state)
    {
        if (!Rooms.Inside) Hold(!state);
        else if (view is { IsMine: true } mine) mine.Call(CarCalls.Burnout, state);
    }

    void BurnFuncRPC(object?[] content)
    {
        // Others see the car where its owner has it.
        if (content is [bool state] && view is { IsMine: true }) Hold(!state);
    }

    /// <summary>Nobody lets himself off his mark.</summary>
    void Hold(bool held)
    {
        if (car is { IsOnMark: false }) car.Rigid.Frozen = held ? Axes.MoveX | Axes.MoveZ : Axes.None;
    }

    public void SendJoinGame()
    {
        if (RoomSession.Current?.Me is { } me) view?.Call(CarCalls.Join, me.Actor);
    }

    static bool IsFreeRide => ModeManager.Played == ModeManager.FreeRide;

    static void JoinGame(int id)
    {
        if (Rooms.IsMaster && IsFreeRide && Scenes.Active.Name != "OnlineBattleRoyale") PickupItemManager.Instance?.SendStateToNewPlayer(id);
    }

    /// <summary>Pop-up lamps with an animator of their own follow the high beam; others see to themselves.</summary>
    public void LightOp(bool state)
    {
        if (body is not { currentCarName: "miata" or "ae86" or "nsx", carBody: [var lamps, ..] } || lamps.Get<Animator>() is not { } animator)
            return;
        animator.Enabled = true;
        animator.SetBool(IsOpen, state);
        float? turned = (Database.Instance.CurrentCar, state) switch {
            ("ae86", false) => 0f, ("nsx", true) => -113, ("nsx", false) => -90, _ => null };
        if (turned is not { } angle) return;
        animator.Enabled = false;
        lamps.LocalRotation = Euler.ToRotation(new(angle, 0, 0));
    }
}
