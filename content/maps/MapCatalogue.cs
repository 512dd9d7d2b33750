namespace Quarv.Content;

static class MapCatalogue
{
    public static void Fill()
    {
    }
}
