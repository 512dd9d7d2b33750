
using Quarv.Engine;
namespace Quarv.Content;

/// <summary>A face for each maker, with one more where low, old or heavy cars need it.</summary>
static partial class Faces
{
    public static CarFace Of(CarRow car) => car switch
    {
        { Id: "miata" or "ae86" or "nsx" } => sleepy,
        { Id: "police_mustang" } => brannor,
        _ => ByType(car),
    };

    static CarFace ByType(CarRow car) => car.Type switch
    {
        BodyType.Bus => coach,
        BodyType.Truck => lorry,
        BodyType.Van when car.Year < 1975 => squareLamps,
        _ when car.Year < 1975 => car.Maker == Makers.Brannor ? roundBright : round,
        _ when car.Year < 1990 && car.Type != BodyType.Super => car.Maker == Makers.Severa ? severa : squareLamps,
        BodyType.Super or BodyType.Open => Low(car),
        _ => ByMaker(car),
    };

    static CarFace ByMaker(CarRow car) => car.Maker.Name switch
    {
        "Okapi" => car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? okapiSport : okapi,
        "Severa" => severa,
        "Soraki" => car.CarCategory == CarCategory.LUXURY ? sorakiGrand : car.TrimLevel == TrimLevel.Tuned ? sorakiSport : soraki,
        "Tenkai" => car.Year < 2000 ? tenkaiOld : car.Year < 2015 ? tenkai : tenkaiNew,
        "Brannor" => car.Type is BodyType.Pickup or BodyType.Suv ? brannorHeavy : car.BodyStyle == BodyStyle.LongNose ? brannorLow : car.Year < 2017 ? brannorTall : brannor,
        "Norvik" => norvik,
        "Varden" => car.Year < 2000 ? vardenOld : car.Year < 2018 ? varden : vardenNew,
        "Kronberg" => car.TrimLevel is TrimLevel.Sport or TrimLevel.Tuned ? kronbergSport : kronberg,
        "Aldwin" => aldwin,
        "Monteva" => monteva,
        "Zaffiro" => zaffiro,
        "Lumen" => lumen,
        _ => gantor,
    };

    static CarFace Low(CarRow car) => car.Maker.Name switch
    {
        "Solvane" => solvane,
        "Zaffiro" => car.BodyStyle == BodyStyle.Hyper ? zaffiroRound : zaffiro,
        "Lumen" => lumenLow,
        "Monteva" => monteva,
        "Brannor" => wedgeTwin,
        "Norvik" => norvikLow,
        _ => sorakiLow,
    };
}
