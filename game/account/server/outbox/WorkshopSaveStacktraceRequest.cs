namespace Quarv;

/// <summary>How the cars looked before or after a visit to the workshop.</summary>
public class WorkshopSaveStacktraceRequest : Request
{
    public Dictionary<string, CarProperty> car_customization_infos { get; set; } = [];
    public string stacktrace { get; set; } = "";
    public bool before_change { get; set; }
    public List<string> open_scenes { get; set; } = [];
}
