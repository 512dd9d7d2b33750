using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class HandTests : InterfaceTest
{
    int clicks;

    Button Counting() => Button("Go").Sized(200, 60).Does(() => clicks++);

    [Fact]
    public void A_control_is_touched_where_it_is_seen()
    {
        var button = Counting();
        var group = Show(Overlay(Overlay(button.Anchored(Anchor.At(0.5f, 0.5f)))).Sized(400, 400));
        button.Moved = new(300, -200);
        button.Zoom = 0.5f;
        group.Moved = new(40, 10);
        group.Zoom = 1.25f;
        var seen = button.InWindow();

        Player.Click(seen.Centre);
        Player.Click(new Vector2(seen.X + 2, seen.Bottom - 2));
        Assert.Equal(2, clicks);
        Player.Click(new Vector2(seen.X - 2, seen.Bottom - 2));
        Player.Click(button.Box.Centre);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void The_second_click_of_a_double_click_is_not_for_the_page_that_the_first_one_opened()
    {
        var page = new Cover(Counting()).Hidden();
        var opener = Button("Open").Sized(200, 60).Does(() => page.Object.Active = true);
        Show(Overlay(opener, page));
        Player.Click(opener);
        Player.Click(page.Object.GetBelow<Button>()!);
        Assert.Equal(0, clicks);
        Player.Wait(0.5f);
        Player.Click(page.Object.GetBelow<Button>()!);
        Player.Click(page.Object.GetBelow<Button>()!);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_button_whose_work_fails_does_not_end_the_game()
    {
        var broken = Button("Broken").Sized(200, 60).Does(() => throw new InvalidOperationException());
        var sound = Counting();
        Show(Column(0, broken, sound));
        Player.Click(broken);
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(2, TakeErrors().Length);
        Player.Click(sound);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_is_off_gone_faded_or_covered_gets_no_click()
    {
        var button = Counting();
        var cover = Card(Panes.Panel, Gap()).Hidden();
        var group = Show(Overlay(Overlay(button), cover));
        Player.Click(button);
        button.Interactable = false;
        Player.Click(button);
        button.Press();
        button.Interactable = true;
        group.Opacity = 0;
        Player.Click(button);
        group.Opacity = 0.001f;
        Player.Click(button);
        cover.Object.Active = true;
        Player.Wait(0.1f);
        Player.Click(button);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_pointer_added_later_hears_the_whole_gesture_in_order()
    {
        var picture = Show(Overlay(Picture(new Icon(), 200).Anchored(Anchor.At(0.5f, 0.5f))));
        var car = picture.Object.GetBelow<Picture>()!;
        List<string> heard = [];
        var pointer = car.Object.Add(new Pointer { TakesDrags = true });
        pointer.Entered += () => heard.Add("enter");
        pointer.Down += _ => heard.Add("down");
        pointer.DragBegan += _ => heard.Add("begin");
        var way = Vector2.Zero;
        pointer.Dragged += touch => way = touch.Way;
        pointer.DragEnded += _ => heard.Add("end");
        pointer.Up += _ => heard.Add("up");
        pointer.Clicked += _ => heard.Add("click");
        pointer.Left += () => heard.Add("leave");

        Player.Drag(car.InWindow().Centre, new(300, 40));
        Assert.Equal("enter down begin leave end up", string.Join(' ', heard.Distinct()));
        Assert.Equal(new Vector2(300, 40), way);
    }

    [Fact]
    public void Dragging_a_list_does_not_press_its_rows()
    {
        var list = Show(Scroll(Column(Enumerable.Range(0, 60).Select(_ => (Widget)Counting()).ToArray())));
        Player.Drag(new(90, 700), new(0, -300));
        Player.Wait(1);
        Assert.Equal(0, clicks);
        Assert.True(list.Offset >= 290);
        Player.Click(new Vector2(90, 700));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Sliders_and_choices_tell_only_real_changes()
    {
        List<float> told = [];
        var slider = new Slider(5, 10, 0).Sized(330, 40);
        slider.Changed += told.Add;
        Show(Overlay(slider.Anchored(Anchor.At(0, 0))));
        slider.Value = 5;
        slider.SetSilently(3);
        slider.Value = 99;
        Player.Drag(new(165, 20), new(400, 0));
        Assert.Equal([10, 5], told.Take(2));
        Assert.Equal(0, slider.Value);

        int changes = 0;
        var choice = new Choice("a", "b", "c").Does(_ => changes++);
        choice.Index = 0;
        choice.Walk(-1);
        choice.Walk(1);
        Assert.Equal((0, 2), (choice.Index, changes));
    }
}
