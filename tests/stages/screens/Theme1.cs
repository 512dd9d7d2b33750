using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Buttons, controls, and what they look like under the hand and the keys.</summary>
sealed class Theme1 : ThemeStage
{
    readonly Button hovered = ActionButton("Race"), focused = Button("Test");
    readonly TextField name = new(Icons.Person, "Your name", "Mirela");

    public Theme1() => Step("Touch", robot =>
    {
        robot.Click(name);
        robot.Move(hovered.InWindow().Centre);
        robot.Wait(0.3f);
    });

    protected override Screen Show() => Screen(Body(Row(Space.M,
        Column(Space.M, Buttons(), Rounds(),
            Row(Tile(Icons.Garage, "Garage").Wide(0).Grow(), Tile(Icons.Workshop, "Workshop").Wide(0).Grow(), Tile(Icons.Map, "Map").Wide(0).Grow()))
            .Wide(0).Grow(),
        Settings().Wide(0).Grow(),
        Column(Space.M, Fields(), Colour()).Wide(0).Grow()).Even()));

    Widget Buttons() => Panel(
        Small("Ready, under the pointer, not available"),
        Row(ActionButton("Race").Grow(), hovered.Grow(), ActionButton("Race").Off().Grow()),
        Small("Second, quiet, risky"),
        Row(focused.Grow(), QuietButton("Later").Grow(), WarningButton("Sell").Grow()),
        Alike(Row(ActionButton("Buy", Icons.Cart).Grow(), Button("Test drive", Icons.Road).Grow())),
        Row(SmallButton("Join"), SmallButton("Invite"), SmallButton("Full").Off()));

    static Widget Rounds() => Panel(
        Row(IconButton(Icons.Options), Marked(IconButton(Icons.Friends), Dot()), Marked(IconButton(Icons.Chat), Count(3)),
            IconButton(Icons.Store).Off(), Rest(), Chip("New", Colours.AccentText)),
        Row(CarSwitch(Icons.BlinkLeft, () => true, () => { }), CarSwitch(Icons.LowBeam, () => true, () => { }),
            CarSwitch(Icons.Nitro, () => false, () => { }), HudButton(Icons.Horn), HudButton(Icons.Pause)));

    static Widget Settings() => Panel(
        Tabs(new Choice("Driving", "Sound", "Graphics"), 0, 2),
        Setting("Steering", new Slider(0.7f).Wide(270)),
        Setting("Stands in the middle", new Slider(0.3f, -1, 1) { Rest = 0 }.Wide(270)),
        Setting("Automatic headlights", new Switch(true)),
        Setting("Vibration", new Switch()),
        Setting("Quality", Stepper(new Choice("Low", "Middle", "High").Starts(2))),
        Setting("Camera", DropDown(new Choice("Behind the car", "Bonnet", "From above"))),
        Chips(new Choice("Day", "Night", "Snow").Starts(1), Icons.Sun, Icons.Moon, Icons.Snow),
        Folding(new Choice("Who sees my name?", "Can I change it?").Starts(0),
            Story("Everybody in your room, over the car and in the <b>ranking</b>."),
            Story("Yes, for <color=yellow>1.000 gold</color>.")));

    Widget Fields() => Panel(
        Heading("Writing"),
        new TextField(Icons.Search, "Search by name"),
        name,
        Row(Space.M, new Ring(0.62f, 4.5f, Colours.Accent, Avatar("Mirela", Icons.Helmet, 66)),
            Column(Space.S, Bar(0.62f, thick: 14), Bar(0.4f, Colours.White), Bar(0.8f, Colours.Cash)).Grow()));

    static Widget Colour()
    {
        var picker = new ColourPicker(Colours.Hex(0x2E6BFF));
        int[] paints = [0x2E6BFF, 0xE2313F, 0xF2B52B, 0x35B6B0, 0x8A4BE8, 0xD8DEE8, 0x14161F];
        return Panel(
            Row(Heading("Paint").Grow(), Picture(Icons.Car, 48).Always(car => car.Colour = picker.Colour)),
            picker,
            Wrap([.. paints.Select(rgb => Swatch(Colours.Hex(rgb), () => rgb == paints[0]))]));
    }
}
