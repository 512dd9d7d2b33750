using Quarv.Engine;

namespace Quarv.Content;

static class CarCatalogue
{
    public static void Fill() => Assets.Add("308", car => CarTemplate.Build(car, StarterCar.Handling));
}
