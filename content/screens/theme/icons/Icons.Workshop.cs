using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Paint = new("R 4.5 9.5 9 11.5 2 M6.8 9.5V6h4.4v3.5z", "M7.8 14h2.4",
        "O 15 6 1 O 18.2 4.2 1 O 18.2 7.8 1 O 21.3 2.8 1 O 21.3 6 1 O 21.3 9.3 1");
    public static readonly Icon Drop = new("M12 3c4.2 5 6.5 8 6.5 11.2a6.5 6.5 0 0 1-13 0C5.5 11 7.8 8 12 3z", "M9 14.5a3 3 0 0 0 2.5 3");
    public static readonly Icon Rim = new("O 12 12 9.2",
        "O 12 12 6 M12 12V6M12 12l5.7-1.9M12 12l3.5 4.9M12 12l-3.5 4.9M12 12l-5.7-1.9", "O 12 12 1.9");
    public static readonly Icon Spoiler = new("M2.8 6h18.4l-1.7 4h-15z", "M7.3 10l1.5 5.5M16.7 10l-1.5 5.5M4 19c4.5-3 11.5-3 16 0");
    public static readonly Icon Exhaust = new("O 15.5 12 5.2", "M14 7H3M14 17H3M21 5.5h.5M21.5 18.5h.1", "O 15.5 12 2.2");
    public static readonly Icon Suspension = new(line: "M7 3.5h10M7 20.5h10M16 3.5L8 7.3l8 3-8 3 8 3-8 4.2");
    public static readonly Icon Turbo = new("M11 6.2h9.8v5h-2.9a7 7 0 1 1-6.9-5z", "M11 13V9.5M11 13l3 1.8M11 13l-3 1.8", "O 11 13 1.6");
    public static readonly Icon Brake = new("O 11.5 12.5 8.2", "O 11.5 12.5 2.9", "M15.7 3.5a10 10 0 0 1 6 8.5l-4.5 .4a5.7 5.7 0 0 0-3.4-4.8z");
    public static readonly Icon Plate = new("R 2.3 6.8 19.4 10.4 2.2", "M6 14V10l2 2 2-2v4M13 10h4.5l-2.8 4");
    public static readonly Icon Decal = new("M6 4h12a2 2 0 0 1 2 2v8l-6 6H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z", "M20 14h-4a2 2 0 0 0-2 2v4");
    public static readonly Icon Wrap = new("M4 5h16v14H4z", "M4 10q4-3.5 8 0t8 0", "M4 15q4-3.5 8 0t8 0");
    public static readonly Icon Neon = new("M9 17.3c0-2.8-3.5-4-3.5-8a6.5 6.5 0 0 1 13 0c0 4-3.5 5.2-3.5 8z", "M9.7 20.7h4.6M12 13.5V17");
    public static readonly Icon Smoke = new("M7 18.8a4.2 4.2 0 0 1-.6-8.3 5.7 5.7 0 0 1 11-1 4.7 4.7 0 0 1-.6 9.3z", "M8 14.5a2 2 0 0 0 2 1.8");
    public static readonly Icon BodyKit = new("M3 15.5v-3l4-1.3L10.5 7h5l3.7 4.2 1.8 1v3.3z", "M2.5 19.5h19M4.5 19.5l-1-1.8M19.5 19.5l1-1.8",
        "O 7.5 15.8 2 O 16.7 15.8 2");
    public static readonly Icon Weight = new("M7.5 8.5h9l3.5 12H4z", "O 12 6 2.5");
}
