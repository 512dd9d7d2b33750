namespace Quarv.Content;

static class DataCatalogue
{
    public static void Fill()
    {
        DrivingData.Fill();
        Surroundings.Fill();
    }
}
