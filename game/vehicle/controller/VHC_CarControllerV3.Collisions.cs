using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    const float ScratchFrom = 2, Shatters = 5;
    const int VibrationOfCrash = 750;

    /// <summary>The tag of the street's cars.</summary>
    public const string TrafficCar = "TrafficCar";

    const float Creeps = 10;

    /// <summary>Metres above the car's middle, and seconds.</summary>
    const float SteamFrom = 0.14f, SteamsFor = 9;

    public static readonly string[] practiceMaps = ["festival_night", "CountryCity"];

    public bool useCollisionParticles = true;

    /// <summary>Metres a second below which a hit is neither heard nor seen.</summary>
    public float minimumCollisionForce;
    public int maximumContactSparkle = 5;
    readonly List<Particles> contactSparkeList = [], scratchSparkeList = [];

    Particles? steam { get => field.Live(); set; }
    float fullSteam;

    public CarDamage Damage => field ??= new(Object);

    /// <summary>Above 0 while it rubs along something.</summary>
    float scratching;

    public RuleSystem? _ruleSystem { get => field.Live(); set; }
    public LifeScript? _lifeScript { get => field.Live(); set; }

    void FindRules() => (_ruleSystem, _lifeScript) = (Object.Get<RuleSystem>(), Object.Get<LifeScript>());

    protected override void OnContactBegan(Contact contact)
    {
        if (contact.Other.Object.GetAbove<IOnFoot>() is not null) return;
        StayLow(contact);
        useNos = false;
        bool mine = Rooms.Owns(Object), online = Rooms.Inside && ModeManager.Played != ModeManager.Parking;
        if (online || !Rooms.Inside && practiceMaps.Contains(Scenes.Active.Name))
        {
            if (mine) Vibrate();
        }
        else
        {
            Vibrate();
            if (!IsGround(contact)) TellRules(contact);
        }
        if (contact.Speed < minimumCollisionForce) return;
        CrashSound(contact);
        // Leaves bend no metal and strike no sparks.
        bool soft = contact.Other.Object.Get<SolidProp>() is { IsSoft: true };
        if (!soft && !IsGround(contact))
        {
            Damage.Hit(contact);
            if (Damage.Leaks(contact)) Run(Steam);
        }
        if (useCollisionParticles && !soft && Pool(contactSparkeList, VhcSettings.contactParticles, sparks).Find(spark => spark.Count == 0) is { } spark)
        {
            Aim(spark.Object, contact);
            spark.Burst(Math.Clamp((int)(contact.Impulse / 90), 4, 160));
            if (contact.Speed > Shatters)
                foreach (var debris in spark.Object.Children)
                    // Its rate is how much a hit at 20 m/s throws up.
                    if (debris.Get<Particles>() is { } pieces) pieces.Burst((int)(pieces.Rate * Math.Clamp(contact.Speed / 20, 0.4f, 1.3f)));
        }
        if (mine && !externalController) ShakeCamera(contact);
        if (cruiseControlEnabled) DisableCruiseController();
    }

    async Routine Steam()
    {
        if (steam is { Emitting: true } || VhcSettings.steam is not { } template) return;
        if (steam is null)
        {
            steam = template.Create(Object).Get<Particles>()!;
            fullSteam = steam.Rate;
        }
        steam.Object.LocalPosition = new(0, SteamFrom, Half.Z - 0.3f);
        steam.Emitting = true;
        for (float left = SteamsFor; left > 0; left -= Clock.Step)
        {
            // While one drives it would veil the whole car.
            steam.Rate = fullSteam * Math.Clamp(1.4f - speed / 25, 0, 1);
            await Wait.Step;
        }
        steam.Emitting = false;
    }

    void TellRules(Contact contact)
    {
        _lifeScript?.collide(contact.Other.Object.Tag);
        if (_ruleSystem is not { } rules) return;
        rules.CollisionCount++;
        rules.CollisionCheck();
    }

    /// <summary>Whoever stands or creeps when a car of the street touches him has not driven into it.</summary>
    public bool IsInnocent(string tag) => tag == TrafficCar && speed < Creeps;

    /// <summary>Whoever touches the road on a hump has hit nothing.</summary>
    public static bool IsGround(Contact contact) => contact.Other.Body is null && MathF.Abs(contact.Normal.Y) > 0.7f;

    /// <summary>One feels what one sits in, and not what a rival drives into somewhere.</summary>
    void Vibrate()
    {
        if (ThisPlayer.Car == this && VibrationSystem.HasVibration()) VibrationSystem.Vibrate(VibrationOfCrash);
    }

    void CrashSound(Contact contact)
    {
        if (CarSounds.AnyOf(VhcSettings.crashClips) is not { } clip || contact.Other.Object == Object.Parent) return;
        float volume = Volumes.Street * VhcSettings.maxCrashSoundVolume * Math.Clamp(contact.Speed / 12, 0.1f, 1);
        CarSounds.NewAudioSource(Object, "Crash Sound AudioSource", 3, 10, volume, clip, plays: true, removes: true);
    }

    void ShakeCamera(Contact contact)
    {
        _carCamera ??= VHC_SceneManager.Instance?.activePlayerCamera;
        if (_carCamera?.playerCar == this) _carCamera.Collision(contact);
    }

    protected override void OnContactStayed(Contact contact)
    {
        StayLow(contact);
        if (contact.Speed < ScratchFrom)
        {
            StopScratching();
            return;
        }
        scratching = 1.5f;
        if (ThisPlayer.Car == this) OnVHCPlayerCollision.Raise(this, contact);
        if (!useCollisionParticles) return;
        if (Pool(scratchSparkeList, VhcSettings.scratchParticles, scratches).Find(scratch => !scratch.Emitting) is not { } scratch) return;
        Aim(scratch.Object, contact);
        scratch.Rate = 6 * contact.Speed;
        scratch.Emitting = true;
    }

    /// <summary>Sparks fly off what was hit, and up.</summary>
    void Aim(SceneObject sparks, Contact contact)
    {
        sparks.Position = contact.Point + contact.Normal * 0.05f;
        sparks.Rotation = Euler.Along(contact.Normal + 0.9f * Vector3.UnitY);
        float road = MathF.Min(Object.Position.Y - RootHeight, contact.Point.Y) + 0.02f;
        foreach (var pieces in sparks.All<Particles>(hiddenToo: true))
        {
            pieces.Floor = road;
            // Dust comes from the road.
            if (pieces.Spreads) pieces.Object.Position = pieces.Object.Position with { Y = road };
        }
    }

    protected override void OnContactEnded(Contact contact) => StopScratching();

    /// <summary>The low tail of another car is no ramp that leads over the roofs. A steep street lifts whoever is touched there as before.</summary>
    void StayLow(Contact contact)
    {
        const float thrown = 4;
        if (contact.Other.Body is null || Rigid.Velocity.Y <= thrown) return;
        // In the air he keeps what he flew with, and loses what the hit gave.
        float given = MathF.Max(contact.Impulse * contact.Normal.Y / Rigid.Mass, 0);
        float most = RoadClimbs is { } climbs ? thrown + climbs : MathF.Max(thrown, Rigid.Velocity.Y - given);
        if (Rigid.Velocity.Y > most) Rigid.Velocity = Rigid.Velocity with { Y = most };
    }

    /// <summary>Metres a second by which the road lifts it; none where no wheel stands on one.</summary>
    float? RoadClimbs
    {
        get
        {
            float? most = null;
            foreach (var wheel in allWheelColliders)
                if (wheel.wheelCollider is { Grounded: true, Hit: { Collider.Body: null, Normal: var normal } })
                    most = MathF.Max(most ?? 0, -Vector3.Dot(Rigid.Velocity with { Y = 0 }, normal) / normal.Y);
            return most;
        }
    }

    void StopScratching()
    {
        foreach (var scratch in scratchSparkeList) scratch.Emitting = false;
    }

    List<Particles> Pool(List<Particles> pool, Template? template, SceneObject holder)
    {
        if (template is null) return pool;
        for (int i = pool.Count; i < maximumContactSparkle; i++)
        {
            var made = template.Create(holder).Get<Particles>()!;
            made.Emitting = false;
            pool.Add(made);
        }
        return pool;
    }
}
