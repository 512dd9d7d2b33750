namespace Quarv.Content;

static class CarCatalogue
{
    public static void Fill()
    {
    }
}
