using static Quarv.Content.LampLight;

namespace Quarv.Content;

/// <summary>Drawn on the nose and the tail, unrolled: x from the middle outwards, y up, in percent of half the width and of the height.</summary>
static partial class Faces
{
    static readonly CarFace
        okapi = new(new("56,60 74,57 100,66 124,84 98,86 66,80", Lower) { Round = 0.05f, Count = 1 },
            new("48,67 68,60 124,60 128,81 74,84 52,78", Hook) { Round = 0.035f },
            new("0,65 40,67 54,77 51,82 0,79", Mesh.Bars) { Round = 0.012f, Step = 0.024f, Framed = true }, new("0,12 56,12 72,38 64,44 0,40", Mesh.Diamonds) { Round = 0.05f },
            new("82,16 104,20 102,36 86,34", Mesh.Bars) { Round = 0.02f }) { Plate = 53 },

        okapiSport = new(new("50,66 68,62 104,70 126,86 96,85 56,77", Frame) { Round = 0.03f, Count = 1 },
            new("46,64 124,58 128,82 76,86 48,78", Hook) { Round = 0.03f },
            new("0,72 46,74 50,79 0,78", Mesh.Open) { Round = 0.008f }, new("0,10 56,10 78,44 58,52 0,50", Mesh.Diamonds) { Round = 0.04f },
            new("84,14 108,18 104,44 88,40", Mesh.Open)) { Plate = 60 },

        severa = new(new("62,56 96,56 98,86 62,86", Upper) { Round = 0.02f, Count = 1, Framed = true },
            new("70,54 112,54 112,86 70,86", Rows) { Round = 0.015f, Count = 3 },
            new("0,58 58,58 58,85 0,85") { Round = 0.012f, Step = 0.045f }, new("0,14 64,14 60,32 0,32") { Round = 0.02f }) { Plate = 43 },

        soraki = new(new("40,73 64,68 100,74 128,88 92,88 46,79", Cubes) { Round = 0.012f, Count = 3 },
            new("36,66 82,62 126,56 128,80 80,84 38,78", Rows) { Round = 0.015f, Count = 2 },
            new("0,66 36,69 40,75 0,73", Mesh.Open) { Round = 0.01f }, new("0,12 46,12 66,44 60,48 0,42", Mesh.Diamonds) { Round = 0.02f },
            new("80,12 108,18 98,46 88,42", Mesh.Open)) { Plate = 55 },

        sorakiSport = new(new("46,70 70,65 104,73 130,88 92,86 52,77", Upper) { Round = 0.01f },
            new("42,66 84,60 128,58 128,82 80,82 46,78", Hook) { Round = 0.012f },
            new("0,10 58,10 76,34 64,52 0,56", Mesh.Diamonds) { Round = 0.025f }, new("84,12 110,16 106,48 92,50", Mesh.Open)) { Plate = 66 },

        sorakiGrand = new(new("48,72 70,63 104,70 128,86 96,87 54,80", Hook) { Round = 0.02f, Count = 2 },
            new("0,70 70,70 128,62 128,82 0,80", Upper) { Round = 0.01f },
            new("0,12 44,12 34,42 50,74 0,76", Mesh.Diamonds) { Round = 0.03f, Framed = true },
            new("60,14 104,18 100,32 66,30", Mesh.Open)) { Plate = 34 },

        tenkai = new(new("48,62 76,64 108,76 126,90 90,88 52,76", Lenses) { Round = 0.015f },
            new("52,60 124,56 126,86 58,84", Ring) { Round = 0.02f, Count = 2 },
            new("0,12 54,12 66,32 52,62 0,62", Mesh.Diamonds) { Round = 0.03f }, new("78,12 106,16 104,48 86,52", Mesh.Open)) { Plate = 72 },

        tenkaiOld = new(new("52,66 96,66 104,86 52,84", Lenses) { Round = 0.02f },
            new("50,62 112,60 112,84 50,84", Ring) { Round = 0.02f, Count = 2 },
            new("0,68 44,69 44,79 0,79") { Round = 0.01f, Step = 0.03f },
            new("0,12 66,12 72,44 0,44", Mesh.Diamonds) { Round = 0.02f }) { Plate = 56 },

        tenkaiNew = new(new("50,72 74,70 112,80 130,92 92,90 54,81", Upper) { Round = 0.01f, Count = 3 },
            new("0,72 66,72 96,60 128,60 128,82 0,82", Upper) { Round = 0.01f },
            new("0,10 50,10 66,40 44,70 0,70", Mesh.Diamonds) { Round = 0.02f },
            new("76,10 108,14 108,52 92,60 84,40", Mesh.Uprights) { Round = 0.015f, Step = 0.05f }) { Plate = 36 },

        brannorTall = new(new("68,54 98,56 100,88 68,88", Frame) { Round = 0.025f, Count = 1 },
            new("52,58 114,58 114,84 52,84", Rows) { Round = 0.015f, Count = 3 },
            new("0,73 62,73 62,88 0,88", Mesh.Bars) { Round = 0.012f, Step = 0.05f, Framed = true }, new("0,54 62,54 62,68 0,68", Mesh.Bars) { Round = 0.012f, Step = 0.05f, Framed = true },
            new Intake("0,12 64,12 64,30 0,30") { Round = 0.03f }) { Plate = 40 },

        brannorLow = new(new("58,68 80,62 110,74 128,88 96,88 62,80", Hook) { Round = 0.015f, Count = 2 },
            new("44,62 122,60 124,84 44,84", Rows) { Round = 0.015f, Count = 2 },
            new Intake("0,12 66,12 76,46 58,54 0,54", Mesh.Diamonds) { Round = 0.06f }) { Plate = 64 },

        brannor = new(new("60,62 110,62 124,82 62,82", Upper) { Round = 0.012f, Count = 1 },
            new("34,60 120,60 122,84 34,84", Rows) { Round = 0.012f, Count = 3 },
            new("0,62 59,62 61,82 0,82", Mesh.Diamonds) { Round = 0.01f }, new("0,10 62,10 70,36 0,36", Mesh.Bars) { Round = 0.03f, Step = 0.05f },
            new("82,12 106,16 102,38 86,38", Mesh.Open)) { Plate = 48 },

        brannorHeavy = new(new("69,52 112,52 114,91 69,91", Frame) { Round = 0.02f, Count = 1 },
            new("80,48 112,48 112,92 80,92", Frame) { Round = 0.02f },
            new("0,74 65,74 65,91 0,91", Mesh.Diamonds) { Round = 0.015f, Framed = true }, new("0,52 65,52 65,68 0,68", Mesh.Diamonds) { Round = 0.015f, Framed = true },
            new Intake("0,12 50,12 54,28 0,28")) { Plate = 40 },

        norvik = new(new("46,78 122,80 126,88 46,86", Band) { Round = 0.008f },
            new("0,74 122,74 122,80 0,80", Band) { Round = 0.006f },
            new("0,46 40,46 42,72 0,72", Mesh.Uprights) { Round = 0.012f, Step = 0.032f }, new("0,10 60,10 64,28 0,28") { Round = 0.02f },
            new("84,14 106,18 104,34 88,34", Mesh.Open))
            { Plate = 36, Second = new("68,46 100,50 102,70 70,70", Lenses) { Round = 0.02f, Count = 2 } },

        norvikOld = new(new("68,62 102,62 102,85 68,85", Lenses) { Round = 0.008f, Count = 1 },
            new("0,66 112,64 112,86 0,86", Rows) { Round = 0.01f, Count = 2 },
            new("0,64 38,64 38,83 0,83", Mesh.Uprights) { Round = 0.008f, Step = 0.045f }, new("0,14 34,14 34,34 0,34", Mesh.Bars) { Round = 0.01f },
            new("44,14 78,14 78,34 44,34", Mesh.Open) { Round = 0.01f })
            { Plate = 49, TailPlate = 44, Second = new("42,62 65,62 65,85 42,85", Lenses) { Round = 0.008f, Count = 1 } },

        varden = new(new("42,68 66,62 104,70 126,86 84,87 46,82", Lenses) { Round = 0.02f, Count = 3 },
            new("44,62 124,60 126,84 80,88 48,82", Hook) { Round = 0.02f },
            new("0,66 26,66 35,76 28,85 0,85", Mesh.Uprights) { Round = 0.02f, Step = 0.034f, Framed = true }, new("0,10 46,10 36,42 0,42", Mesh.Diamonds) { Round = 0.03f },
            new("58,12 108,16 102,44 76,40", Mesh.Open)) { Plate = 52 },

        vardenOld = new(new("42,64 94,64 96,84 42,84", Lenses) { Round = 0.015f },
            new("48,60 112,60 112,82 48,82", Rows) { Round = 0.012f },
            new("0,67 34,67 34,81 0,81", Mesh.Uprights) { Round = 0.012f, Step = 0.026f, Framed = true },
            new("0,12 64,12 66,34 0,34") { Round = 0.02f }) { Plate = 50 },

        vardenNew = new(new("50,72 80,68 112,76 130,88 92,88 52,82", Cubes) { Round = 0.01f, Count = 3 },
            new("36,72 100,64 128,62 128,76 92,82 38,82", Lower) { Round = 0.01f },
            new("0,12 42,12 50,42 42,62 0,62", Mesh.Uprights) { Round = 0.05f, Step = 0.05f },
            new("64,12 108,14 106,54 96,58 82,36", Mesh.Open) { Round = 0.02f }) { Plate = 70 },

        kronberg = new(new("58,60 82,56 112,64 122,86 96,90 60,86", Lower) { Round = 0.035f, Count = 1 },
            new("58,60 122,60 122,88 62,88", Rows) { Round = 0.03f, Count = 3 },
            new("0,54 42,54 50,70 46,89 0,91", Mesh.Bars) { Round = 0.03f, Step = 0.056f, Framed = true },
            new("0,12 66,12 74,30 0,30") { Round = 0.03f }) { Plate = 41 },

        kronbergSport = new(new("56,68 84,64 112,72 128,88 96,88 60,81", Hook) { Round = 0.025f, Count = 1 },
            new("46,66 122,62 126,84 50,86", Frame) { Round = 0.025f },
            new("0,46 40,46 53,64 47,82 0,84", Mesh.Bars) { Round = 0.02f, Step = 0.085f, Framed = true }, new("0,10 52,10 58,30 0,30", Mesh.Diamonds) { Round = 0.02f },
            new("66,10 108,14 104,46 84,38", Mesh.Bars) { Step = 0.06f }) { Plate = 37 },

        aldwin = new(new("54,66 74,62 98,72 100,86 76,88 56,80", Ring) { Round = 0.06f, Count = 1, Framed = true },
            new("68,60 108,58 112,84 72,88", Frame) { Round = 0.06f },
            new("0,74 40,74 44,80 40,86 0,86", Mesh.Uprights) { Round = 0.03f, Step = 0.024f, Framed = true }, new("0,54 40,54 44,60 40,66 0,66", Mesh.Uprights) { Round = 0.03f, Step = 0.024f, Framed = true },
            new Intake("0,12 66,12 72,28 0,28")) { Plate = 41 },

        monteva = new(new("54,80 92,80 124,90 120,94 86,87 54,86", Band) { Round = 0.01f },
            new("0,68 124,66 124,74 0,76", Band) { Round = 0.01f },
            new("0,12 30,12 32,32 0,32") { Round = 0.03f }, new("40,12 106,16 104,42 50,36", Mesh.Diamonds)) {
                Plate = 50, Second = new("60,70 92,71 120,80 116,84 86,77 60,76", Band) { Round = 0.01f } },

        zaffiro = new(new("44,62 70,62 110,78 132,94 92,84 50,72", Hook) { Round = 0.01f },
            new("46,68 124,62 124,82 76,84", Hook) { Round = 0.01f },
            new("0,10 22,10 16,34 0,34", Mesh.Open), new("30,10 110,14 106,50 74,46 26,32", Mesh.Diamonds) { Round = 0.015f }) { Plate = 46 },

        zaffiroRound = new(new("56,62 76,60 96,76 104,90 82,88 60,76", Ring) { Round = 0.045f, Count = 1 },
            new("56,64 100,62 100,86 60,86", Ring) { Round = 0.05f, Count = 1 },
            new("0,12 60,12 70,34 0,34", Mesh.Diamonds) { Round = 0.05f }, new("82,14 108,18 104,40 90,38", Mesh.Open)) { Plate = 48 },

        solvane = new(new("42,68 90,70 128,84 124,90 84,82 44,78", Cubes) { Round = 0.015f, Count = 4 },
            new("0,74 122,70 122,80 0,82", Band) { Round = 0.012f },
            new("0,10 22,10 30,34 20,52 0,52", Mesh.Diamonds) { Round = 0.04f },
            new("42,12 108,16 104,48 56,42", Mesh.Diamonds) { Round = 0.05f }) { Plate = 62 },

        lumen = new(new("0,81 70,81 122,84 122,88 0,86", Band) { Round = 0.006f },
            new("0,77 124,75 124,81 0,83", Band) { Round = 0.006f },
            new("0,12 62,12 70,34 0,34", Mesh.Bars) { Round = 0.03f }, new("84,14 106,18 102,46 90,42", Mesh.Open)) {
                Plate = 46, Second = new("78,62 116,68 114,76 80,70", Band) { Round = 0.006f } },

        lumenLow = new(new("0,70 70,72 124,86 124,90 70,78 0,76", Band) { Round = 0.006f },
            new("0,78 124,75 124,82 0,85", Band) { Round = 0.006f },
            new Intake("42,12 106,16 102,42 54,34", Mesh.Diamonds)) { Plate = 40 },

        norvikLow = new(new("44,70 90,74 126,88 122,92 84,82 44,78", Band) { Round = 0.01f },
            new("0,72 122,70 122,77 0,79", Band) { Round = 0.006f },
            new("0,12 30,12 30,36 0,36", Mesh.Uprights), new("38,12 108,16 104,52 60,44", Mesh.Uprights) { Step = 0.05f }) { Plate = 52 },

        sorakiLow = new(new("50,64 80,66 112,80 124,92 88,86 54,76", Lower) { Round = 0.03f, Count = 1 },
            new("0,66 120,64 120,80 0,80", Rows) { Round = 0.02f, Count = 2 },
            new Intake("0,12 54,12 64,38 0,38", Mesh.Diamonds) { Round = 0.05f }) { Plate = 50 },

        wedgeTwin = new(new("48,64 72,62 104,80 112,92 84,88 52,76", Ring) { Round = 0.03f, Count = 2 },
            new("50,64 112,62 112,86 52,86", Ring) { Round = 0.03f, Count = 2 },
            new Intake("0,12 70,12 80,36 0,36", Mesh.Diamonds) { Round = 0.02f }) { Plate = 48 },

        round = new(new("62,62 88,62 88,90 62,90", Plain) { Round = 0.2f, Framed = true },
            new("78,56 104,56 104,82 78,82", Rows) { Round = 0.04f },
            new Intake("0,64 44,64 44,80 0,80", Mesh.Bars) { Round = 0.05f, Step = 0.03f, Framed = true }) { Plate = 43 },

        roundBright = new(new("66,60 94,60 94,88 66,88", Plain) { Round = 0.2f, Framed = true },
            new("56,58 112,58 112,78 56,78", Rows) { Round = 0.012f, Count = 3 },
            new Intake("0,57 62,57 62,85 0,85", Mesh.Bars) { Round = 0.02f, Step = 0.06f, Framed = true }) { Plate = 41 },

        squareLamps = new(new("56,60 94,60 94,86 56,86", Lenses) { Round = 0.012f },
            new("56,58 112,58 112,82 56,82", Rows) { Round = 0.012f, Count = 3 },
            new Intake("0,62 52,62 52,84 0,84", Mesh.Bars) { Round = 0.01f, Step = 0.034f }) { Plate = 30 },

        gantor = new(new("60,56 90,56 114,64 116,90 62,88", Frame) { Round = 0.04f, Count = 1 },
            new("80,46 112,46 112,96 80,96", Rows) { Round = 0.03f, Count = 3 },
            new("0,74 52,74 54,88 0,88") { Step = 0.045f, Round = 0.02f }, new("0,13 64,13 66,36 0,36") { Step = 0.06f }) { Plate = 50 },

        okapiTall = new(new("60,62 82,57 106,64 120,84 94,86 64,80", Ring) { Round = 0.05f, Count = 1 },
            new("0,70 124,66 126,76 0,78", Upper) { Round = 0.012f },
            new("0,71 46,73 52,79 0,78", Mesh.Open) { Round = 0.012f }, new("0,14 54,14 72,42 58,50 0,50", Mesh.Bars) { Round = 0.04f, Step = 0.06f },
            new("84,14 106,18 102,36 88,34", Mesh.Open)) { Plate = 60 },

        sorakiTall = new(new("50,74 84,72 112,80 126,92 92,90 54,83", Hook) { Round = 0.012f, Count = 2 },
            new("44,58 124,52 126,82 78,84 46,70", Frame) { Round = 0.015f },
            new("0,74 44,76 48,82 0,82", Mesh.Open) { Round = 0.01f }, new("0,30 62,30 50,66 0,66", Mesh.Uprights) { Round = 0.02f, Step = 0.055f },
            new("0,10 58,10 60,22 0,22", Mesh.Open), new("80,12 108,16 104,54 92,54", Mesh.Open)) { Plate = 47 },

        tenkaiWide = new(new("44,70 84,68 118,80 128,90 88,88 48,80", Cubes) { Round = 0.012f, Count = 4 },
            new("46,62 124,58 126,84 50,84", Rows) { Round = 0.015f, Count = 2 },
            new("0,68 42,69 44,79 0,79", Mesh.Diamonds) { Round = 0.01f }, new("0,10 44,10 58,42 0,50", Mesh.Diamonds) { Round = 0.02f },
            new("62,10 108,14 106,48 76,44", Mesh.Bars) { Round = 0.02f, Step = 0.055f }) { Plate = 57 },

        brannorTruck = new(new("68,46 112,50 114,91 68,91", Hook) { Round = 0.02f, Count = 1 },
            new("80,48 112,48 112,92 80,92", Rows) { Round = 0.02f, Count = 4 },
            new("0,50 64,50 64,91 0,91", Mesh.Bars) { Round = 0.02f, Step = 0.10f, Framed = true }, new("0,12 52,12 56,30 0,30")) { Plate = 40 },

        norvikEarly = new(new("50,64 92,64 112,72 116,85 50,83", Lenses) { Round = 0.02f, Count = 2 },
            new("56,60 118,58 120,84 58,84", Rows) { Round = 0.015f, Count = 3 },
            new("0,56 36,56 36,83 0,83", Mesh.Uprights) { Round = 0.015f, Step = 0.030f, Framed = true },
            new("0,12 64,12 68,34 0,34", Mesh.Bars) { Round = 0.02f }) { Plate = 45 },

        vardenTall = new(new("46,68 92,68 118,80 122,90 50,86", Ring) { Round = 0.02f, Count = 2 },
            new("48,62 124,58 126,84 52,84", Hook) { Round = 0.015f },
            new("0,56 28,56 38,70 32,88 0,88", Mesh.Uprights) { Round = 0.02f, Step = 0.042f, Framed = true },
            new("0,12 52,12 46,34 0,34", Mesh.Diamonds), new("64,14 108,18 104,42 80,40", Mesh.Open)) { Plate = 45 },

        kronbergNew = new(new("56,70 84,65 112,74 126,88 94,88 58,82", Hook) { Round = 0.02f, Count = 2 },
            new("50,64 124,62 126,80 80,84 52,78", Frame) { Round = 0.02f },
            new("0,48 50,48 38,82 0,84", Mesh.Diamonds) { Round = 0.03f, Framed = true }, new("0,10 58,10 64,28 0,28") { Round = 0.03f },
            new("78,12 108,14 104,34 84,32", Mesh.Open)) { Plate = 38 },

        aldwinNew = new(new("54,70 80,64 106,76 110,88 82,89 58,82", Frame) { Round = 0.04f, Count = 1 },
            new("60,62 118,58 120,82 66,86", Frame) { Round = 0.05f },
            new("0,56 42,55 50,70 40,86 0,88", Mesh.Diamonds) { Round = 0.05f, Framed = true },
            new("0,12 56,12 62,30 0,30", Mesh.Diamonds) { Round = 0.03f }) { Plate = 42 },

        montevaDots = new(new("56,72 86,71 108,80 104,88 58,83", Cubes) { Round = 0.02f, Count = 4 },
            new("0,70 124,68 124,74 0,76", Band) { Round = 0.01f },
            new("0,12 46,12 50,34 0,34", Mesh.Diamonds) { Round = 0.04f },
            new("62,12 106,16 102,40 72,34", Mesh.Uprights) { Step = 0.05f }) { Plate = 50 },

        zaffiroFork = new(new("48,68 84,70 126,92 120,96 82,82 50,76", Upper) { Round = 0.008f, Count = 2 },
            new("50,66 92,62 124,70 124,78 92,76 50,80", Frame) { Round = 0.01f },
            new("0,12 40,12 30,30 0,30", Mesh.Diamonds), new("46,12 110,16 104,58 88,54 40,34", Mesh.Diamonds) { Round = 0.012f }) { Plate = 46 },

        solvaneThin = new(new("46,74 92,76 126,88 122,94 86,85 48,81", Rows) { Round = 0.012f, Count = 2 },
            new("40,74 122,68 122,76 42,82", Band) { Round = 0.012f },
            new("0,8 18,8 28,30 22,56 0,60", Mesh.Uprights) { Round = 0.05f, Step = 0.04f },
            new("44,12 108,18 102,42 60,38", Mesh.Bars) { Round = 0.04f }) { Plate = 68 },

        // Only its small lamps are seen by day.
        sleepy = new(new("62,46 104,48 106,58 63,56", Plain) { Round = 0.02f },
            new("50,62 116,60 118,82 52,82", Rows) { Round = 0.03f, Count = 2 },
            new Intake("0,12 54,12 60,34 0,34", Mesh.Bars) { Round = 0.04f }) { Plate = 50 },

        lorry = new(new("66,34 104,34 106,58 66,58", Frame) { Round = 0.03f, Count = 1 },
            new("78,50 112,50 112,90 78,90", Rows) { Count = 2 },
            new("0,66 72,66 72,90 0,90") { Round = 0.03f, Step = 0.085f },
            new("0,34 54,34 54,58 0,58") { Round = 0.03f, Step = 0.085f }) { Plate = 22 },

        coach = new(new("62,52 110,52 112,76 64,76", Ring) { Round = 0.05f },
            new("80,45 112,45 112,92 80,92", Rows) { Count = 3 },
            new Intake("0,14 56,14 58,34 0,34")) { Plate = 44 };
}
