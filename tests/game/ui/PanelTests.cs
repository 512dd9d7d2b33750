using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PanelTests : WorldTest
{
    readonly BlueprintEvents events;
    readonly SceneObject place;
    int made;

    public PanelTests()
    {
        Assets.Add("Blueprints/Shop", panel => { made++; panel.AddChild("Door"); });
        Assets.Add("Blueprints/Popups/Shop", _ => made++);
        place = new("Shop");
        var scripts = new SceneObject("Scripts");
        events = scripts.Add(new BlueprintEvents { pHandler = scripts.Add(new QvBlueprintHandler()) });
    }

    [Fact]
    public void A_panel_is_made_once_shown_again_and_forgotten_when_it_closes()
    {
        SceneObject? first = null, again = null;
        events.CreateObject(place, panel => first = panel);
        Assert.Equal((place, "Shop"), (first!.Parent, first.Name));
        first.Active = false;
        events.CreateObject(place, panel => again = panel);
        Assert.Same(first, again);
        Assert.True(first.Shown);

        events.RemoveObject(place);
        World.Run(1.5f);
        Assert.Null(first.Live());
        events.CreateObject(place, panel => again = panel);
        Assert.NotSame(first, again);
        again!.DestroyNow();
        events.CreateObject(place, panel => again = panel);
        Assert.True(again.Shown);
        Assert.Equal(3, made);
    }

    [Fact]
    public void A_missing_template_fails_its_promise_and_names_the_path()
    {
        var promise = events.pHandler!.GetPopup("Casino", place);
        Assert.Contains("Blueprints/Popups/Casino", Assert.IsType<KeyNotFoundException>(promise.Exception!.InnerException).Message);
        events.CreatePopup("Casino", 1, place, _ => Assert.Fail("Nothing opened."));
        Assert.Equal(2, TakeErrors().Length);
    }

    [Fact]
    public void An_old_version_gets_the_notice_and_no_online_panel()
    {
        var notice = events.NotUpToDate = new SceneObject("Notice") { Active = false };
        try
        {
            BlueprintEvents.universalVersion = int.MaxValue;
            events.CreateMultiplayerPanel(place);
            Assert.Equal((true, 0), (notice.Shown, made));
        }
        finally { BlueprintEvents.universalVersion = 0; }
        events.CreateMultiplayerPanel(place);
        Assert.Equal(1, made);
    }

    [Fact]
    public void Of_all_open_pages_only_the_last_is_shown_whatever_closes_or_dies()
    {
        var stack = new SceneObject("Stack").Add(new MenuRotationController());
        SceneObject a = new("a"), b = new("b"), c = new("c"), card = new("card");
        card.Add(new ProfileView());
        foreach (var page in new[] { a, b, b, c }) stack.OpenObject(page);
        Assert.Equal("c", Shown());
        stack.CloseObject(a);
        Assert.Equal("c", Shown());
        c.DestroyNow();
        stack.OpenObject(card);
        stack.CloseObject(card);
        Assert.Equal("b", Shown());
        Assert.NotNull(card.Live());
        stack.CloseObject(b);
        stack.OpenObject(card);
        stack.CloseObject(card);
        World.Frame();
        Assert.Null(card.Live());
        Assert.Empty(stack.openObjects);

        string Shown() => string.Concat(new[] { a, b, c }.Where(page => page.Live() is { Shown: true }).Select(page => page.Name));
    }

    [Fact]
    public void An_open_page_that_lies_further_down_comes_up_and_leads_back()
    {
        var stack = new SceneObject("Stack").Add(new MenuRotationController());
        SceneObject friends = new("friends"), clan = new("clan");
        foreach (var page in new[] { friends, clan, friends })
        {
            page.Active = true;
            stack.OpenObject(page);
        }
        Assert.Equal((true, false), (friends.Shown, clan.Shown));
        stack.CloseObject(friends);
        Assert.True(clan.Shown);
        stack.CloseObject(clan);
        Assert.Empty(stack.openObjects);
    }

    [Fact]
    public void A_popup_lies_just_below_the_top_bar_and_may_hide_it()
    {
        var menu = new SceneObject("Menu");
        var shop = menu.AddChild("Shop");
        var (other, bar) = (menu.AddChild("Other"), menu.AddChild("Bar"));
        shop.Add(new PopupMember { HideTopPanel = true });
        var hide = new GameEvent();
        hide.RegisterListener(Listening(hide));
        var popups = menu.Add(new PopupManager { PrefEvents = events, TopPanel = bar, CloseTopPanel = hide });
        popups.CreatePopup(shop);
        Assert.Equal([other, shop, bar], menu.Children);
        Assert.Single(shop.Children);
        Expect("hide");
    }

    GameEventListener Listening(GameEvent heard)
    {
        var listener = new SceneObject("Listener").Add(new GameEventListener { Event = heard });
        listener.Response += () => Calls.Add("hide");
        return listener;
    }
}
