using System.Net;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Whose players one meets.</summary>
public sealed class RegionTests : GameTest
{
    [Fact]
    public void Whoever_wants_the_nearest_still_does_after_he_has_met_them()
    {
        using var rooms = new UdpRoomServer(new(RoomProtocol.Rules(), Room.Server.RoomTickets.Read));
        Assert.True(rooms.Start(IPAddress.Loopback, 0));
        Room.Server.RoomTickets.Port = () => rooms.Port;
        Install('a');
        Assert.Equal(Access.Open, Wait(RoomSession.Instance.Connect()));
        Assert.Equal(RoomnetRegionSelector.BestRegion, RoomnetRegionSelector.Chosen);
        // He finds those who have chosen it by its name.
        Assert.Equal(RoomnetRegionSelector.Region, Wait(API.EmitFindRoom(new(MatchmakingSystem.Arena, -1, false))).room!.region);
    }
}
