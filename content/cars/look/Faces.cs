namespace Quarv.Content;

/// <summary>A face for each maker, with one more where low, old or heavy cars need it.</summary>
static partial class Faces
{
    public static CarFace Of(CarRow car) => car switch
    {
        { Id: "miata" or "ae86" or "nsx" } => sleepy,
        { Id: "police_mustang" } => brannor,
        { Type: BodyType.Bus or BodyType.Truck } => ByType(car),
        _ => FaceTouch.Of(Tails.On(ByType(car), car), car.Id),
    };

    static CarFace ByType(CarRow car) => car.Type switch
    {
        BodyType.Bus => coach,
        BodyType.Truck => lorry,
        BodyType.Van when car.Year < 1975 => squareLamps,
        _ when car.Year < 1975 => car.Maker == Makers.Brannor ? roundBright : round,
        _ when car.Year < 1990 && car.Type != BodyType.Super =>
            car.Maker == Makers.Severa ? severa : car.Maker == Makers.Norvik ? norvikOld : squareLamps,
        BodyType.Super or BodyType.Open => Low(car),
        _ => ByMaker(car),
    };

    static CarFace ByMaker(CarRow car) => car.Maker.Name switch
    {
        "Okapi" => car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? okapiSport : car.Year >= 2018 ? okapiTall : okapi,
        "Severa" => severa,
        "Soraki" => car.CarCategory == CarCategory.LUXURY ? sorakiGrand : car.TrimLevel == TrimLevel.Tuned ? sorakiSport : car.Type == BodyType.Suv ? sorakiTall : soraki,
        "Tenkai" => car.Year < 2000 ? tenkaiOld : car.Year >= 2015 ? tenkaiNew : Other(car) ? tenkaiWide : tenkai,
        "Brannor" => car.Type == BodyType.Pickup ? brannorTruck : car.Type == BodyType.Suv ? brannorHeavy : car.BodyStyle == BodyStyle.LongNose ? brannorLow : car.Year < 2017 ? brannorTall : brannor,
        "Norvik" => car.Year < 2014 ? norvikEarly : norvik,
        "Varden" => car.Year < 2000 ? vardenOld : car.Type == BodyType.Suv ? vardenTall : car.Year < 2018 ? varden : vardenNew,
        "Kronberg" => car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? kronbergSport
            : car.Year >= 2017 && car.Type != BodyType.Sedan || car.Year >= 2019 ? kronbergNew : kronberg,
        "Aldwin" => car.Year >= 2017 ? aldwinNew : aldwin,
        "Monteva" => Other(car) || car.Type == BodyType.Sedan ? montevaDots : monteva,
        "Zaffiro" => Other(car) ? zaffiroFork : zaffiro,
        "Lumen" => lumen,
        _ => gantor,
    };

    static CarFace Low(CarRow car) => car.Maker.Name switch
    {
        "Solvane" => Other(car) ? solvaneThin : solvane,
        "Zaffiro" => car.BodyStyle == BodyStyle.Hyper ? zaffiroRound : Other(car) ? zaffiroFork : zaffiro,
        "Lumen" => lumenLow,
        "Monteva" => Other(car) ? montevaDots : monteva,
        "Brannor" => wedgeTwin,
        "Norvik" => norvikLow,
        _ => sorakiLow,
    };

    /// <summary>Some models of a maker wear his other face.</summary>
    static bool Other(CarRow car) => Shapes.Hash(car.Id, 60) % 2 == 0;
}
