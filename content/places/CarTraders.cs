using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Brings the player one of his cars.</summary>
sealed class Valet : CarTrader
{
    public override void Build(SceneObject root, WorldMap map)
    {
        var system = root.AddChild("Valet").Add(new OnlineCarSelectSystem());
        OwnCars page = null!;
        page = AddPage(system.Object, "Which car shall we bring?", car => ThisPlayer.IsHeldInCar ? Text(Held)
            : ActionButton("Bring it", Icons.Key).Named("Bring").First().Does(() => GivingUp.BeforeAnotherCar(() =>
            {
                page.Close();
                if (system.SelectCar(car)) Scenes.Find<Toasts>()?.Show(Icons.Key, CarNames.Of(car), "Here you are. Enjoy the drive!", Colours.Cash);
            })));
        // He may close it without a choice.
        page.Closed += () => system.isBusyForDragRace = system.isBusy;
        foreach (var place in map.Places("Valet"))
            AddZone(system.Object, map, place, MissionType.vale, Icons.Key, Colours.Hex(0x3FD0C8), "man_6", () =>
            {
                system.isBusyForDragRace = true;
                page.Open();
            });
    }
}

/// <summary>Buys his cars.</summary>
sealed class Dealer : CarTrader
{
    public override void Build(SceneObject root, WorldMap map)
    {
        if (!ExternalDatabase.Instance.IsCarShopActive) return;
        var system = root.AddChild("Dealer").Add(new OnlineCarShopSystem());
        OwnCars page = null!;
        page = AddPage(system.Object, "Which car would you sell?", car => Offer(system, car, () => page),
            car => OnlineCarShopSystem.ObstacleOf(car) == SaleObstacle.None ? Sum(OnlineCarShopSystem.GetCarInfo(car), 22) : null);
        foreach (var place in map.Places("Dealer"))
            AddZone(system.Object, map, place, MissionType.cardealer, Icons.Cash, Colours.Hex(0xE8A060), "woman_5", page.Open);
    }

    static Widget Offer(OnlineCarShopSystem system, string car, Func<OwnCars> page)
    {
        bool driven = Database.Instance.CurrentCar == car;
        if (Reason(OnlineCarShopSystem.ObstacleOf(car)) is { } reason) return Text(reason);
        if (driven && ThisPlayer.IsHeldInCar) return Text(Held);
        var offer = OnlineCarShopSystem.GetCarInfo(car);
        string name = CarNames.Of(car);
        return Row(Space.M, offer.isGold ? GoldTag(offer.carSellPrice) : CashTag(offer.carSellPrice),
            ActionButton("Sell").Named("Sell").Does(() => Dialogs.Ask((Phrase)$"Sell {name}?", "It goes with all that was built into it.",
                Row(Space.M, Text("You get").Grow(), Sum(offer)), QuietButton("Keep it"), ActionButton("Sell it").Named("SellIt").Does(() =>
                {
                    if (driven) GivingUp.BeforeAnotherCar(Sell);
                    else Sell();
                }))));

        async void Sell()
        {
            bool sold = await system.SellCar(car);
            page().Refresh();
            if (!sold) Scenes.Find<Toasts>()?.Show(Icons.Warning, "Not sold", "The dealer could not be reached. The car is still yours", Colours.Warning);
            else Scenes.Find<Toasts>()?.Show(offer.isGold ? Icons.Gold : Icons.Cash, $"+ {Words.Number(offer.carSellPrice)}",
                driven ? (Phrase)$"{name} is sold. You drive {CarNames.Of(Database.StarterCar)} again" : $"{name} is sold", offer.isGold ? Colours.Gold : Colours.Cash);
        }
    }

    static Widget Sum(OnlineCarShopCarInfo offer, float size = 27) => offer.isGold ? Gold(offer.carSellPrice, size) : Cash(offer.carSellPrice, size);

    static string? Reason(SaleObstacle obstacle) => obstacle switch
    {
        SaleObstacle.None => null,
        SaleObstacle.Closed => "The dealer buys nothing today",
        SaleObstacle.StarterCar => "Your first car stays with you",
        SaleObstacle.EventCar => "Cars from events are not bought",
        SaleObstacle.PackageCar => "Cars from the welcome package are not bought",
        _ => "The dealer does not take this one",
    };
}

/// <summary>Somebody on a forecourt who waits for customers.</summary>
abstract class CarTrader : CityPlace
{
    protected const float Radius = 4;

    /// <summary>Why he keeps his car now.</summary>
    protected const string Held = "You keep this car until the race is over";

    /// <summary>Others see the cars come and go.</summary>
    public override ModeType[] Modes => [ModeType.Online];

    protected static OwnCars AddPage(SceneObject parent, Phrase title, Func<string, Widget> offer, Func<string, Widget?>? worth = null)
    {
        OwnCars page = new(title, offer) { Worth = worth };
        parent.AddChild("Page").Put(new Canvas(Depth.Page, page));
        return page;
    }

    /// <param name="who">Stands at the kerb behind the ring.</param>
    protected static void AddZone(SceneObject parent, WorldMap map, Place place, MissionType kind, Icon icon, Color colour, string who, Action opens) =>
        AddZone(parent, map, place, new CarTradeZone { Opens = opens }, new(kind), icon, colour, who);

    protected static (SceneObject Ring, SceneObject Person) AddZone(SceneObject parent, WorldMap map, Place place, MissionZone trade, MapMark mark, Icon icon,
        Color colour, string who)
    {
        var middle = map.OnGround(place.Position);
        var inwards = map.NearestRoad(middle) is { } road ? Vector3.Normalize((middle - road.Position) with { Y = 0 }) : Vector3.UnitZ;
        Pose pose = new(middle, Euler.Along(inwards), Vector3.One);
        var zone = MissionMarks.Ring(parent, trade, icon, colour, Radius);
        zone.WorldPose = pose;
        zone.Add(mark);
        var person = parent.AddChild("Person");
        var at = middle + inwards * (Radius + 0.8f);
        person.WorldPose = new(map.OnGround(new(at.X, at.Z)), Euler.Along(-inwards), Vector3.One);
        person.Add(new DriverMissionNPCLoader { loaderName = PeopleCatalogue.Known(who) });
        return (zone, person);
    }
}
