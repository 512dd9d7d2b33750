using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Wheel = new("O 12 12 9", "M3.2 11.2c5-2 12.6-2 17.6 0M9.3 14.3L6.5 19M14.7 14.3L17.5 19", "O 12 12.7 2.6");
    public static readonly Icon Car = new("M2.5 16.8v-3.9l3-1.3L9 7.3h6.3l4 4.3 2.2 1.2v4z", "M12.3 7.5v4.2M5.8 11.8H19",
        "O 7.2 17 2.3 O 16.9 17 2.3");
    public static readonly Icon CarFront = new("M3.5 18v-5.3L6 6h12l2.5 6.7V18z", "M4 12.5h16M9.5 15.3h5M5.5 18v2.3M18.5 18v2.3",
        "O 6.7 15.3 1.1 O 17.3 15.3 1.1");
    public static readonly Icon Handbrake = new("O 12 12 5.7", "M4.5 6a10 10 0 0 0 0 12M19.5 6a10 10 0 0 1 0 12M12 9.3v3", "O 12 14.8 1");
    public static readonly Icon Gears = new(line: "M6 6v12M12 6v12M18 6v6H6", solid: "O 6 5 2 O 12 5 2 O 18 5 2 O 6 19 2 O 12 19 2");
    public static readonly Icon LowBeam = new("M12 5.3c5.5 0 9 2.8 9 6.7s-3.5 6.7-9 6.7c-1.5-4-1.5-9.4 0-13.4z",
        "M8 6.5L3 8.3M7.3 10.5L2.5 12.2M7.3 14.3L2.5 16M8 18L3.5 19.7");
    public static readonly Icon HighBeam = new("M12 5.3c5.5 0 9 2.8 9 6.7s-3.5 6.7-9 6.7c-1.5-4-1.5-9.4 0-13.4z",
        "M8 6.3H3M7.3 10.1H2.5M7.3 13.9H2.5M8 17.7H3");
    public static readonly Icon BlinkLeft = new("M10.5 5L3 12l7.5 7v-4.3H21V9.3H10.5z");
    public static readonly Icon BlinkRight = new("M13.5 5L21 12l-7.5 7v-4.3H3V9.3h10.5z");
    public static readonly Icon Hazard = new("M12 3.8L21.3 20H2.7z", "M12 11l3 5.3H9z");
    public static readonly Icon Horn = new("M3.5 9.8h4.3L17.5 5v14l-9.7-4.8H3.5z", "M20.8 9.8v4.4M6.5 14.5l1.2 5");
    public static readonly Icon Siren = new("M6.5 16v-4a5.5 5.5 0 0 1 11 0v4z R 4 16 16 4.3 1.2", "M12 3.3V2.5M4.8 6l-.6-.6M19.2 6l.6-.6M12 10v2.5");
    public static readonly Icon Belt = new("O 12 5.8 3.1 M5.8 20.8v-4.6a5 5 0 0 1 5-5h2.4a5 5 0 0 1 5 5v4.6z", "M16.5 12.3L7 20");
    public static readonly Icon Engine = new("M5.5 9.5h2.7V7.3h6.6l2.5 3h3.2v7.4h-2.7l-2 1.8H9l-2-2.5H5.5z",
        "M11.5 7.3V4.5M8.7 4.5h5.6M2.5 10.3v6M2.5 13.3h3");
    public static readonly Icon Fuel = new("R 4 3.5 10 17 1.7", "M7 8h4M14 12h1.7a1.7 1.7 0 0 1 1.7 1.7v3.2a1.6 1.6 0 0 0 3.2 0V9.3l-3.3-3.3");
    public static readonly Icon Nitro =
        new("M12.5 2.8c.3 3.7 5.8 6 5.8 11.2a6.3 6.3 0 0 1-12.6 0c0-2.5 1.2-4.2 2.5-5.500.2 1.700.9 2.7 2 3.1-.3-3.300.5-6.3 2.3-8.8z",
        "M12 20a2.7 2.7 0 0 0 2-4.7");
    public static readonly Icon Door = new("M4.5 20.3V11l6-7.2h9v16.5z", "M4.7 11h14.8M15 14.3h2");
    public static readonly Icon Mirror = new("M4 7.5h16a1 1 0 0 1 1 1.3l-1.5 6a2 2 0 0 1-2 1.5h-11a2 2 0 0 1-2-1.5L3 8.8a1 1 0 0 1 1-1.3z",
        "M12 7.5V4M9.5 10.5L8 13");
    public static readonly Icon LookBack = new(line: "M7 20.5V9.5a5 5 0 0 1 10 0v7.5M13 13.5l4 4 4-4");
    public static readonly Icon Roof = new("M2.5 17v-3.5l4-1.2h13l2 1.5V17z", "M7 12L11 6.3c3 .3 6 1.8 8 5", "O 7.2 17.2 2.3 O 16.9 17.2 2.3");
    public static readonly Icon Map = new("M3.5 6.3l5.7-2 5.6 2 5.7-2v13.4l-5.7 2-5.6-2-5.7 2z", "M9.2 4.5v13M14.8 6.5v13");
    public static readonly Icon Pin = new("M12 21.3c-4.6-5-7.2-8.3-7.2-11.6a7.2 7.2 0 0 1 14.4 0c0 3.3-2.6 6.6-7.2 11.6z", solid: "O 12 9.7 2.6");
    public static readonly Icon Road = new("M8.7 3.8h6.6l5.2 16.4h-17z", "M12 6.8v1.7M12 11.5v2M12 16.5v2");
    public static readonly Icon Drone = new("R 8.8 9.3 6.4 5.4 1.8 O 5 6 2.5 O 19 6 2.5 O 5 18 2.5 O 19 18 2.5",
        "M6.8 7.8L9 9.8M17.2 7.8L15 9.8M6.8 16.2L9 14.2M17.2 16.2L15 14.2");
    public static readonly Icon Cone = new("M10.3 3.8h3.4l4.3 15H6z", "M8.5 9.5h7M7.2 14.3h9.6M3.5 19h17");
    public static readonly Icon Parking = new("R 3.5 3.5 17 17 4", "M9.5 17V7h3.7a3.2 3.2 0 0 1 0 6.4H9.5");
    public static readonly Icon Lights = new("R 7 2.5 10 19 3.5", solid: "O 12 7 1.9 O 12 12 1.9 O 12 17 1.9");
    public static readonly Icon Gauge = new("M5.5 18.8a9 9 0 1 1 13 0z", "M12 13.5l3.8-4.8M6.8 12.5h.1M9 8.3l.1.1M17.2 12.5h.1");
    public static readonly Icon OnFoot = new("O 13.5 4.8 2.2", "M7 21l3.3-5.5 .2-4 3.5 3 1 6.5M10.5 11.5l1-3 3.2 3 3.3.7M11.5 8.5L8 9.8l-1 3");
}
