using Quarv.Engine;

namespace Quarv;

/// <summary>A player of the room: his car, his person, and what shows who he is.</summary>
public sealed class CharacterOnlineInfo(RoomPlayer player, int view, SceneObject car, SceneObject? sign)
{
    public RoomPlayer Player => player;
    public string playerName => player.Name;
    public int carViewID => view;
    public int characterViewID { get; set; }
    public SceneObject? characterObject { get => field.Live(); set; }
    public SceneObject? carObject => car.Live();

    /// <summary>The sign with his name.</summary>
    public SceneObject? serializer { get => field.Live(); } = sign;
    public SceneObject? minimapSprite { get => field.Live(); set; }
    public bool characterIsActive { get; set; }
    public bool characterPassengerIsActive { get; set; }

    /// <summary>View of the car in which he rides along.</summary>
    public int Carrier { get; set; }

    /// <summary>In the player's own car.</summary>
    public bool RidesWithPlayer { get; set; }

    public bool IsOut => characterIsActive || characterPassengerIsActive;
}

/// <summary>Knows who of a shared street drives, walks or rides along, and lets his name and his arrow on the map go with him.</summary>
public sealed class DriverMovementInfoSystem : Component
{
    const float AboveHead = 0.2f;

    public static DriverMovementInfoSystem? instance { get => field.Live(); private set; }

    public List<CharacterOnlineInfo> characterOnlineList { get; } = [];
    public CharacterOnlineInfo? myInfo => characterOnlineList.Find(info => info.carObject is { } car && Rooms.Owns(car));

    /// <summary>He has got into the player's car, or off.</summary>
    public Signal<CharacterOnlineInfo> PassengerChanged = new();

    /// <summary>What was said of somebody whose car is not there yet.</summary>
    readonly Dictionary<int, (int View, SceneObject Person, bool Walks, bool Rides, int Carrier)> early = [];

    protected override void OnCreated()
    {
        if (instance is null) instance = this;
        else DestroyNow();
    }

    /// <summary>A car that comes again takes the place of its older entry.</summary>
    public void AddCarInfo(RoomPlayer owner, int id, SceneObject car, SceneObject? serializer)
    {
        var old = characterOnlineList.Find(info => info.Player.Actor == owner.Actor);
        characterOnlineList.RemoveAll(info => info.Player.Actor == owner.Actor);
        CharacterOnlineInfo added = new(owner, id, car, serializer)
        {
            minimapSprite = car.Get<VHC_RoomnetNetwork>()?.minimapSprite, RidesWithPlayer = old?.RidesWithPlayer == true,
        };
        characterOnlineList.Add(added);
        if (old?.characterObject is { } person)
            AddCharacterInfo(owner, old.characterViewID, person, old.characterIsActive, old.characterPassengerIsActive, old.Carrier);
        else if (early.Remove(owner.Actor, out var said)) AddCharacterInfo(owner, said.View, said.Person, said.Walks, said.Rides, said.Carrier);
    }

    public void DeleteCarInfo(int id) => characterOnlineList.RemoveAll(info => info.carViewID == id);

    public void AddCharacterInfo(RoomPlayer player, int id, SceneObject ch, bool isCh, bool isPs, int carrier = 0)
    {
        if (characterOnlineList.Find(info => info.Player.Actor == player.Actor) is not { } info)
        {
            early[player.Actor] = (id, ch, isCh, isPs, carrier);
            return;
        }
        (info.characterObject, info.characterViewID) = (ch, id);
        UpdateCharacterState(id, isCh, isPs, carrier);
    }

    /// <param name="carrier">View of the car in which he rides along.</param>
    public void UpdateCharacterState(int characterID, bool characterIsActive, bool passenger, int carrier = 0)
    {
        foreach (int actor in early.Keys.ToArray())
            if (early[actor].View == characterID) early[actor] = early[actor] with { Walks = characterIsActive, Rides = passenger, Carrier = carrier };
        if (characterOnlineList.Find(info => info.characterViewID == characterID) is not { } info) return;
        bool throughOwnDoor = info.characterIsActive != characterIsActive && !passenger && !info.characterPassengerIsActive;
        if (throughOwnDoor && info.carObject is { } car && !Rooms.Owns(car)) car.Get<CarDoors>()?.LetDriverThrough();
        info.characterIsActive = characterIsActive;
        info.carObject?.Get<VHC_RoomnetNetwork>()?.IsParked = characterIsActive || passenger;
        info.Carrier = passenger ? carrier : 0;
        if ((characterIsActive ? info.characterObject : info.carObject) is { } own) Hang(info, own);
        UpdateCharacterPassengerState(characterID, passenger);
        bool ridesWithPlayer = Players.Find(info.Carrier)?.playerObj is { } ridden && Rooms.Owns(ridden);
        if (ridesWithPlayer == info.RidesWithPlayer) return;
        info.RidesWithPlayer = ridesWithPlayer;
        PassengerChanged.Raise(info);
    }

    /// <summary>The sign over whatever moves him. With a friend's car it only goes along: below that it would end with it.</summary>
    static void Hang(CharacterOnlineInfo info, SceneObject own)
    {
        if (info.serializer is not { } sign) return;
        sign.MoveTo(own, keepWorldPose: false);
        var ridden = Players.Find(info.Carrier)?.playerObj;
        sign.GetBelow<WorldLabel>(hiddenToo: true)?.Follow(ridden ?? own, ridden is not null ? NameSyncer.Of(ridden)?.Object.GetBelow<WorldLabel>(hiddenToo: true)?.Over
            : own.Get<ThirdPersonController>() is { } person ? new(0, person.Height + AboveHead, 0) : null);
    }

    public void UpdateCharacterPassengerState(int characterID, bool characterPassengerIsActive)
    {
        if (characterOnlineList.Find(info => info.characterViewID == characterID) is not { } info) return;
        info.characterPassengerIsActive = characterPassengerIsActive;
        Place(info);
    }

    /// <summary>After a car got its arrow.</summary>
    public void UpdateCarMinimapIcon(int carView)
    {
        foreach (var info in characterOnlineList)
        {
            info.minimapSprite ??= info.carObject?.Get<VHC_RoomnetNetwork>()?.minimapSprite;
            Place(info);
        }
    }

    static void Place(CharacterOnlineInfo info)
    {
        if (info.minimapSprite is not { } arrow) return;
        var carrier = info.IsOut ? info.characterObject : info.carObject;
        if (carrier is not null && arrow.Parent != carrier) arrow.MoveTo(carrier, keepWorldPose: false);
        arrow.Active = !info.characterPassengerIsActive;
    }
}
