using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class ListTests : InterfaceTest
{
    IReadOnlyList<int> numbers = [.. Enumerable.Range(0, 5000)];
    int clicked = -1;

    ScrollView Numbers(int columns) => List(() => numbers, 50, slot =>
        new Button(Panes.Raised, 0, 0, Text("").Always(label => label.Text = $"{slot.Item}")).Does(() => clicked = slot.Item), columns, gap: 10)
            .Sized(900, 700);

    [Theory, InlineData(1, 1), InlineData(2, 4), InlineData(3, 7)]
    public void Wherever_the_list_stands_each_row_shows_and_clicks_its_own_entry(int seed, int columns)
    {
        var dice = new Random(seed);
        var list = Show(Overlay(Numbers(columns).Anchored(Anchor.At(0, 0)))).Object.GetBelow<ScrollView>()!;
        for (int round = 0; round < 60; round++)
        {
            if (round == 40) numbers = [.. numbers.Where(number => number % 3 == 0)];
            if (dice.Next(3) == 0) list.Position = dice.NextSingle();
            else Player.Move(new(300, 300));
            Player.Wheel(dice.Next(-20, 20));
            Player.Wait(1.5f);

            var point = new Vector2(dice.Next(5, 895), dice.Next(5, 695));
            var (row, column) = ((int)((point.Y + list.Offset) / 60), (int)(point.X / (910f / columns)));
            bool inGap = (point.Y + list.Offset) % 60 > 49.5f || point.X % (910f / columns) > 910f / columns - 10.5f;
            clicked = -1;
            Player.Click(point);
            if (!inGap) Assert.Equal(row * columns + column < numbers.Count ? numbers[row * columns + column] : -1, clicked);
        }
        Assert.InRange(list.Object.All<Button>(hiddenToo: true).Count, 1, 16 * columns);
    }

    /// <summary>A usual mouse tells 125 times a second where it is: some pictures hear nothing of it.</summary>
    [Theory, InlineData(30), InlineData(60), InlineData(144), InlineData(240)]
    public void A_list_that_is_thrown_flies_as_far_at_any_frame_rate_and_one_that_is_held_rests(int rate)
    {
        var list = Show(Overlay(Numbers(1).Anchored(Anchor.At(0, 0)))).Object.GetBelow<ScrollView>()!;
        Assert.InRange(Thrown(0), 140, 260);
        Assert.InRange(Thrown(0.4f), 0, 5);

        // How far it goes on when the hand lets go, some time after it came to rest.
        float Thrown(float rests)
        {
            for (float t = 0; t < 0.3f + rests; t += 1f / rate) Frame(MathF.Floor(MathF.Min(t, 0.3f) * 125) / 125 * 900, true);
            float left = list.Offset;
            for (float t = 0; t < 1; t += 1f / rate) Frame(0, false);
            return list.Offset - left;
        }

        void Frame(float moved, bool held)
        {
            Hand.Play(new(new Vector2(300, 600 - moved) * Canvas.Scale, held));
            World.Frame(1f / rate);
            Canvas.FitAll();
        }
    }

    [Fact]
    public void Arrow_keys_walk_through_the_whole_list_and_the_view_follows()
    {
        var list = Show(Overlay(Numbers(1).Anchored(Anchor.At(0, 0)))).Object.GetBelow<ScrollView>()!;
        for (int i = 0; i <= 100; i++)
        {
            Player.Press(KeyboardKey.Down);
            Player.Wait(0.4f);
        }
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(100, clicked);
        Assert.InRange(100 * 60, list.Offset, list.Offset + 650);
    }

    [Fact]
    public void What_a_row_builds_for_its_entry_is_right_from_the_first_frame_on()
    {
        List<int> built = [];
        Show(Overlay(List(() => numbers, 50, slot => Live(() => slot.Item, number =>
        {
            built.Add(number);
            return Gap();
        })).Sized(900, 700)));
        Assert.True(built.Count > 10);
        Assert.Equal(Enumerable.Range(0, built.Count), built);
    }
}
