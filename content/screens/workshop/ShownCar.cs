using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The car in the hall, as the shelves of the workshop ask for it.</summary>
static class ShownCar
{
    public static CarCustomizationTools? Parts => GarageManager.Instance?.currentCar?.Get<CarCustomizationTools>();

    /// <summary>A snowmobile has neither wheels nor plates, a racing car no windows.</summary>
    public static bool Has(CarPiece piece) => Parts is not { } car || CarForms.Get(car.carCustomization.currentCarName).Near[piece] is not null;

    /// <summary>A truck wears no spoiler: the same paints are for its trailer.</summary>
    public static bool PullsTrailer => Parts?.Object.Get<TrailerConnect>() is not null;

    /// <summary>Nothing while the hall is empty.</summary>
    public static Widget Shelf(Func<CarCustomizationTools, CarRow, Widget> build) =>
        Parts is { } car ? build(car, CarList.Find(car.carCustomization.currentCarName)) : Gap();
}
