using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Opens the radio page. While it is closed and the radio plays, a line says what is heard.</summary>
sealed class CarRadio : Widget
{
    readonly RadioPage page = new();

    public CarRadio()
    {
        var title = Strong("");
        Contains(
            Screen(TopRight(Column(Space.S, Gap(62), Card(Panes.Pill, Space.M, 8, Row(Space.S, Picture(Icons.Radio, 24), title))
                .Always(line =>
                {
                    line.Opacity = RadioSystem.Instance is { IsOn: true } && !IsOpen ? 1 : 0;
                    if (RadioSystem.Instance is { currentInfo: { } track } radio) title.Text = radio.IsLoading ? "Tuning in" : track.placholderName;
                })))),
            page.With(new Back(Toggle)).Hidden());
        this.With(new HotKey(KeyboardKey.R, () => RadioSystem.Instance?.RadioButton()));
    }

    public bool IsOpen => page.Object.Active;
    public void Toggle() => page.Object.Active = !page.Object.Active;
}
