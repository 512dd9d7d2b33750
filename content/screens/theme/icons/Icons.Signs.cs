using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Back = new(line: "M15 5l-7 7 7 7");
    public static readonly Icon Next = new(line: "M9 5l7 7-7 7");
    public static readonly Icon Up = new(line: "M5 15.5l7-7 7 7");
    public static readonly Icon Down = new(line: "M5 8.5l7 7 7-7");
    public static readonly Icon Close = new(line: "M6 6l12 12M18 6L6 18");
    public static readonly Icon Check = new(line: "M5 12.5l4.8 4.8L19.5 7.3");
    public static readonly Icon Plus = new(line: "M12 5v14M5 12h14");
    public static readonly Icon Minus = new(line: "M5 12h14");
    public static readonly Icon More = new(solid: "O 5 12 1.9 O 12 12 1.9 O 19 12 1.9");
    public static readonly Icon Search = new("O 10.5 10.5 6.5", "M15.5 15.5l5 5");
    public static readonly Icon Filter = new("O 15 6.5 2.2 O 8.5 12 2.2 O 13 17.5 2.2",
        "M3.5 6.5h9M17.5 6.5h3M3.5 12H6M11 12h9.5M3.5 17.5h7M15.5 17.5h5");
    public static readonly Icon Lock = new("R 5 10.5 14 10 2.5", "M8 10.5V7.5a4 4 0 0 1 8 0v3M12 14.5v2");
    public static readonly Icon Unlock = new("R 5 10.5 14 10 2.5", "M8 10.5V7.5a4 4 0 0 1 7.7-1.5M12 14.5v2");
    public static readonly Icon Info = new("O 12 12 9", "M12 11.3v5", "O 12 7.8 1.25");
    public static readonly Icon Warning = new("M12 3.8L21.3 20H2.7z", "M12 10v4.3", "O 12 17.2 1.15");
    public static readonly Icon Question = new("O 12 12 9", "M9.3 9.5a2.8 2.8 0 1 1 4.1 2.5c-1 .5-1.4 1-1.4 2", "O 12 17 1.15");
    public static readonly Icon Eye = new("M2.5 12C5 7.5 8.3 5.5 12 5.5s7 2 9.5 6.5c-2.5 4.5-5.8 6.5-9.5 6.5S5 16.5 2.5 12z", solid: "O 12 12 2.9");
    public static readonly Icon Trash = new("M6 7.5h12l-1 13H7z", "M3.8 7.5h16.4M9.3 7.3V4h5.4v3.3M10.2 11.5l.3 5M13.8 11.5l-.3 5");
    public static readonly Icon Pencil = new("M4 20l1-4.7L16.2 4.2l3.6 3.6L8.7 19z", "M13.6 6.8l3.6 3.6");
    public static readonly Icon Share = new("O 6 12 2.7 O 17.5 6 2.7 O 17.5 18 2.7", "M8.5 10.7l6.5-3.4M8.5 13.3l6.5 3.4");
    public static readonly Icon Bell = new("M6 16.5V11a6 6 0 0 1 12 0v5.5l1.8 1.7H4.2z", "M10 21a2.5 2.5 0 0 0 4 0M12 5V3");
    public static readonly Icon Play = new("M7 4.5l12.5 7.5L7 19.5z");
    public static readonly Icon Pause = new("R 5.5 4.5 4.5 15 1.5 R 14 4.5 4.5 15 1.5");
    public static readonly Icon Skip = new("M5 5l10 7-10 7z", "M19 5v14");
    public static readonly Icon Restart = new(line: "M19.8 13a8 8 0 1 1-2-6.3L20.3 9M20.3 4v5h-5");
    public static readonly Icon Signal = new(line: "M4.5 19.5V16M9.5 19.5v-7M14.5 19.5V9M19.5 19.5v-15");
    public static readonly Icon Sun = new("O 12 12 4.3",
        "M12 2.5v1.8M12 19.7v1.8M2.5 12h1.8M19.7 12h1.8M5.3 5.3l1.2 1.2M17.5 17.5l1.2 1.2M18.7 5.3l-1.2 1.2M6.5 17.5l-1.2 1.2");
    public static readonly Icon Moon = new("M20 14.5A8.5 8.5 0 1 1 9.8 4a7 7 0 0 0 10.2 10.5z");
    public static readonly Icon Snow = new(line: "M12 2.8v18.4M4 7.4l16 9.2M20 7.4L4 16.6M9.5 4.5L12 7l2.5-2.5M9.5 19.5L12 17l2.5 2.5");
}
