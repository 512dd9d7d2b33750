using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class FeedTests : InterfaceTest
{
    readonly List<string> said = [.. Enumerable.Range(0, 40).Select(i => $"Line {i}")];
    readonly ScrollView feed;

    public FeedTests() => feed = Show(Feed(() => said, line => Text(line).High(line.Length * 8)).Wide(400));

    float PlaceOf(string line) => feed.Object.All<Label>().Find(label => label.Text.ToString() == line)!.InWindow().Y;

    [Fact]
    public void Whoever_reads_the_newest_line_sees_the_next_one()
    {
        said.AddRange(["A much longer line than all the others", "Bye"]);
        Player.Wait(0.1f);
        Assert.True(feed.IsAtEnd);
        Assert.InRange(PlaceOf("Bye"), feed.InWindow().Y, feed.InWindow().Bottom);
    }

    [Fact]
    public void Whoever_reads_further_up_keeps_his_line_while_old_ones_go_and_new_ones_come()
    {
        feed.Jump(600);
        Player.Wait(0.1f);
        float place = PlaceOf("Line 15");
        said.RemoveRange(0, 3);
        said.Add("News");
        Player.Wait(0.1f);
        Assert.Equal(place, PlaceOf("Line 15"), 1f);
        Assert.Equal(said.Count, feed.Object.All<Label>().Count);
    }
}

public sealed class LetterTests : InterfaceTest
{
    [Fact]
    public void Long_lines_go_on_in_the_next_and_keys_climb_between_them()
    {
        var letter = new TextField(new(), "") { Lines = 3, Limit = 200 };
        Show(Overlay(letter.Wide(300).Anchored(Anchor.At(0, 0))));
        Player.Click(letter);
        Player.Type("Come to the lighthouse before it gets dark");
        Player.Press(Raylib_cs.KeyboardKey.Enter);
        Player.Type("Bye");
        Assert.Equal("Come to the lighthouse before it gets dark\nBye", letter.Text);
        Player.Press(Raylib_cs.KeyboardKey.Up, Raylib_cs.KeyboardKey.Up, Raylib_cs.KeyboardKey.Up, Raylib_cs.KeyboardKey.Up);
        Player.Type("Do ");
        Player.Press(Raylib_cs.KeyboardKey.Down, Raylib_cs.KeyboardKey.Down, Raylib_cs.KeyboardKey.Down, Raylib_cs.KeyboardKey.Down);
        Player.Type("!");
        Assert.Equal("Do Come to the lighthouse before it gets dark\nBye!", letter.Text);
    }
}
