using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PlayedModeTests : WorldTest
{
    readonly ModeSwitcher modes = new();

    PlayMode OpenMenu()
    {
        var home = new SceneObject("Menu");
        home.Add(modes);
        home.Add(new LastPlayedMode());
        World.Run(0.2f);
        return modes.CurrentPlayMode;
    }

    /// <summary>Whether a match or a card of the menu has said so.</summary>
    [Theory]
    [InlineData(PlayMode.Offline, "levels"), InlineData(PlayMode.RankedRacing, "league"), InlineData(PlayMode.OnlineBattleRoyale, "arena")]
    public void The_menu_leads_to_what_was_played_last(PlayMode played, string way)
    {
        LastPlayedMode.Mode = played;
        Assert.Equal(played, OpenMenu());
        PlayButton play = new();
        play.Level += () => Calls.Add("levels");
        play.Ranked += () => Calls.Add("league");
        play.Arena += () => Calls.Add("arena");
        play.Play();
        Expect(way);
        modes.SwitchMode(PlayMode.QuizFR);
        Assert.Equal(PlayMode.Quiz, LastPlayedMode.Mode);
        LastPlayedMode.Mode = PlayMode.Offline;
    }
}
