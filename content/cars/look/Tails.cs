using static Quarv.Content.LampLight;

namespace Quarv.Content;

/// <summary>
/// Drivers see their cars from behind: two of one maker and kind wear different lamps there, and where they leave no room for the plate in the lid, it sits in the bumper.
/// </summary>
static class Tails
{
    /// <param name="Between">What joins the lamps: nothing, or a dark panel by its outline.</param>
    sealed record Tail(LampShape Lamp, LampShape? Second = null, string? Between = null);

    static readonly Tail
        uprights = new(new("72,46 106,48 108,92 78,92", Frame) { Round = 0.02f }, new("0,80 70,80 71,87 0,87", Band) { Round = 0.01f }),
        clasps = new(new("50,89 118,87 118,50 76,50 77,58 88,59 88,79 52,80", Band) { Round = 0.012f },
            new("55,63 84,63 84,75 56,75", Lower) { Round = 0.012f }),
        bridge = new(new("0,78 126,76 126,84 0,87", Band) { Round = 0.01f }, new("88,54 126,52 126,72 90,73", Lower) { Round = 0.015f }),
        twins = new(new("40,60 62,60 62,89 40,89", Ring) { Round = 0.2f, Count = 1 }, new("69,60 92,60 92,89 69,89", Ring) { Round = 0.2f, Count = 1 }),
        blades = new(new("42,74 88,72 128,54 128,74 98,90 45,89", Upper) { Round = 0.015f }),
        spears = new(new("54,86 126,90 126,56 80,66", Frame) { Round = 0.02f }),
        louvres = new(new("58,86 126,83 126,57 66,60", Rows) { Round = 0.02f, Count = 3 }),
        blocks = new(new("50,62 122,60 124,86 52,86", Cubes) { Round = 0.015f, Count = 3 }, null, "0,58 126,56 128,90 0,90"),
        rails = new(new("48,79 126,81 126,89 50,87", Band) { Round = 0.01f }, new("56,62 126,58 126,70 57,71", Lower) { Round = 0.01f }),
        slit = new(new("56,72 126,68 126,80 58,82", Frame) { Round = 0.015f }, null, "0,66 126,62 128,86 0,88");

    static Tail[] Of(Maker maker) => maker.Name switch
    {
        "Okapi" => [clasps, blades, rails],
        "Soraki" => [blades, bridge, spears],
        "Tenkai" => [twins, louvres, blocks],
        "Brannor" => [blocks, uprights, twins],
        "Norvik" => [uprights, bridge, rails],
        "Varden" => [clasps, slit, rails],
        "Kronberg" => [slit, spears, blocks],
        "Aldwin" => [twins, uprights, spears],
        "Monteva" => [bridge, slit, rails],
        "Zaffiro" => [twins, louvres, slit],
        "Solvane" => [louvres, bridge, clasps],
        "Severa" => [uprights, rails],
        _ => [],
    };

    /// <summary>One in four keeps what the face of its maker has.</summary>
    public static CarFace On(CarFace face, CarRow car)
    {
        if (car.Type == BodyType.Pickup) return face with { TailPlate = 34 };
        if (car.Year < 1998 || car.Type is BodyType.Van) return face;
        var own = car.Type is BodyType.Super or BodyType.Open ? [.. Of(car.Maker).Where(tail => tail != uprights)] : Of(car.Maker);
        int which = Shapes.Hash(car.Id, 61) % (own.Length + 1);
        return which == own.Length ? face : face with { Tail = own[which].Lamp, SecondTail = own[which].Second, TailPanel = own[which].Between };
    }
}
