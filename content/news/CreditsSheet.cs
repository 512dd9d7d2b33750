using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the game is made with. It rolls, rests under the hand, and begins anew.</summary>
sealed class CreditsSheet : Cover
{
    const float Speed = 46, Rests = 2;

    static readonly (Phrase Title, (string Name, string Licence)[] Things)[] all =
    [
        ("Drawn and moved with", [("raylib and Raylib-cs", "zlib"), ("SkiaSharp", "MIT"), ("HarfBuzzSharp", "MIT"), ("Jitter Physics 2", "MIT"), ("Clipper2", "Boost")]),
        ("Played together with", [("LiteNetLib", "MIT"), ("Newtonsoft.Json", "MIT"), ("Hashids.net", "MIT"),
            ("Microsoft.Data.Sqlite", "MIT"), ("SQLitePCLRaw", "Apache License 2.0"), ("SQLite", "Public domain"), (".NET", "MIT")]),
        ("Written in", [("Exo 2", "SIL Open Font License"), ("Fira Sans Condensed", "SIL Open Font License"), ("Fira Mono", "SIL Open Font License"),
            ("Bangers", "SIL Open Font License"), ("Bungee", "SIL Open Font License"), ("Creepster", "SIL Open Font License"), ("Monoton", "SIL Open Font License"),
            ("Pacifico", "SIL Open Font License"), ("Permanent Marker", "Apache License 2.0"), ("Press Start 2P", "SIL Open Font License"), ("Rye", "SIL Open Font License"),
            ("WenQuanYi Micro Hei", "Apache License 2.0")]),
    ];

    readonly ScrollView roll;
    float place, last, rests;

    public CreditsSheet()
    {
        (Name, StartsHidden) = ("Credits", true);
        roll = Scroll(Column(Space.XL, [Gap(420), Middle(Title("Quarv Drive").AsWritten()), .. all.Select(part => Column(Space.S,
            [Middle(Heading(part.Title)), .. part.Things.Select(thing => Middle(Row(Space.M, Text(thing.Name).AsWritten(), Small(thing.Licence).AsWritten())))])),
            Middle(Title("Thank you for driving")), Gap(500)]));
        Contains(new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night.At(0.92f))), Screen(Body(roll),
            TopRight(IconButton(Icons.Close).Named("CloseCredits").Does(Close))));
        this.With(new Back(Close));
    }

    void Close() => Object.Active = false;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (place, last, rests) = (0, 0, 0);
        roll.Jump(0);
    }

    protected override void OnFrame()
    {
        // Moved or held by the hand: it goes on from there.
        if (roll.IsHeld || MathF.Abs(roll.Offset - last) > 2) (place, rests) = (roll.Offset, Rests);
        else if ((rests -= Clock.RealDelta) <= 0) place += Speed * Clock.RealDelta;
        if (roll.IsAtEnd && rests <= 0) place = 0;
        if (rests <= 0) roll.Jump(place);
        last = roll.Offset;
    }
}
