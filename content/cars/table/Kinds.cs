namespace Quarv.Content;

/// <summary>The shop's categories; their names are the texts that the game compares.</summary>
public enum CarCategory { HATCHBACK, SEDAN, SPORT, SUV, LUXURY, CLASSIC, SUPERSPORT, SERVICE, CARRIER }

public enum WheelDrive { FWD, RWD, AWD }

/// <summary>What was done to a form: chrome, wings, stripes, a dark roof.</summary>
public enum TrimLevel { Plain, Smart, Sport, Tuned, Classic, TwoTone, Stripes, Rugged, Service }

public enum BodyType { Hatch, Sedan, Coupe, Super, Open, Suv, Pickup, Van, Truck, Bus, Formula, Snow }

/// <summary>The sub-forms of the body types, in their order.</summary>
public enum BodyStyle
{
    Hatch5, Hatch3, BoxHatch, Micro, Beetle, Estate,
    Saloon, BoxSaloon, BigSaloon, Fastback4, Limousine,
    Coupe, Notch, OldCoupe, RearEngine, LongNose, Muscle, OldMuscle,
    Wedge, Hyper, TrackCar,
    Roadster, OpenWedge,
    Crossover, CoupeSuv, BigSuv, Offroader, ShortOffroader,
    Pickup, FacetPickup,
    SmallVan, Minibus, HighVan, RetroVan,
    Tractor, FireEngine,
    Bus, Formula, Snowmobile,
}

public static class BodyStyles
{
    public static BodyType Type(this BodyStyle form) => form switch
    {
        <= BodyStyle.Estate => BodyType.Hatch,
        <= BodyStyle.Limousine => BodyType.Sedan,
        <= BodyStyle.OldMuscle => BodyType.Coupe,
        <= BodyStyle.TrackCar => BodyType.Super,
        <= BodyStyle.OpenWedge => BodyType.Open,
        <= BodyStyle.ShortOffroader => BodyType.Suv,
        <= BodyStyle.FacetPickup => BodyType.Pickup,
        <= BodyStyle.RetroVan => BodyType.Van,
        <= BodyStyle.FireEngine => BodyType.Truck,
        BodyStyle.Bus => BodyType.Bus,
        BodyStyle.Formula => BodyType.Formula,
        _ => BodyType.Snow,
    };
}
