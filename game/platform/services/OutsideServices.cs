using System.Diagnostics;
using Quarv.Engine;

namespace Quarv;

/// <summary>There is nobody here who could push messages.</summary>
public sealed class PushNotification : Component
{
    protected override void OnStarted() => Log.Info("There is no service for push notifications.");
}

/// <summary>Nobody is told that the game runs.</summary>
public sealed class ActivateFriendnet : Component
{
    protected override void OnCreated() => Log.Info("There is no social network to tell.");
}

/// <summary>Nothing follows the player, so there is nothing to agree to.</summary>
public sealed class TrackingConsentPopup : Component
{
    public void Permission() { }
}

/// <summary>Measures once how fast a file comes in. Without an address it asks nobody.</summary>
public sealed class DetectInternetSpeed : Component
{
    public Uri? Address { get; init; }

    protected override async void OnStarted()
    {
        if (Address is null) return;
        try
        {
            using HttpClient web = new();
            long began = Stopwatch.GetTimestamp();
            byte[] file = await web.GetByteArrayAsync(Address);
            Log.Info($"{Math.Round(file.Length / 1024 / Stopwatch.GetElapsedTime(began).TotalSeconds, 2)}");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException) { Log.Warning($"The speed was not measured: {error.Message}"); }
    }
}
