using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Steering wheels with their pedals. One sees each as large as in the hand before one buys it.</summary>
sealed class SteeringPage : MenuPage
{
    const float LargeWheel = 400, Narrow = 1700;

    static string seen = SteeringWheelManager.Standard;

    public SteeringPage() : base("Steering wheels", Row(Space.M, Looked(), Panel(Live(() => Canvas.Window.X < Narrow, isNarrow => Scroll(isNarrow ? Tiles(3, 150) : Tiles(5, 196)))
        .High(0).Grow()).Wide(0).Grow()).Even()) { }

    protected override void OnEnabled()
    {
        seen = GameConfigs.SteeringWheels.Prepend(SteeringWheelManager.Standard).First(SteeringWheelManager.IsSelected);
        base.OnEnabled();
    }

    static Widget Looked() => Panel(
        Live(() => seen, id => Column(Space.M,
            Row(Space.M, new LargeWheel(id, LargeWheel), Rest(), Middle(Column(Space.M, Middle(Pedal(id, isBrake: true)), Middle(Pedal(id, isBrake: false)))), Rest()),
            Title(SteeringWheels.NameOf(id)))),
        new Paragraph("You see it on the road while you steer with the wheel. The options have that under Controls.", TextStyles.Small, Colours.TextSoft),
        Rest(),
        Live(() => (seen, SteeringWheelManager.IsSelected(seen), SteeringWheelManager.IsOwned(seen)), now =>
            now.Item2 ? Middle(Strong("You drive with it")).High(ButtonHeight)
            : now.Item3 ? ActionButton("Take it").Named("Take").Does(() => SteeringWheelManager.SelectSteering(seen))
            : Column(Space.M, Middle(Tag(seen)), ActionButton("Buy it").Named("Buy").Does(() => SteeringWheelManager.ShowDialogBox(seen))))).Wide(620);

    static Grid Tiles(int columns, float side) =>
        Grid(columns, [.. GameConfigs.SteeringWheels.Prepend(SteeringWheelManager.Standard).Select(id => new SteeringUIitem(id, side, () => seen, () => seen = id))]);

    static Pedal Pedal(string id, bool isBrake)
    {
        var size = isBrake ? SteeringSkins.BrakeSize : SteeringSkins.GasSize;
        return new Pedal(isBrake ? Icons.Brake : Icons.Up, isBrake ? Colours.White : Colours.Accent) { Skin = SteeringSkins.PedalOf(id, isBrake) }.Sized(size.X, size.Y);
    }

    public static Widget Tag(string id) => SteeringWheelManager.PriceOf(id) is { Gold: > 0 } price ? Gold(price.Gold, 21) : Cash(SteeringWheelManager.PriceOf(id).Cash, 21);
}

/// <summary>A wheel that is turned once to both sides, so that one sees it in the light.</summary>
sealed class LargeWheel : Widget
{
    const float Seconds = 3.2f, Most = 75;

    readonly TurningWheel? skin;
    readonly float side;
    float age;

    public LargeWheel(string id, float side) => (skin, this.side) = (GameConfigs.GetSteeringID(id) < 0 ? null : new(id), side);

    protected override Vector2 Measure(Vector2 room) => new(side, side);

    protected override void OnFrame() => age = MathF.Min(age + Clock.RealDelta, Seconds);

    protected override void Draw(Painter painter)
    {
        float part = age / Seconds, degrees = Most * MathF.Sin(part * MathF.Tau) * (1 - part * part);
        SteeringWheel.Draw(painter, Box.Middle(side, side), skin, degrees, isHorn: false);
    }
}

/// <summary>One look on the shelf.</summary>
sealed class SteeringUIitem : Widget
{
    public SteeringUIitem(string id, float side, Func<string> seen, Action look) => Contains(new Button(Panes.Raised, Space.S, Space.S, Column(Space.XS,
            Middle(id == SteeringWheelManager.Standard ? new Drawing(side, side, (painter, box) => SteeringWheel.Draw(painter, box.Middle(side, side), null, 0, false))
                : new ImageBox(Assets.Load<Artwork>(SteeringSkins.Wheel + id), side, side) { Meanwhile = Icons.Wheel }),
            Middle(Live(() => (SteeringWheelManager.IsOwned(id), SteeringWheelManager.IsSelected(id)), state =>
                state.Item2 ? Small("Selected", Colours.Text) : state.Item1 ? Owned() : SteeringPage.Tag(id))).High(36)))
        .Named($"Wheel{id}").Does(look)
        .Always(tile => tile.Pane = SteeringWheelManager.IsSelected(id) ? Panes.Chosen : seen() == id ? Panes.Tried : Panes.Raised));
}

/// <summary>The price question, with all that one gets for it.</summary>
static class SteeringBuyDialogBox
{
    public static void ShowDialogBox(string id, bool isGold, int price) =>
        CarPurchasePanelInfo.PriceInfo(price, isGold, SteeringWheelManager.BuySteering, thing: "this steering wheel", picture: () => FillUIinfos(id));

    static Widget FillUIinfos(string id) => Middle(Row(Space.L, Picture(SteeringSkins.Wheel, new(210, 210)), Middle(Picture(SteeringSkins.Brake, SteeringSkins.BrakeSize * 0.8f)),
        Middle(Picture(SteeringSkins.Gas, SteeringSkins.GasSize * 0.8f)), Gap()));

    static ImageBox Picture(string path, Vector2 size) => new(Assets.Load<Artwork>(path + SteeringWheelManager.currentId), size.X, size.Y);
}
