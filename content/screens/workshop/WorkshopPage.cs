using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The car on its platform, what can be done with it on the right, and the cart on the left.</summary>
sealed class WorkshopPage : HallPage
{
    const float PanelWidth = 480, BarHeight = 106;

    static IReadOnlyList<Shelf> Shelves => WorkshopShelves.All;

    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;
    /// <summary>None before the hall is seen.</summary>
    static AtolyeCamAnimations? Camera => AtolyeCamAnimations.Instance is { Object.Shown: true } shown ? shown : null;
    static CarUI? Views => GarageManager.Instance?.carUIManager;

    readonly Choice shelf;

    public WorkshopPage() : this(new([.. Shelves.Select(shelf => shelf.Name)])) { }

    WorkshopPage(Choice shelf) : base("Workshop", Column(Space.M,
        Row(Space.M, At(0, 0, new CartPanel()), Overlay(new FreePart(), OverTheCar()).Grow(), Desk(shelf).Wide(PanelWidth)).Even().High(0).Grow(),
        Strip(Row(Space.XS, [.. Shelves.Select((one, i) => Tile(shelf, one, i))])).High(BarHeight)))
    {
        this.shelf = shelf;
        shelf.Starts(-1).Does(_ => Look());
    }

    /// <summary>
    /// The panel of the chosen shelf, always as wide and from the same edge down. What goes back to what it was is shown anew, and so is
    /// each shelf when the car is exchanged while it is open.
    /// </summary>
    static Widget Desk(Choice shelf) => Overlay(
        Live(() => (shelf.Index, shelf.Index >= 0 && Shelves[shelf.Index].KeepsUp ? 0 : Shop?.Returns, Guide.Parts, ShownCar.Parts),
            now => now.Index < 0 ? Gap() : Overlay(Shelves[now.Index].Build()).With(new Back(() => shelf.Index = -1))).Anchored(new(default, Vector2.UnitX, default)));

    /// <summary>Whoever places a decal needs his hand for that.</summary>
    static Widget OverTheCar() => Live(() => CarDecalController.Instance?.decalName is not null, placing => placing ? new DecalDragPanel() : Turns());

    /// <summary>A quarter around the car to either side.</summary>
    static Widget Turns() => At(0.5f, 1, Row(Space.M,
        IconButton(Icons.Back, 54).Named("TurnLeft").Hinted("Around the car").Does(() => Camera?.PlayAnimPrev()),
        IconButton(Icons.Next, 54).Named("TurnRight").Hinted("Around the car").Does(() => Camera?.PlayAnimNext())));

    static Widget Tile(Choice shelf, Shelf one, int i) => one.OnlyFor is not { } car ? Opens(shelf, one, i)
        : Live(() => ShownCar.Parts?.carCustomization.currentCarName == car, fits => fits ? Opens(shelf, one, i) : Gap());

    static Widget Opens(Choice shelf, Shelf one, int i) =>
        new Button(Panes.Panel, Space.S, Space.S, Overlay(Gap().Wide(112), Middle(Column(Space.XS, Middle(Picture(one.Icon, 42)), Say(one.Name, TextStyles.Strong, align: 0.5f).Firm()))))
            .High(BarHeight).Named(one.Name)
            .Does(() => shelf.Index = shelf.Index == i ? -1 : i)
            .Always(tile => tile.Pane = shelf.Index == i ? Panes.Picked : Panes.Panel);

    void Look()
    {
        Cues.Heard(Cue.Open);
        Camera?.ChangeCameraTransform(shelf.Index < 0 ? WorkShopCameraType.Default : Shelves[shelf.Index].View);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Views?.ShowCarUI(2);
        if (Guide.TakePart() is { } name) shelf.SetSilently(Shelves.ToList().FindIndex(one => one.Name == name));
        Run(Arrive());
    }

    async Routine Arrive()
    {
        await Wait.Until(() => MayClose && Camera is not null);
        if (shelf.Index < 0) Camera?.PlayStartAnim();
        else Look();
    }

    /// <summary>Whoever only looks into the store for money finds his cart as he left it. What costs nothing is his without a word.</summary>
    public override void Close()
    {
        if (!MayClose) return;
        bool hasFree = Shop?.cartInfos.Any(row => row.cartPrice == 0) == true, unpaid = Shop?.LeaveUnpaid() == true;
        base.Close();
        if (!IsOpen) Views?.ModeControl(CarPlatformType.Menu);
        if (unpaid) Scenes.Find<Toasts>()?.Show(Icons.Restart, hasFree ? "What costs nothing is yours" : "Your car is as it was", "What you did not pay for went back", Colours.Text);
    }
}
