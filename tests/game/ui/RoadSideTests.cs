using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class RoadSideTests : InterfaceTest
{
    readonly Label radio = Text("Radio"), switches = Text("Switches"), question = Text("Come along?"), next = Text("A bet?"), vote = Text("Elsewhere?"), chat = Text("Chat");
    readonly RoadSide opened, other, asked, later, hasty, talk;

    public RoadSideTests()
    {
        opened = new(radio, () => opened!.Object.Active = false);
        other = new(switches, () => other!.Object.Active = false);
        asked = new(question);
        later = new(next);
        hasty = new(vote) { HasClock = true };
        talk = new(chat, () => talk!.Object.Active = false) { Stays = true };
        Show(Overlay([.. new[] { opened, other, asked, later, hasty, talk }.Select(panel => panel.Hidden())]));
    }

    void Open(RoadSide panel, bool open = true)
    {
        panel.Object.Active = open;
        Player.Wait(0.1f);
    }

    string Shown => string.Join(", ", new[] { radio, switches, question, next, vote, chat }.Where(text => text.Object.Shown).Select(text => text.Text.ToString()));

    [Fact]
    public void What_the_player_opens_takes_the_place_of_what_he_had_opened()
    {
        Open(opened);
        Open(other);
        Assert.Equal("Switches", Shown);
        Open(other, false);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void A_question_lies_over_what_is_open_and_comes_back_after_what_is_opened_then()
    {
        Open(opened);
        Open(asked);
        Assert.Equal("Come along?", Shown);
        Open(other);
        Assert.Equal("Switches", Shown);
        Open(other, false);
        Assert.Equal("Come along?", Shown);
    }

    [Fact]
    public void Questions_wait_for_each_other_and_those_that_run_out_go_first()
    {
        Open(asked);
        Open(later);
        Assert.Equal("Come along?", Shown);
        Open(hasty);
        Assert.Equal("Elsewhere?", Shown);
        Open(hasty, false);
        Assert.Equal("Come along?", Shown);
        // One that only waits does not cover what he has opened since.
        Open(later, false);
        Open(opened);
        Open(later);
        Assert.Equal("Radio", Shown);
        Open(opened, false);
        Open(asked, false);
        Assert.Equal("A bet?", Shown);
    }

    [Fact]
    public void Whoever_writes_goes_on_beside_a_question()
    {
        Open(talk);
        Open(asked);
        Assert.Equal("Come along?, Chat", Shown);
        Assert.True(question.Box.Right < chat.Box.X);
    }
}
