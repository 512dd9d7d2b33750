using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the garage tells about the cars.</summary>
static class CarFacts
{
    /// <summary>A name tag hangs so high over the roof.</summary>
    const float OverRoof = 0.42f;

    /// <summary>Who stand side by side here have numbers side by side.</summary>
    static readonly FactoryPaint[] starters = [FactoryPaint.Blue, FactoryPaint.Amber, FactoryPaint.Forest, FactoryPaint.White, FactoryPaint.Red, FactoryPaint.Teal,
        FactoryPaint.Silver, FactoryPaint.Orange, FactoryPaint.Navy, FactoryPaint.Cream, FactoryPaint.Wine, FactoryPaint.Sky, FactoryPaint.Graphite,
        FactoryPaint.Yellow, FactoryPaint.Violet, FactoryPaint.Mint, FactoryPaint.Bronze, FactoryPaint.Green, FactoryPaint.Grey];

    public static void Fill()
    {
        Assets.Add("Data/CustomSO/CarInfoList", Make);
        StarterColour.All = [.. starters.Select(paint => paint.Colour())];
        CarNames.All = CarList.All.ToDictionary(car => car.Id, car => car.Name);
    }

    static CarConfigs Make()
    {
        CarConfigs asset = new();
        foreach (var car in CarList.All)
            asset.carList[car.Id] = new()
            {
                category = CarTexts.CategoryOf(car), brake = CarTexts.Brakes(car), power = CarTexts.Power(car), topSpeed = CarTexts.TopSpeed(car),
                year = CarTexts.Year(car), acceleration = [.. Enumerable.Range(0, 4).Select(upgrade => CarTexts.ToHundred(car, upgrade))],
                position = new(0, (float)car.Height - CarDrive.RootHeight + OverRoof, 0),
            };
        asset.FillCategories();
        return asset;
    }
}
