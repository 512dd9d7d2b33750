using Quarv.Engine;

namespace Quarv;

/// <summary>The picture that somebody has thrown into the hall. It hangs over his car for a while.</summary>
public sealed class ParkMeetingEmoteAnimation
{
    const float Stays = 4;

    string id = "";
    double until;

    public string? Shown => Clock.RealTime < until ? id : null;

    public void Play(string id)
    {
        (this.id, until) = (id, Clock.RealTime + Stays);
        Log.Info($"EMOTE RPC PROCCESSED. INDEX = {id}");
    }
}
