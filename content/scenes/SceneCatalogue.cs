namespace Quarv.Content;

static class SceneCatalogue
{
    public static void Fill()
    {
    }
}
