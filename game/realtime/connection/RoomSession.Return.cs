using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// The way back into a free ride whose service has ended. All come to a room of the same name, also where another copy runs the services now.
/// </summary>
public sealed partial class RoomSession
{
    /// <summary>The next copy takes over within a second or two; a line may need longer.</summary>
    const float Patience = 30, BetweenTries = 0.5f, ForEachBefore = 0.5f;

    static readonly string[] kept =
        [RoomKeys.Map, RoomKeys.Mode, RoomKeys.Status, RoomKeys.Scene, RoomKeys.Yeti, RoomKeys.Police, RoomKeys.Vip, RoomKeys.Title, RoomKeys.DayNight];

    /// <summary>The last one may not have ended when the line breaks again.</summary>
    int returns;

    /// <summary>The ride that goes on though the connection has ended for this reason.</summary>
    public LostRoom? RideAfter(string why) =>
        !RoomEnd.IsFinal(why) && Client.LostRoom is { } ride && ride.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime ? ride : null;

    /// <summary>One of the tries may fail, and the next one follows.</summary>
    internal bool IsReturning => returns > 0;

    /// <summary>Ends when the player has entered a room or does not want to come back any more.</summary>
    /// <param name="failed">Hears why a room refused him, or nothing when no service was found.</param>
    public void Return(LostRoom ride, Action<string> failed) => Run(ComeBack(ride, failed));

    /// <summary>Whoever comes first opens it anew.</summary>
    public void Enter(LostRoom ride)
    {
        Client.SetMe(VxPlayerData.Card());
        // Only whoever locked it knows the password, and perhaps he is gone.
        bool open = ride.Properties.Get<string>(RoomKeys.Password) is not { Length: > 0 };
        Client.JoinOrCreate(ride.Name, ride.Options with { Visible = ride.Options.Visible && open },
            new(ride.Properties.Where(property => kept.Contains(property.Key))) { [RoomKeys.Password] = "" });
    }

    async Routine ComeBack(LostRoom ride, Action<string> failed)
    {
        string refused = "";
        void Refuse(RoomCode way, string why) => refused = why;
        Client.Refused += Refuse;
        returns++;
        for (double end = Clock.RealTime + Patience; Clock.RealTime < end && refused == "" && Client.LostRoom == ride; await Wait.RealSeconds(BetweenTries))
        {
            var way = Connect();
            while (!way.IsCompleted) await Wait.Frame;
            // Whoever comes first leads it: that should be who led it before, or the next one.
            for (double turn = Clock.RealTime + ForEachBefore * ride.Before; Clock.RealTime < turn && !Client.Rooms.ContainsKey(ride.Name);) await Wait.Frame;
            if (Client.State != RoomState.Lobby || Client.LostRoom != ride) continue;
            Enter(ride);
            while (Client.State == RoomState.Entering) await Wait.Frame;
        }
        Client.Refused -= Refuse;
        returns--;
        if (Client.LostRoom != ride) return;
        Client.Leave();
        failed(refused);
    }
}
