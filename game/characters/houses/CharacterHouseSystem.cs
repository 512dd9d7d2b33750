using System.Numerics;
using _Scripts.Systems.PlayerBadgeSystem.Managers;
using Quarv.Engine;

namespace Quarv;

public sealed record CharacterHouseInfoClass(string houseID, int housePrice, bool housePriceIsGold);

/// <summary>Houses that the player buys and enters. Each leads into a room of its own, far outside of the city.</summary>
public sealed class CharacterHouseSystem : SingletonBehaviour<CharacterHouseSystem>
{
    public const string Burger = "BurgerShop", Cafe = "CaffeeShop", Day = "DayHouse", Night = "NightHouse";

    const int Price = 1_650_000;

    /// <summary>Seconds that one waits at most for a room that is not yet painted.</summary>
    const float Painted = 4;
    const string Quest = DQSub.GoIndoors;

    public static readonly IReadOnlyDictionary<string, CharacterHouseInfoClass> CharacterHouseInfoDict = Enumerable.Range(1, 5)
        .Select(number => new CharacterHouseInfoClass($"CharacterHouseID{number}", Price, false)).ToDictionary(house => house.houseID);

    static readonly string[] byNight = [Constants.MultiplayerSceneNight, Constants.SFNight];

    /// <summary>The house whose button is shown.</summary>
    public string currentHouseName = "";

    /// <summary>The house that he is in, and how dark the picture is while he goes through the door.</summary>
    public string? Inside
    {
        get;
        private set => Falling.StaysOut = (field = value) is not null;
    }

    public float enterHouseFadeImage { get; private set; }

    /// <summary>One way in or out at a time.</summary>
    public bool IsOnTheWay { get; private set; }
    public bool IsGoingIn { get; private set; }

    /// <summary>In the street: there the world goes on round him.</summary>
    public Vector3? Door => Inside is { } house ? CHSceneReference.Instance?.refDict.GetValueOrDefault(house)?.Stands.Position : null;

    Look? street;
    Scene? room;

    static Database Save => Database.Instance;
    static DriverMovementSystem? Feet => DriverMovementSystem.instance;

    public static bool IsOwned(string house) => Save.CharacterHouseInfo.Contains(house)
        || CHSceneReference.Instance?.refDict.GetValueOrDefault(house) is { freeHouse: true };

    /// <summary>House and money are one purchase.</summary>
    public static bool BuyHouse(string houseID)
    {
        if (houseID.Length == 0) Log.Info("HouseID is null or empty");
        if (!CharacterHouseInfoDict.TryGetValue(houseID, out var house)) return false;
        if (Save.CharacterHouseInfo.Contains(houseID))
        {
            Log.Info("Already added db " + houseID);
            return false;
        }
        if (!CarPurchasePanelInfo.CanPay(house.housePrice, house.housePriceIsGold))
        {
            Log.Info("Not Enough Money!");
            return false;
        }
        if (house.housePriceIsGold) Save.Gold -= house.housePrice;
        else Save.Cash -= house.housePrice;
        Save.CharacterHouseInfo = [.. Save.CharacterHouseInfo, houseID];
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.BuyAHouse, 1, false);
        PlayerBadgeEventManager.TriggerEvent(PlayerBadgeManager.CharacterHouse);
        Save.Save(true);
        DQManager.DailyQuestSubEventInvoke(Quest, 1);
        PlatformSocialExtension.AchievementProgress(PlatformIds.HomeOwner, 100, false);
        Log.Info("BuyHouse true " + houseID);
        return true;
    }

    static string SceneOf(string house) => house.Contains(Burger) ? Burger : house.Contains(Cafe) ? Cafe
        : byNight.Contains(Scenes.Active.Name) ? Night : Day;

    public void EnterHouse()
    {
        if (currentHouseName.Length == 0 || Inside is not null || IsOnTheWay) return;
        if (Feet is { isCharacter: true, isPassenger: false, Walker.customAction: false }) Run(GoIn(currentHouseName));
    }

    async Routine GoIn(string house)
    {
        IsOnTheWay = IsGoingIn = true;
        await Fade(1, 2).End;
        street = WorldPicture.Look;
        if (CHSceneReference.Instance?.refDict.GetValueOrDefault(house) is { } door) WindowView.Take(door.Stands);
        var load = Scenes.Load(SceneOf(house), LoadMode.Add);
        await load;
        if (!load.Failed && CHReferenceSystem.Instance is { } inside && Feet?.Walker is { } walker)
        {
            (Inside, room, walker.IsIndoors) = (house, inside.Object.Scene, true);
            inside.SetCharacterPosition(walker, house);
            DQManager.DailyQuestSubEventInvoke(Quest, 1);
            double latest = Clock.RealTime + Painted;
            await Wait.Until(() => inside.IsPainted() || Clock.RealTime > latest);
        }
        await Wait.RealSeconds(0.5f);
        await Fade(0, 1).End;
        IsOnTheWay = IsGoingIn = false;
    }

    public void ExitHouse()
    {
        if (Inside is not null && !IsOnTheWay) Run(GoOut);
    }

    async Routine GoOut()
    {
        IsOnTheWay = true;
        await Fade(1, 2).End;
        EndVisit();
        await Wait.RealSeconds(0.3f);
        await Fade(0, 1).End;
        IsOnTheWay = false;
    }

    /// <summary>He stands before the door again, in the light of the street.</summary>
    public void EndVisit()
    {
        if (Inside is not { } house) return;
        if (Feet?.Walker is { } walker && CHSceneReference.Instance?.refDict.GetValueOrDefault(house)?.Stands is { } door)
        {
            // What lay far off has grown soft.
            Scenes.Find<SolidWorld>()?.Harden(new(door.Position.X, door.Position.Z));
            float heading = Euler.From(door.Rotation).Y;
            walker.IsIndoors = false;
            walker.StandAt(door.Position, heading);
            Feet.View.Behind(heading);
        }
        CHUISystem.Instance?.exitHouseButton = false;
        if (street is { } look) WorldPicture.Look = look;
        if (room is { } left) Scenes.Unload(left);
        WindowView.Forget();
        (street, room, Inside) = (null, null, null);
    }

    /// <summary>Whoever leaves the city from a room finds the weather of the next one.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Falling.StaysOut = false;
    }

    RunningRoutine Fade(float wanted, float rate) => Run(FadeTo(wanted, rate));

    async Routine FadeTo(float wanted, float rate)
    {
        while (MathF.Abs(enterHouseFadeImage - wanted) > 0.02f)
        {
            enterHouseFadeImage += (wanted - enterHouseFadeImage) * MathF.Min(1, 3 * rate * Clock.RealDelta);
            await Wait.Frame;
        }
        enterHouseFadeImage = wanted;
    }
}
