namespace Quarv;

/// <summary>Reads single values of a raised event. What is something else is an error to the caller, so look first at what others send.</summary>
public static class NetworkExtensions
{
    public static int DeserializeIntData(object objData, int index) => (byte)((object?[])objData)[index]!;
    public static string? DeserializeStringData(object objData, int index) => (string?)((object?[])objData)[index];
}
