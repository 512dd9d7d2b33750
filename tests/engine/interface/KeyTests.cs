using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class KeyTests : InterfaceTest
{
    readonly List<string> closed = [];

    Button Named(string name) => Button(name).Does(() => closed.Add(name));

    [Fact]
    public void Tab_reaches_every_widget_of_a_page_once()
    {
        Show(Column(
            Tabs(new Choice("a", "b", "c")),
            new Slider(), new Switch(), new TextField(new(), ""), Stepper(new Choice("a", "b")), DropDown(new Choice("a", "b")),
            Row([.. Enumerable.Range(0, 9).Select(i => Named($"{i}"))]),
            Button("Off").Off(), Button("Gone").Faded(0), Button("Hidden").Hidden()));
        var all = Canvas.Top!.Object.All<Widget>().Where(widget => widget.TakesFocus && widget.Opacity > 0).ToHashSet();
        HashSet<Widget> reached = [];
        for (int i = 0; i < all.Count; i++)
        {
            Player.Press(KeyboardKey.Tab);
            reached.Add(Focus.Current!);
        }
        Assert.Equal(18, all.Count);
        Assert.Equal(all, reached);
    }

    [Fact]
    public void What_lies_under_a_page_gets_neither_keys_nor_clicks_and_has_the_focus_back_when_it_goes()
    {
        var (below, above, beside) = (Named("below"), Named("above"), Named("beside"));
        var page = new Cover(Row(above.First())).Hidden();
        Show(Overlay(Overlay(below), page, beside.High(50).Anchored(Anchor.At(1, 0))));
        Focus.Set(below);
        page.Object.Active = true;
        Player.Wait(0.1f);
        Assert.Equal(above, Focus.Current);
        Player.Press(KeyboardKey.Tab, KeyboardKey.Enter, KeyboardKey.Tab, KeyboardKey.Enter, KeyboardKey.Tab, KeyboardKey.Enter);
        Player.Click(new System.Numerics.Vector2(900, 900));
        Assert.Equal(["beside", "above", "beside"], closed);
        page.Object.Active = false;
        Assert.Equal(below, Focus.Current);
    }

    [Fact]
    public void Back_from_a_page_that_was_opened_by_a_click_Return_takes_the_action_again()
    {
        var garage = Named("garage");
        var page = new Cover(Named("buy")).Hidden();
        Show(Overlay(Row(garage, Named("play").First()), page));
        Player.Click(garage);
        page.Object.Active = true;
        Player.Wait(0.1f);
        Player.Press(KeyboardKey.Escape);
        page.Object.Active = false;
        Player.Wait(0.1f);
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(["garage", "play"], closed);
    }

    [Fact]
    public void The_key_that_sends_a_text_drives_nothing_until_it_was_up()
    {
        TextField field = new(new(), "Chat");
        Show(Column(field)).KeysDrive = true;
        field.Submitted += _ => Focus.Set(null, byKeys: false);
        Player.Click(field);
        InputFrame up = new(new(-1, -1)), down = up with { IsHeld = key => key == KeyboardKey.Enter }, struck = down with { Keys = [new(KeyboardKey.Enter)] };
        bool Drives(InputFrame input)
        {
            Hand.Play(input);
            return Hand.Holds(KeyboardKey.Enter);
        }
        Assert.Equal([false, false, false, true, true], new[] { struck, down, up, struck, down }.Select(Drives));
    }

    [Theory]
    [InlineData("Z", 'y', "Y"), InlineData("M", ',', ","), InlineData("W", 0x6c3u, "W"), InlineData("F1", 'x', "F1"), InlineData("Space", 'x', "Space")]
    public void A_key_is_named_as_it_stands_on_the_players_keyboard(string key, uint sign, string read) => Assert.Equal(read, KeyNames.Of(key, _ => sign));

    [Fact]
    public void A_mark_on_a_keyboard_of_another_script_is_no_name_for_a_key()
    {
        const int w = 17;
        const uint alef = 0xce0;
        Assert.Equal("W", KeyNames.Of("W", key => key == w ? '\'' : alef));
    }

    [Fact]
    public void Whoever_steers_and_brakes_when_a_page_comes_up_has_not_answered_it()
    {
        var page = new Cover(Row(Named("again").First(), Named("on for gold"))).Hidden();
        Show(Overlay(page));
        Player.Holding = key => key == KeyboardKey.Right;
        Player.Wait(0.1f);
        page.Object.Active = true;
        // A key that stays down is told again and again.
        Player.Press(KeyboardKey.Right, KeyboardKey.Right, KeyboardKey.Space);
        Assert.Equal((null, 0), (Focus.Current, closed.Count));
        Player.Holding = null;
        Player.Wait(1);
        Player.Press(KeyboardKey.Right, KeyboardKey.Space);
        Assert.Equal(["again"], closed);
    }

    [Fact]
    public void A_key_struck_right_after_the_one_that_closes_a_page_drives_on()
    {
        Cover page = new(Named("go on"));
        Show(page.With(new Back(() => page.Object.Active = false)));
        Hand.Play(new(new(-1, -1), Keys: [new(KeyboardKey.Escape), new(KeyboardKey.W)], IsHeld: key => key == KeyboardKey.W));
        Assert.True(Hand.Holds(KeyboardKey.W));
    }

    [Fact]
    public void A_key_that_was_let_go_unheard_is_up_until_it_goes_down_again()
    {
        KeyboardKey[] both = [KeyboardKey.W, KeyboardKey.D];
        List<bool> held = [];
        void Follow(KeyboardKey[] struck, KeyboardKey[] told, bool isAnyDown)
        {
            LostKeys.Follow(struck, told, () => isAnyDown);
            held.Add(!LostKeys.Has(KeyboardKey.W));
        }
        Follow([KeyboardKey.W], [KeyboardKey.W], true);
        Follow([], [KeyboardKey.W], false);
        Follow([KeyboardKey.D], both, true);
        Follow([KeyboardKey.W], both, true);
        Assert.Equal([true, false, false, true], held);
    }

    [Fact]
    public void Where_the_keys_drive_no_button_hears_them_but_a_field_can_be_written_in()
    {
        var (button, field) = (Named("lights"), new TextField(new(), "Chat"));
        Show(Column(button, field)).KeysDrive = true;
        Player.Click(button);
        Player.Press(KeyboardKey.Space, KeyboardKey.Tab, KeyboardKey.Enter);
        Assert.Equal(["lights"], closed);
        Player.Click(field);
        Player.Type("hi");
        Assert.Equal("hi", field.Text);
    }

    [Fact]
    public void A_line_longer_than_its_field_shows_where_one_writes()
    {
        TextField field = new(new(), "Chat");
        Show(Row(field.Wide(300)));
        Player.Click(field);
        Player.Type(new('a', 60));
        Player.Press(KeyboardKey.Home);
        Player.Wait(0.1f);
        var box = field.InWindow();
        Player.Click(new System.Numerics.Vector2(box.X + 60, box.Centre.Y));
        Player.Type("b");
        Assert.StartsWith("b", field.Text);
    }

    [Fact]
    public void Escape_closes_what_was_opened_last()
    {
        var choice = new Choice("Near", "Bonnet", "Above");
        var list = DropDown(choice);
        Show(Overlay(list.Anchored(Anchor.At(0, 0))).With(new Back(() => closed.Add("page"))));
        Player.Click(list);
        Player.Press(KeyboardKey.Tab, KeyboardKey.Down, KeyboardKey.Enter);
        Assert.Equal("Bonnet", choice.Chosen);
        Player.Click(list);
        Player.Press(KeyboardKey.Escape);
        Assert.Null(Scenes.Find<Floating>());
        Assert.Empty(closed);
        Player.Press(KeyboardKey.Escape);
        Assert.Equal(["page"], closed);
    }

    [Fact]
    public void A_dialog_takes_the_keys_and_gives_them_back()
    {
        var below = Named("below");
        Show(Column(below, Named("other")));
        Focus.Set(below);
        var dialog = new SceneObject("Dialog").Put(new Canvas(10, Row(Named("no"), Named("yes"))) { Veils = true });
        Player.Wait(0.1f);
        Player.Press(KeyboardKey.Tab, KeyboardKey.Tab, KeyboardKey.Tab, KeyboardKey.Enter);
        Assert.Equal(["yes"], closed);
        dialog.Object.Destroy();
        Player.Wait(0.1f);
        Assert.Equal(below, Focus.Current);
    }

    [Fact]
    public void A_focused_field_keeps_all_keys_and_return_sends_once()
    {
        List<string> sent = [];
        var field = new TextField(new(), "Say something") { Limit = 12 };
        field.Submitted += sent.Add;
        Show(Column(field, Named("other")));
        Player.Holding = key => key == KeyboardKey.W;
        Player.Wait(0.1f);
        Assert.True(Hand.Holds(KeyboardKey.W));

        Player.Click(field);
        Player.Type("wwhere are you?");
        Player.Press(KeyboardKey.Home, KeyboardKey.Delete, KeyboardKey.Space, KeyboardKey.Enter);
        Assert.Equal("where are y", field.Text);
        Assert.Equal(["where are y"], sent);
        Assert.False(Hand.Holds(KeyboardKey.W));
        Player.Press(KeyboardKey.Escape);
        Player.Wait(0.1f);
        Assert.True(Hand.Holds(KeyboardKey.W));
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Writing_behaves_like_a_plain_model(int seed)
    {
        var dice = new Random(seed);
        var field = Show(new TextField(new(), ""));
        Player.Click(field);
        var (text, caret) = ("", 0);
        for (int i = 0; i < 600; i++)
            switch (dice.Next(7))
            {
                case 0: Player.Press(KeyboardKey.Left); caret = Math.Max(0, caret - 1); break;
                case 1: Player.Press(KeyboardKey.Right); caret = Math.Min(text.Length, caret + 1); break;
                case 2: Player.Press(KeyboardKey.Backspace); if (caret > 0) text = text.Remove(--caret, 1); break;
                case 3: Player.Press(KeyboardKey.Delete); if (caret < text.Length) text = text.Remove(caret, 1); break;
                default:
                    string letter = $"{(char)('a' + dice.Next(26))}";
                    Player.Type(letter);
                    if (text.Length < field.Limit) text = text.Insert(caret++, letter);
                    break;
            }
        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void Return_takes_the_one_action_of_a_page_at_once_and_elsewhere_first_shows_where_it_is()
    {
        var page = Show(Row(Named("later"), Named("claim").First()));
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(["claim"], closed);
        page.Object.DestroyNow();
        Focus.Set(null, byKeys: false);
        Show(Row(Named("left"), Named("right")));
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(["claim"], closed);
        Player.Press(KeyboardKey.Enter);
        Assert.Equal(["claim", "left"], closed);
    }

    [Fact]
    public void The_keys_wait_at_the_one_action_of_a_page_even_if_it_comes_later_than_the_rest()
    {
        var (profile, play) = (Named("profile"), Named("play").First());
        Show(Row(profile, play.Hidden()));
        Focus.Set(null);
        Player.Wait(0.1f);
        Assert.Equal(profile, Focus.Current);
        play.Object.Active = true;
        Player.Wait(0.1f);
        Assert.Equal(play, Focus.Current);
        // Whoever has walked away stays where he is.
        Player.Press(KeyboardKey.Left);
        Player.Wait(0.1f);
        Assert.Equal(profile, Focus.Current);
    }
}
