namespace Quarv.Content;

static class ScreenCatalogue
{
    public static void Fill() => Theme.Apply();
}
