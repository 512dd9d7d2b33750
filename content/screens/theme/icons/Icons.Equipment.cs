using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon LastTrack = new("M19 5L9.5 12l9.5 7z", "M5.5 5v14");
    public static readonly Icon Trailer = new("M2.8 5.5h14v10.8h-14z", "M16.8 15h4.7M20.8 12.8v4.4M7 5.5v10.8M12.4 5.5v10.8", "O 8 17.6 2.4");
    public static readonly Icon Cruise = new("M4.6 19a9 9 0 1 1 14.8 0z", "M12 14l4-5M12 5.5v1.5M6.3 8.3l1 1M4.8 14h1.4M17.8 14h1.4");
    public static readonly Icon Slide = new("M13.5 3.5l5 2.4-3.2 6.8-5-2.4z", "M4 20.5c2.5-1.2 3-3.2 5.3-5M9.5 21c2.5-1.2 3-3.2 5.3-5");
    public static readonly Icon Burnout = new("O 15.5 14.5 5.7 O 15.5 14.5 1.8",
        "M2.5 20.3h19M9 17.5c-2.8.7-3.4-1.3-5.6-.6M8.5 13c-2.6.2-2.5-2.4-5.3-2M10.5 9.5C9 8.8 9.5 6.5 6.8 6");
    public static readonly Icon Sensor = new("M8 18.5h8l1.5-3.6-1.2-4.4H7.7l-1.2 4.4z",
        "M8.5 7.3a5 5 0 0 1 7 0M6.3 4.7a8.4 8.4 0 0 1 11.4 0M9 14.8h.1M15 14.8h.1");
    public static readonly Icon Console = new("R 3 5 18 14 2.5", "M7 9.2v5.6M12 9.2v5.6M17 9.2v5.6", "O 7 13 1.9 O 12 10.5 1.9 O 17 13.5 1.9");
    public static readonly Icon LightBar = new("M3 16v-3.5a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2V16z",
        "M12 10.5V16M2 18.8h20M6 7.2L4.8 5.3M12 7V4.5M18 7.2l1.2-1.9");
    public static readonly Icon Flash = new("M12 5.3c5.5 0 9 2.8 9 6.7s-3.5 6.7-9 6.7c-1.5-4-1.5-9.4 0-13.4z",
        "M6.5 5.5L3.5 9.5h3l-2.5 4M7 16l-3 2.5");
    public static readonly Icon SlowTime = new("O 12 13 7.8", "M12 8.5V13l-3 2M9.5 2.8h5M12 2.8v2.4M18.3 6.3l1.4-1.4");
    public static readonly Icon Driver = new("O 12 7 3.6 M4.5 20.5c0-4.5 3-7 7.5-7s7.5 2.5 7.5 7z", "M8.5 6.5h7M9 18h6");
}
