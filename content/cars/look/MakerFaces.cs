
using Quarv.Engine;
namespace Quarv.Content;

public static partial class Faces
{
    private static readonly CarFace
        okapi = new(new(0.56f, 2, 0.60f, 0.87f) { Slant = 0.08f, Round = 0.07f, Wrap = 0.46f, Lenses = 1 },
            new(0.64f, 0.56f, 0.93f) { Bars = 2 },
            new(-1, 0.47f, 0.74f, 0.80f) { Round = 0.015f, Step = 0 },
            new(-1, 0.62f, 0.12f, 0.40f) { Round = 0.07f, Slant = -0.05f }),

        okapiSport = new(new(0.50f, 2, 0.66f, 0.85f) { Slant = 0.16f, Round = 0.05f, Wrap = 0.50f, LampKind = LampKind.Frame, Lenses = 1 },
            new(0.52f, 0.66f, 0.86f) { Bars = 1 },
            new AirIntake(-1, 0.70f, 0.14f, 0.46f) { Round = 0.08f, Slant = 0.05f }) { Plate = 0.56f },

        severa = new(new(0.60f, 0.90f, 0.56f, 0.86f) { Round = 0.012f, Lenses = 1, Line = false, Framed = true },
            new(0.70f, 0.54f, 0.84f) { Bars = 2 },
            new AirIntake(-1, 0.56f, 0.56f, 0.86f) { Round = 0.01f, Step = 0.05f }) { Plate = 0.26f },

        soraki = new(new(0.44f, 2, 0.70f, 0.86f) { Slant = 0.16f, Round = 0.02f, Wrap = 0.56f, LampKind = LampKind.Cubes, Lenses = 3 },
            new(0.50f, 0.64f, 0.84f) { Slant = 0.12f, Bars = 1 },
            new(-1, 0.40f, 0.66f, 0.73f) { Round = 0.01f, Step = 0 },
            new(-1, 0.60f, 0.14f, 0.44f) { Slant = -0.22f, Round = 0.03f }) { Plate = 0.54f },

        sorakiSport = new(new(0.50f, 2, 0.68f, 0.84f) { Slant = 0.18f, Round = 0.015f, Wrap = 0.56f, LampKind = LampKind.Strip },
            new(0.50f, 0.62f, 0.84f) { Slant = 0.14f, Bars = 2 },
            new(-1, 0.54f, 0.10f, 0.40f) { Slant = 0.16f, Round = 0.03f, Step = 0.045f },
            new(0.64f, 0.90f, 0.14f, 0.40f) { Slant = 0.2f, Step = 0 }) { Plate = 0.52f },

        sorakiGrand = new(new(0.50f, 2, 0.66f, 0.84f) { Slant = 0.14f, Round = 0.03f, Wrap = 0.54f, LampKind = LampKind.Frame, Lenses = 2 },
            new(-1, 0.68f, 0.78f) { Plain = true },
            new(-1, 0.44f, 0.16f, 0.46f) { Round = 0.08f, Step = 0.03f, Framed = true },
            new(0.56f, 0.90f, 0.16f, 0.30f) { Step = 0 }) { Plate = 0.58f },

        tenkai = new(new(0.54f, 2, 0.66f, 0.86f) { Slant = 0.22f, Round = 0.02f, Wrap = 0.50f, Lenses = 2, Line = false },
            new(0.50f, 0.62f, 0.86f) { Bars = 2 },
            new(-1, 0.58f, 0.10f, 0.56f) { Round = 0.03f, Step = 0.06f, Slant = -0.10f },
            new(0.68f, 0.90f, 0.14f, 0.42f) { Round = 0.03f, Step = 0 }) { Plate = 0.70f },

        tenkaiOld = new(new(0.50f, 0.94f, 0.66f, 0.84f) { Round = 0.015f, Lenses = 2, Line = false },
            new(0.50f, 0.62f, 0.86f) { Bars = 3 },
            new(-1, 0.42f, 0.70f, 0.78f) { Round = 0.01f, Step = 0.03f },
            new(-1, 0.70f, 0.12f, 0.44f) { Round = 0.02f, Step = 0.07f }) { Plate = 0.55f },

        tenkaiNew = new(new(0.52f, 2, 0.74f, 0.85f) { Slant = 0.20f, Round = 0.01f, Wrap = 0.56f, LampKind = LampKind.Frame, Lenses = 2 },
            new(-1, 0.70f, 0.82f) { Plain = true },
            new(-1, 0.46f, 0.14f, 0.64f) { Round = 0.02f, Step = 0.05f, Slant = -0.30f },
            new(0.62f, 0.92f, 0.12f, 0.52f) { Round = 0.02f, Step = 0, Slant = 0.2f }) { Plate = 0.30f },

        brannorTall = new(new(0.70f, 0.93f, 0.54f, 0.88f) { Round = 0.02f, LampKind = LampKind.Frame, Lenses = 1 },
            new(0.50f, 0.60f, 0.84f) { Bars = 2 },
            new(-1, 0.60f, 0.74f, 0.85f) { Round = 0.01f, Step = 0 },
            new(-1, 0.60f, 0.56f, 0.67f) { Round = 0.01f, Step = 0 },
            new(-1, 0.60f, 0.12f, 0.30f) { Round = 0.03f }) { Plate = 0.42f },

        brannorLow = new(new(0.60f, 2, 0.68f, 0.86f) { Slant = 0.12f, Round = 0.02f, Wrap = 0.5f, LampKind = LampKind.Cubes, Lenses = 2 },
            new(0.40f, 0.62f, 0.84f) { Bars = 1 },
            new AirIntake(-1, 0.66f, 0.16f, 0.50f) { Round = 0.10f, Step = 0.06f }) { Plate = 0.60f },

        brannor = new(new(0.62f, 2, 0.60f, 0.80f) { Round = 0.012f, Wrap = 0.34f, LampKind = LampKind.Frame, Lenses = 1 },
            new(0.34f, 0.60f, 0.84f) { Bars = 1 },
            new(-1, 0.60f, 0.60f, 0.80f) { Round = 0.01f, Step = 0.05f },
            new(-1, 0.56f, 0.12f, 0.34f) { Round = 0.03f }) { Plate = 0.46f },

        brannorHeavy = new(new(0.68f, 2, 0.52f, 0.90f) { Round = 0.02f, LampKind = LampKind.Cubes, Lenses = 1 },
            new(0.80f, 0.48f, 0.93f) { Bars = 2 },
            new(-1, 0.62f, 0.73f, 0.90f) { Round = 0.015f, Step = 0.05f },
            new(-1, 0.62f, 0.50f, 0.67f) { Round = 0.015f, Step = 0.05f }) { Plate = 0.24f },

        norvik = new(new(0.50f, 2, 0.76f, 0.86f) { Round = 0.01f, Wrap = 0.56f, LampKind = LampKind.Strip },
            new(-1, 0.72f, 0.80f) { Plain = true },
            new(-1, 0.46f, 0.56f, 0.70f) { Round = 0.012f, Step = 0.024f },
            new(-1, 0.56f, 0.12f, 0.30f) { Round = 0.02f }) { Plate = 0.43f, Second = new(0.66f, 0.88f, 0.36f, 0.60f) { Round = 0.02f, Lenses = 1, Line = false } },

        varden = new(new(0.48f, 2, 0.66f, 0.84f) { Slant = 0.06f, Round = 0.03f, Wrap = 0.52f, LampKind = LampKind.Lenses, Lenses = 3, Line = false },
            new(0.46f, 0.66f, 0.84f) { Bars = 1, Slant = 0.04f },
            new(-1, 0.34f, 0.70f, 0.82f) { Round = 0.045f, Step = 0.022f, Framed = true },
            new(-1, 0.44f, 0.12f, 0.42f) { Slant = 0.12f },
            new(0.56f, 0.88f, 0.14f, 0.36f) { Slant = 0.2f, Step = 0 }) { Plate = 0.54f },

        vardenOld = new(new(0.44f, 0.92f, 0.64f, 0.84f) { Round = 0.015f, LampKind = LampKind.Lenses, Lenses = 2, Line = false },
            new(0.50f, 0.60f, 0.82f) { Bars = 2 },
            new(-1, 0.36f, 0.68f, 0.80f) { Round = 0.012f, Step = 0.022f },
            new(-1, 0.64f, 0.14f, 0.34f) { Round = 0.02f }) { Plate = 0.50f },

        vardenNew = new(new(0.54f, 2, 0.68f, 0.86f) { Slant = 0.10f, Round = 0.012f, Wrap = 0.54f, LampKind = LampKind.Cubes, Lenses = 3 },
            new(0.40f, 0.70f, 0.84f) { Slant = 0.05f },
            new(-1, 0.50f, 0.12f, 0.56f) { Slant = 0.10f, Round = 0.05f, Step = 0.06f },
            new(0.62f, 0.92f, 0.16f, 0.50f) { Slant = 0.2f, Step = 0, Round = 0.02f }) { Plate = 0.66f },

        kronberg = new(new(0.62f, 2, 0.56f, 0.88f) { Round = 0.03f, Wrap = 0.40f, LampKind = LampKind.Lenses, Lenses = 1 },
            new(0.60f, 0.60f, 0.88f) { Bars = 3 },
            new(-1, 0.48f, 0.60f, 0.88f) { Step = 0.058f, Round = 0.02f, Framed = true },
            new(-1, 0.66f, 0.14f, 0.28f) { Round = 0.03f }) { Plate = 0.42f },

        kronbergSport = new(new(0.52f, 2, 0.64f, 0.86f) { Slant = 0.10f, Round = 0.045f, Wrap = 0.48f, LampKind = LampKind.Cubes, Lenses = 2 },
            new(0.48f, 0.66f, 0.85f) { Bars = 2 },
            new(-1, 0.42f, 0.62f, 0.78f) { Slant = -0.08f, Round = 0.03f, Step = 0.05f, Framed = true },
            new(-1, 0.42f, 0.12f, 0.36f),
            new(0.50f, 0.90f, 0.12f, 0.40f) { Step = 0.05f }) { Plate = 0.48f },

        aldwin = new(new(0.54f, 0.88f, 0.64f, 0.84f) { Slant = 0.12f, Round = 0.055f, LampKind = LampKind.Frame, Lenses = 2, Framed = true },
            new(0.66f, 0.56f, 0.88f) { Bars = 1 },
            new(-1, 0.42f, 0.74f, 0.84f) { Round = 0.028f, Step = 0.022f, Framed = true },
            new(-1, 0.42f, 0.54f, 0.64f) { Round = 0.028f, Step = 0.022f, Framed = true },
            new(-1, 0.66f, 0.14f, 0.30f)) { Plate = 0.42f },

        monteva = new(new(0.54f, 2, 0.80f, 0.86f) { Slant = 0.10f, Round = 0.015f, Wrap = 0.46f, LampKind = LampKind.Strip },
            new(-1, 0.66f, 0.75f) { Plain = true },
            new(-1, 0.30f, 0.14f, 0.32f) { Round = 0.03f },
            new(0.40f, 0.90f, 0.14f, 0.38f) { Slant = 0.10f }) { Plate = 0.46f, Second = new(0.60f, 2, 0.705f, 0.765f) { Slant = 0.10f, Round = 0.015f, Wrap = 0.46f, LampKind = LampKind.Strip } },

        zaffiro = new(new(0.44f, 2, 0.60f, 0.78f) { Slant = 0.24f, Round = 0.012f, Wrap = 0.55f, Lenses = 2 },
            new(0.52f, 0.68f, 0.84f) { Slant = 0.12f },
            new AirIntake(0.10f, 0.90f, 0.12f, 0.46f) { Slant = 0.16f, Step = 0.05f, Round = 0.02f }) { Plate = 0.30f },

        zaffiroRound = new(new(0.56f, 0.86f, 0.58f, 0.84f) { Slant = 0.30f, Round = 0.05f, LampKind = LampKind.Frame, Lenses = 1, Wrap = 0.6f },
            new(0.60f, 0.62f, 0.86f) { Bars = 1 },
            new AirIntake(-1, 0.64f, 0.14f, 0.34f) { Round = 0.05f, Step = 0.05f }) { Plate = 0.46f },

        solvane = new(new(0.40f, 2, 0.66f, 0.80f) { Slant = 0.10f, Round = 0.02f, Wrap = 0.62f, LampKind = LampKind.Cubes, Lenses = 4 },
            new(-1, 0.74f, 0.82f) { Plain = true },
            new(-1, 0.26f, 0.12f, 0.48f) { Round = 0.08f, Step = 0.03f },
            new(0.42f, 0.90f, 0.14f, 0.44f) { Slant = 0.08f, Round = 0.06f, Step = 0 }) { Plate = 0.30f },

        lumen = new(new(-1, 2, 0.78f, 0.84f) { Round = 0.006f, Wrap = 0.42f, LampKind = LampKind.Strip },
            new(-1, 0.76f, 0.83f) { Plain = true },
            new AirIntake(-1, 0.66f, 0.12f, 0.26f) { Round = 0.03f, Step = 0 }) { Plate = 0.42f, Second = new(0.64f, 0.86f, 0.56f, 0.70f) { Round = 0.02f, Lenses = 2, Line = false } },

        lumenLow = new(new(-1, 2, 0.70f, 0.77f) { Round = 0.006f, Wrap = 0.5f, LampKind = LampKind.Strip },
            new(-1, 0.78f, 0.85f) { Plain = true },
            new AirIntake(0.40f, 0.88f, 0.14f, 0.40f) { Slant = 0.1f, Step = 0 }) { Plate = 0.32f },

        norvikLow = norvik with
        {
            HeadLamp = new(0.46f, 2, 0.68f, 0.78f) { Slant = 0.08f, Round = 0.01f, Wrap = 0.56f, LampKind = LampKind.Strip }, Second = null,
            Openings = [new(-1, 0.30f, 0.14f, 0.34f), new(0.36f, 0.90f, 0.14f, 0.50f) { Step = 0.04f, Round = 0.02f }], Plate = 0.44f,
        },

        sorakiLow = new(new(0.52f, 2, 0.62f, 0.82f) { Slant = 0.12f, Round = 0.03f, Wrap = 0.50f, Lenses = 1 },
            new(-1, 0.66f, 0.80f) { Plain = true },
            new AirIntake(-1, 0.52f, 0.14f, 0.38f) { Round = 0.05f }) { Plate = 0.50f },

        wedgeTwin = new(new(0.48f, 0.90f, 0.60f, 0.84f) { Slant = 0.18f, Round = 0.05f, Lenses = 2, Line = false },
            new(0.56f, 0.62f, 0.86f),
            new AirIntake(-1, 0.70f, 0.12f, 0.36f) { Round = 0.02f }) { Plate = 0.46f },

        round = new(new(0.60f, 0.84f, 0.60f, 0.88f) { Round = 0.075f, Lenses = 1, Line = false, Framed = true },
            new(0.78f, 0.56f, 0.82f),
            new AirIntake(-1, 0.46f, 0.64f, 0.80f) { Round = 0.05f, Step = 0.03f, Framed = true }) { Plate = 0.30f },

        roundBright = new(new(0.66f, 0.92f, 0.60f, 0.88f) { Round = 0.07f, Lenses = 1, Line = false, Framed = true },
            new(0.56f, 0.58f, 0.78f) { Bars = 2 },
            new AirIntake(-1, 0.60f, 0.56f, 0.84f) { Round = 0.02f, Step = 0.065f, Framed = true }) { Plate = 0.28f },

        squareLamps = new(new(0.56f, 0.92f, 0.60f, 0.86f) { Round = 0.012f, Lenses = 2, Line = false },
            new(0.56f, 0.58f, 0.82f) { Bars = 2 },
            new AirIntake(-1, 0.52f, 0.62f, 0.84f) { Round = 0.01f, Step = 0.034f }) { Plate = 0.30f },

        gantor = new(new(0.60f, 2, 0.54f, 0.88f) { Round = 0.05f, LampKind = LampKind.Frame, Lenses = 1 },
            new(0.80f, 0.50f, 0.95f) { Bars = 3 },
            new(-1, 0.50f, 0.74f, 0.86f) { Step = 0.045f, Round = 0.02f },
            new(-1, 0.62f, 0.13f, 0.36f) { Step = 0.06f }) { Plate = 0.48f },

        lorry = new(new(0.66f, 2, 0.34f, 0.56f) { Round = 0.03f, LampKind = LampKind.Frame, Lenses = 1 },
            new(0.78f, 0.50f, 0.93f) { Bars = 2 },
            new(-1, 0.72f, 0.66f, 0.90f) { Round = 0.03f, Step = 0.085f },
            new(-1, 0.54f, 0.34f, 0.58f) { Round = 0.03f, Step = 0.085f }) { Plate = 0.22f },

        coach = new(new(0.62f, 2, 0.52f, 0.76f) { Round = 0.05f, LampKind = LampKind.Ring },
            new(0.80f, 0.45f, 0.92f) { Bars = 2 },
            new AirIntake(-1, 0.56f, 0.14f, 0.34f));
}
