using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The hall before a race: who is there, and what ends a start.</summary>
public sealed class MeetingTests : RoomMenuTest
{
    static ParkMeetingHandler Hall => Scenes.Find<ParkMeetingHandler>()!;

    RoomClient Rival(string name)
    {
        var rival = table.Player(name);
        rival.JoinRandom("", 2, [new(RoomKeys.Map, Compare.Equal, (int)Quarv.Weather.Quiz), new(RoomKeys.Mode, Compare.Equal, (int)PlayMode.ParkingRaceMode)]);
        table.Run();
        return rival;
    }

    [Fact]
    public void The_second_one_closes_the_hall_and_whoever_leaves_ends_the_start()
    {
        string why = "";
        Hall.Closed += told => why = told;
        Hall.Search();
        Until(() => me.State == RoomState.InRoom);
        Assert.Equal((MeetingState.Waiting, null), (Hall.State, Hall.StartsIn));
        var rival = Rival("Ilse");
        Until(() => Hall.State == MeetingState.Starting);
        Play(0.3f);
        Assert.Equal(("Ilse", false), (Hall.Members[1].Name, me.Options.Open));
        Assert.NotEqual(RoomState.InRoom, Rival("a third one").State);
        rival.Raise(ParkingEvents.Emote, EmoteController.Emotes[2]);
        rival.Raise(ParkingEvents.Emote, "no emote");
        Play(0.3f);
        Assert.Equal(EmoteController.Emotes[2], Hall.EmoteOf(Hall.Members[1]));
        rival.Leave();
        Until(() => Hall.State == MeetingState.Away);
        Assert.Equal("Ilse has left", why);
        Play(5);
        Assert.Equal(Constants.Menu, Scenes.Active.Name);
    }
}
