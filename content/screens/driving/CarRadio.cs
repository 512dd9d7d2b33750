using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Opens the radio page. While it is closed, a line says what begins to play.</summary>
sealed class CarRadio : Widget
{
    const float Told = 7;

    readonly RadioPage page = new();
    Phrase heard;
    double began;

    public CarRadio()
    {
        var title = Strong("");
        Contains(
            Screen(TopRight(Column(Space.S, Gap(62), Card(Panes.Pill, Space.M, 8, Row(Space.S, Picture(Icons.Radio, 24), title))
                .Always(line =>
                {
                    if (RadioSystem.Instance is { currentInfo: { } track } radio) title.Text = radio.IsLoading ? "Tuning in" : (Phrase)$"{track.placholderName}";
                    bool plays = RadioSystem.Instance is { IsOn: true };
                    if (!plays) heard = default;
                    else if (!title.Text.Equals(heard)) (heard, began) = (title.Text, Clock.RealTime);
                    line.Opacity = plays && RoadSide.IsFree && (Clock.RealTime - began < Told || !AtHand.IsEmpty) ? 1 : 0;
                })))),
            page.With(new Back(Toggle)).Hidden());
        this.With(new HotKey(KeyboardKey.R, () => RadioSystem.Instance?.RadioButton()));
    }

    public bool IsOpen => page.Object.Active;
    public void Toggle() => page.Object.Active = !page.Object.Active;
}
