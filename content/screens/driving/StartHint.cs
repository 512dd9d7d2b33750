using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How to start the car, for whoever waits in a silent one.</summary>
sealed class StartHint : Widget
{
    const float AboveControls = 300;

    readonly StartEngineHint hint = new();
    readonly Widget words;

    public StartHint()
    {
        words = Screen(Bottom(Column(0, Card(Panes.Panel, Space.L, Space.M, Row(Space.M,
            Picture(Icons.Engine, 46),
            Column(0, Strong("The engine is off"), Small("This starts it")),
            Key("I"))), Gap(AboveControls)))).Hidden();
        Contains(words);
        this.With(hint);
    }

    protected override void OnCreated() => hint.hintObj = words.Object;

    static Card Key(string letter) => Card(new Pane(Colours.White, Colours.Hex(0xD5DCEE)) { Corner = Corner.S }, 0, 0,
        Middle(Say(letter, TextStyles.Strong with { Size = 30 }, Colours.Night).AsWritten())).Sized(52, 52);
}
