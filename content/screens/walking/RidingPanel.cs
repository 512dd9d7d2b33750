using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What there is to do beside another driver: look round, and get off.</summary>
sealed class RidingPanel : Widget
{
    readonly Widget controls;

    static DriverMovementUISystem? Panel => DriverMovementUISystem.Instance;

    public RidingPanel() => Contains(controls = Overlay(
        new Drawing(0, 0, (_, _) => { }).Drags(touch => VHC_SceneManager.Instance?.activePlayerCamera?.OnDrag(touch.Step * Canvas.Scale)),
        Screen(BottomBar(Row(Space.M, Rest(),
            Live(() => Panel is { cameraButton: true }, shown => shown ? HudButton(Icons.Eye).Named("SeatView").Keyed("View from the seat",
                "C").Does(LookOut) : Gap()),
            WalkingPanel.Offer("Get off", "GetOff", Icons.Leave, () => Panel?.ExitToCarAsPassenger()), Rest()))))
        .With(new HotKey(KeyboardKey.C, LookOut)).Hidden());

    static void LookOut()
    {
        if (Panel is { cameraButton: true } panel) panel.BusPasCamButton();
    }

    protected override void OnFrame()
    {
        bool rides = DriverMovementSystem.instance is { isPassenger: true };
        if (controls.Object.Active != rides) controls.Object.Active = rides;
    }
}
