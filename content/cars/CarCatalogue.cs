using Quarv.Engine;

namespace Quarv.Content;

static class CarCatalogue
{
    public static void Fill()
    {
        CarFacts.Fill();
        Trailers.Fill();
        MissionTrailers.Fill();
        WheelSets.Fill();
        SpoilerForge.Fill();
        RoofForge.Fill();
        RimRings.Fill();
        WinterTread.Fill();
        DrivenCars.Fill();
        foreach (var row in CarList.All)
        {
            Assets.Add(row.Id, car => CarTemplate.Build(car, row));
            Assets.Add($"Sprites/CarSprites/{row.Id}", () => CarPortrait.Of(row));
        }
    }
}
