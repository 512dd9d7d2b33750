using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Sends the player's car to the others of the room, and drives the copies of theirs.</summary>
public sealed partial class VHC_RoomnetNetwork : Component
{
    const float StatesPerSecond = 10;

    static readonly string[] looseGround = ["offroad_desert", "OffroadTrack_02", "OffroadTrack_01"];

    readonly RemoteMotion motion = new();
    SharedBody? shared;
    RoomView? view;
    double lastSent, lastSaid, lastForAll;
    int toldDents;

    /// <summary>What his driver has said of his dents, and when it was last shown: to bend metal takes a while, however often somebody speaks.</summary>
    float[]? dents;
    double bent = double.MinValue;
    byte[] lastWhole = [];

    /// <summary>
    /// Metres from the player's car within which another's is pushed as it pushes, and at which that ends. There it has to be where it is now: on the
    /// way from afar it makes up for its delay bit by bit, or it would hop at the border.
    /// </summary>
    const float Touching = 30, Parting = 35, Afar = 100;

    /// <summary>Always, not only near the player's own car.</summary>
    public bool GivesWay { get; set; }

    /// <summary>It is nobody's car, though somebody's game drives it.</summary>
    public bool DrivesItself => Object.Get<VHC_AICarController>() is not null;

    /// <summary>Its player has got out, and it stands fast.</summary>
    public bool IsParked { get; set; }

    /// <summary>It has only just come, or moves as no car can, and must push nobody.</summary>
    public bool IsWild => view is { IsMine: false } && shared is not { IsWild: false };

    /// <summary>Nobody pushes it, however near he is.</summary>
    public bool IsOnlyShown { get; set; }

    float Away => NetworkManager.Instance?.localCar is { } own ? Vector3.Distance(own.Position, Object.Position) : Afar;

    float Late => IsOnlyShown ? 1 : Math.Clamp((Away - Parting) / (Afar - Parting), 0, 1);

    /// <summary>Until its trailer hangs behind it, that is held, and would lift a truck that moves.</summary>
    bool IsHitching => _carController?.attachedTrailer is { rigid.Kinematic: true };

    bool MayTouch => !IsParked && !IsOnlyShown && !IsHitching && (GivesWay || Away < (_rigid!.Kinematic ? Touching : Parting));

    public bool isMine;
    bool? owned;
    public VHC_CarControllerV3? _carController { get => field.Live(); private set; }
    public VHC_WheelCollider[] _wheelColliders = [];
    public RigidBody? _rigid { get => field.Live(); private set; }
    public Vector3 _correctPlayerPos, _currentVelocity;
    public Quaternion _correctPlayerRot;

    /// <summary>Game time at which the last state came.</summary>
    public float _updateTime;

    /// <summary>The sign with the driver's name.</summary>
    public SceneObject? serializer { get => field.Live(); private set; }
    public SceneObject? minimapSprite { get => field.Live(); set; }

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object);
        view?.On(CarCalls.Dents, (_, content) =>
        {
            if (view is { IsMine: false } && content is [float[] told]) dents = told;
        });
        if (!Rooms.Inside || view is not { IsMine: true }) return;
        VHC_Settings.Instance.dontUseSkidmarks = looseGround.Contains(Scenes.Active.Name);
        VHC_Settings.Instance.dontUseAnyParticleEffects = false;
    }

    protected override void OnEnabled()
    {
        if (DrivesItself) return;
        string mode = ModeManager.Played;
        Log.Info($"OBR Modu {mode}  {Prefstore.GetString("OBR_MODE")}");
        bool city = AuthenticationRoomnet.InOneOfTheRealtimeMaps();
        if (city || mode is ModeManager.Parking or ModeManager.Ranked or OBRManager.Mode) AddNameSign();
        if (Object.Get<CarVoice>() is not null) return;
        if (mode == ModeManager.Parking) Object.Add(new ParkingRaceSyncer());
        else if (mode == ModeManager.Traffic) Object.Add(new OTDPlayerSyncer());
        else if (mode == ModeManager.Ranked) Object.Add(new OnlineRankedRaceCarController());
        else if (mode == OBRManager.Mode) Object.Add(new OBRCarRoomnet());
        else if (city) Object.Add(new NwPlayerSyncer());
    }

    void AddNameSign()
    {
        serializer = Object.Children.FirstOrDefault(child => child.Name == "Serializer(Copy)");
        if (serializer is not null || !Assets.Has<Template>("Serializer")) return;
        NetworkManager.serializer ??= Assets.Load<Template>("Serializer");
        serializer = NetworkManager.serializer!.Create(Object);
        serializer.Index = 0;
    }

    protected override void OnStarted()
    {
        _carController = Object.Get<VHC_CarControllerV3>();
        _wheelColliders = [.. Object.All<VHC_WheelCollider>()];
        _rigid = Object.Get<RigidBody>();
        motion.Stands = place => Stands(place, _rigid);
        _cambers = new float[_wheelColliders.Length];
        if (_carController is null || view is null) return;
        if (view.IsMine) Log.Info("mine" + Object.Name);
        if (!DrivesItself && view.Owner is { } owner) DriverMovementInfoSystem.instance?.AddCarInfo(owner, view.Id, Object, serializer);
        GetValues();
        WireWriter now = new();
        Write(now);
        lastWhole = now.Written.ToArray();
        view.StateArrived += Read;
        if (!view.IsMine) CollisionPreventionSystem.Instance?.Check();
    }

    void Read(ref WireReader values, double clock)
    {
        byte[] message = values.Rest.ToArray();
        ReadMirrors(ref values);
        Motion state = new(values.Vector(), values.Rotation(), values.Vector());
        // Half a message, or that of a car of another build, would leave it between two states.
        if (!values.Complete || state.Velocity.Length() > 200 || !NetworkManager.IsInWorld(state.Position))
        {
            WireReader before = new(lastWhole);
            ReadMirrors(ref before);
            return;
        }
        lastWhole = message;
        (_correctPlayerPos, _correctPlayerRot, _currentVelocity) = (state.Position, state.Rotation, state.Velocity);
        (_updateTime, lastSaid) = ((float)Clock.Time, clock);
        motion.Add(clock, RoomSession.Instance.Client.Clock, state);
    }

    protected override void OnStep()
    {
        if (_carController is not { } car || _rigid is not { } body || view is null) return;
        if (owned != view.IsMine) TakeOver(car, body, view.IsMine);
        if (isMine) return;
        Apply();
        ShowDents(car);
        car.Damage.KeepToWord(Clock.Step);
        double now = RoomSession.Instance.Client.Clock;
        shared ??= new(body);
        bool wasWild = shared.IsWild;
        if (!body.Kinematic) motion.GoOnFrom(body.Object.Position, body.Object.Rotation);
        if (motion.Show(now, Clock.Step, Late) is not { } late) body.Kinematic = true;
        else if (MayTouch) shared.Draw(new(_correctPlayerPos, _correctPlayerRot, _currentVelocity), now - lastSaid);
        else shared.Glide(OnRoad(late, body), IsParked);
        car.attachedTrailer?.Follow(car, shared.IsWild);
        if (shared.IsWild && !wasWild) CollisionPreventionSystem.Instance?.Check();
    }

    /// <summary>
    /// Between two words, and while they stay out, a car that came down a slope or off a kerb would go on into the road: nothing but its springs ends that.
    /// </summary>
    public static Motion OnRoad(Motion shown, RigidBody? car)
    {
        float least = Stands(shown.Position, car) - RemoteMotion.Springs ?? float.MinValue;
        return shown.Position.Y < least ? shown with { Position = shown.Position with { Y = least } } : shown;
    }

    static float? Stands(Vector3 place, RigidBody? car)
    {
        const float above = 1.2f;
        return Physics.Ray(place + above * Vector3.UnitY, -Vector3.UnitY, out var road, mask: Layers.Mask(["Road"]), except: car)
            ? road.Point.Y + VHC_CarControllerV3.RootHeight : null;
    }

    /// <summary>Only when the owner changes: in between, others may hold the car or drive it.</summary>
    void TakeOver(VHC_CarControllerV3 car, RigidBody body, bool mine)
    {
        owned = isMine = mine;
        (car.externalController, car.canControl) = (!mine || DrivesItself, mine);
        if (mine) body.Kinematic = false;
    }

    protected override void OnLateFrame()
    {
        if (view is not { IsMine: true } || _carController is null || Clock.RealTime - lastSent < 1 / StatesPerSecond) return;
        lastSent = Clock.RealTime;
        bool forAll = lastSent - lastForAll >= 1;
        if (forAll)
        {
            lastForAll = lastSent;
            TellDents(_carController.Damage);
        }
        view.Group = forAll || DrivesItself ? (byte)0 : (byte)(RoomnetNetworkCulling.Instance?.MyArea ?? 0);
        view.SendState(Write);
    }

    void ShowDents(VHC_CarControllerV3 car)
    {
        if (dents is not { } told || Clock.Time - bent < 0.5f) return;
        (dents, bent) = (null, Clock.Time);
        car.Damage.Take(told);
    }

    void TellDents(CarDamage damage)
    {
        if (damage.Changes == toldDents) return;
        toldDents = damage.Changes;
        view!.Call(CarCalls.Dents, damage.Told);
    }

    protected override void OnDestroyed()
    {
        if (view is null) return;
        view.StateArrived -= Read;
        DriverMovementInfoSystem.instance?.DeleteCarInfo(view.Id);
    }
}
