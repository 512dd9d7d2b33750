using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>From one shared city into the next.</summary>
public sealed class BorderTests : RoomMenuTest
{
    MapChangeSystem Drive()
    {
        Ride("home", Weather.Day);
        me.Join("home");
        Until(() => me.State == RoomState.InRoom);
        RealtimeLobbyView.SetMinimapColor();
        return new SceneObject("Border").Add(new MapChangeSystem());
    }

    [Fact]
    public void One_comes_among_others_who_have_room_and_a_way_for_all()
    {
        Ride("elsewhere", Weather.EldergateDay);
        Ride("locked", Weather.Night, password: "x");
        Ride("waiting", Weather.Night, status: 0);
        Ride("full", Weather.Night);
        for (int i = 0; i < 4; i++) table.PlayerIn("full", $"guest {i}");
        Ride("open", Weather.Night);
        var border = Drive();
        LoadingScreenUIManager.RefreshLoadingBg(Constants.OffroadDesert);
        border.ChangeMap();
        Assert.Equal((true, "loadingscreen_4"), (border.transition, LoadingScreenUIManager.lastSP));
        Until(() => me.RoomName == "open" && me.Paused);
        Assert.True(API.CameFromMapChangerBoolean);
        API.CameFromMapChangerBoolean = false;
    }

    [Fact]
    public void Whoever_finds_nobody_opens_the_city_under_a_name_that_is_free()
    {
        var border = Drive();
        Ride("me's Room", Weather.EldergateDay, visible: false);
        border.ChangeMap();
        Until(() => me.State == RoomState.InRoom && me.RoomName != "home");
        Assert.Equal("1", RealtimeLobbyView.GetAvailableColor());
        Assert.Equal(((int)Weather.Night, 1), (me.Properties.Get<int>(RoomKeys.Map), me.Players.Count));
        API.CameFromMapChangerBoolean = false;
    }

    [Fact]
    public void The_search_has_an_end()
    {
        var border = Drive();
        for (int i = 0; i < 5; i++) Ride(i == 0 ? "me's Room" : $"me{i}'s Room", Weather.EldergateDay, visible: false);
        bool told = false;
        void Hear() => told = true;
        RoomNews.Told += Hear;
        border.ChangeMap();
        Until(() => told);
        RoomNews.Told -= Hear;
        Assert.Equal((RoomState.Lobby, false), (me.State, API.CameFromMapChangerBoolean));
    }
}
