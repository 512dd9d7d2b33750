namespace Quarv.Content;

static class ScreenCatalogue
{
    public static void Fill()
    {
    }
}
