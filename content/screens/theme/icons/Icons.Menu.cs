using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Home = new("M4 20.5V11l8-7.5 8 7.5v9.5z", "M9.5 20.5V14.5h5v6");
    public static readonly Icon Garage = new("M3 20.5V9.5L12 3.8l9 5.7v11z", "M7 20.5v-8h10v8M7 16.5h10");
    public static readonly Icon Workshop = new("M20 7.2a5 5 0 0 1-6.6 6.2L7.5 19.4a2 2 0 0 1-2.9-2.9l6-5.9A5 5 0 0 1 16.8 4l-3 3 .7 2.5 2.5 .7z");
    public static readonly Icon Person = new("O 12 7.8 4.2 M4.3 20.5a7.7 6.8 0 0 1 15.4 0z");
    public static readonly Icon Friends = new("O 9 8.3 3.7 M2.3 19.8a6.7 6.3 0 0 1 13.4 0z",
        "M15.7 4.9a3.7 3.7 0 0 1 0 6.8M18.3 14a6.5 6.5 0 0 1 3.4 5.8");
    public static readonly Icon Clan = new("M12 2.8l8 2.9v5.8c0 4.8-3.2 8-8 9.8-4.8-1.8-8-5-8-9.8V5.7z", "M8 12.2l4-3 4 3M8 16.2l4-3 4 3");
    public static readonly Icon Trophy = new("M7 3.8h10v6.4a5 5 0 0 1-10 0z",
        "M7 6H3.5c0 3.3 1.3 5 3.8 5.2M17 6h3.5c0 3.3-1.3 5-3.8 5.2M12 15.2v3.3M8 20.5h8");
    public static readonly Icon Medal = new("O 12 15 5.7", "M8.7 10.2L5.3 3.5h4.5L12 8.5l2.2-5h4.5l-3.4 6.7", "O 12 15 1.8");
    public static readonly Icon Crown = new("M4.5 18.5L3 7.5l5 4L12 5l4 6.5 5-4-1.5 11z");
    public static readonly Icon Star = new("M12 3l2.7 5.7 6.2 .8-4.5 4.3 1.1 6.2L12 17l-5.5 3 1.1-6.2L3.1 9.5l6.2-.8z");
    public static readonly Icon Gift = new("R 4.5 11 15 9.5 1.5 R 3 7 18 4 1.2",
        "M12 7v13.5M12 7C9 7 6.3 5.7 7.2 4.1 8 2.6 11 3.5 12 7zM12 7c3 0 5.7-1.3 4.8-2.9C16 2.6 13 3.5 12 7z");
    public static readonly Icon Chest = new("M3.5 11.5V9a4.5 4.5 0 0 1 4.5-4.5h8A4.5 4.5 0 0 1 20.5 9v2.5z M3.5 11.5h17v8h-17z",
        solid: "R 10.2 9.5 3.6 4.6 1");
    public static readonly Icon Calendar = new("R 3.8 5.3 16.4 15.2 2.5", "M4 10h16M8.3 3.3v3.5M15.7 3.3v3.5",
        "O 8.3 14.8 1.15 O 12 14.8 1.15 O 15.7 14.8 1.15");
    public static readonly Icon Quests = new("R 4.8 4.5 14.4 16.5 2.5", "M8 10.3l1.3 1.3L11.5 9.3M8 16l1.3 1.3L11.5 15M14.3 10.5h1.8M14.3 16.2h1.8",
        "R 8.8 2.8 6.4 3.4 1.2");
    public static readonly Icon Target = new("O 12 12 9", "O 12 12 5", "O 12 12 1.7");
    public static readonly Icon Pass = new("M3 6.5h18v3.3a2.2 2.2 0 0 0 0 4.4v3.3H3v-3.3a2.2 2.2 0 0 0 0-4.4z", "M14.5 9v.1M14.5 12v.1M14.5 15v.1");
    public static readonly Icon Options =
        new("M10.2 5.3 10.4 2.8 13.6 2.8 13.8 5.3 15.5 6.0 17.4 4.4 19.6 6.6 18.0 8.5 18.7 10.2 21.2 10.4 21.2 13.6 18.7 13.8 18.0 15.5 19.6 17.4 17.4 19.6 15.5 18.0 13.8 18.7 13.6 21.2 10.4 21.2 10.2 18.7 8.5 18.0 6.6 19.6 4.4 17.4 6.0 15.5 5.3 13.8 2.8 13.6 2.8 10.4 5.3 10.2 6.0 8.5 4.4 6.6 6.6 4.4 8.5 6.0z", "O 12 12 2.9");
    public static readonly Icon Cart = new("M5.7 7.2h15l-2 8.3H7.5z", "M2.5 4h2.3l2.7 11.5", "O 9 19.3 1.7 O 17 19.3 1.7");
    public static readonly Icon Store = new("M5 8h14l1.2 12.5H3.8z", "M8.5 11V7a3.5 3.5 0 0 1 7 0v4");
    public static readonly Icon Cash = new("R 2.3 6 19.4 12 2.2", "O 12 12 2.7", "O 5.9 12 1 O 18.1 12 1");
    public static readonly Icon Gold = new("O 12 12 9.2", "O 12 11.7 3.7 M13.3 13.5l2.6 2.9");
    public static readonly Icon Token = new("M12 2.7l8 4.7v9.2l-8 4.7-8-4.7V7.4z",
        solid: "M12 7.5l1.4 2.9 3.1 .4-2.3 2.2 .6 3.1-2.8-1.5-2.8 1.5 .6-3.1-2.3-2.2 3.1-.4z");
    public static readonly Icon Experience = new("M13.5 2.8L5 13.7h6l-1 7.5 8.7-11h-6.2z");
    public static readonly Icon Globe = new("O 12 12 9", "M3.2 12h17.6M12 3c2.8 2.5 4 5.5 4 9s-1.2 6.5-4 9c-2.8-2.5-4-5.5-4-9s1.2-6.5 4-9z");
    public static readonly Icon Chat = new("M5.5 4.5h13a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-6.7L7.2 20.5v-4H5.5a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2z",
        solid: "O 8.3 10.5 1.15 O 12 10.5 1.15 O 15.7 10.5 1.15");
    public static readonly Icon Smile = new("O 12 12 9", "M8 14a4.8 4.8 0 0 0 8 0", "O 9 9.7 1.2 O 15 9.7 1.2");
    public static readonly Icon Phone = new("R 6.3 2.7 11.4 18.6 2.6", "M10.5 18h3");
    public static readonly Icon Leave = new("M4.5 3.5h9.5v17H4.5z", "M17.5 8l4 4-4 4M11 12h10");
    public static readonly Icon Gamepad =
        new("M7 6.8h10a4.7 4.7 0 0 1 4.6 4l.6 4.3a2.7 2.7 0 0 1-4.8 2L15.5 15h-7l-1.9 2.1a2.7 2.7 0 0 1-4.8-2l.6-4.3a4.7 4.7 0 0 1 4.6-4z",
        "M8 9.3v3.6M6.2 11.1h3.6", "O 15.2 12.3 1.1 O 17.4 10 1.1");
    public static readonly Icon Camera =
        new("M4.5 7.5h3L9 5h6l1.5 2.5h3a1.5 1.5 0 0 1 1.5 1.5v9.5a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5V9a1.5 1.5 0 0 1 1.5-1.5z",
        "O 12 13.5 3.5");
    public static readonly Icon Photo = new("R 2.8 4.5 18.4 15 2.5", "M3.2 17l5.3-5.5 4 4 2.7-2.5 5.6 5", "O 15.8 9 1.5");
    public static readonly Icon Tripod = new("R 6 3 12 7.5 2 O 12 6.8 1.7", "M12 10.5v10M11.5 12.5L6.5 20.5M12.5 12.5L17.5 20.5");
    public static readonly Icon Video = new("R 2.8 5.5 18.4 13 2.5", solid: "M10 9l5.3 3-5.3 3z");
    public static readonly Icon Sound = new("M3.5 9.5h3.7L12 5.3v13.4l-4.8-4.2H3.5z", "M15.5 9.2a4 4 0 0 1 0 5.6M18.3 6.5a8 8 0 0 1 0 11");
    public static readonly Icon Mute = new("M3.5 9.5h3.7L12 5.3v13.4l-4.8-4.2H3.5z", "M16 9.5l5 5M21 9.5l-5 5");
    public static readonly Icon Radio = new("O 6.3 17.5 2.8 O 16.7 15.5 2.8", "M9.1 17.5V5.8l10.4-2.3v12");
    public static readonly Icon Clock = new("O 12 12 9", "M12 6.8V12.3l3.5 2");
    public static readonly Icon Stopwatch = new("O 12 13.5 7.7", "M12 9.5v4M9.7 2.8h4.6M12 3v2.8M18.3 6.2l1.3 1.3");
    public static readonly Icon Flag = new("R 5 3.8 15 9.6 .8", "M5 3.5v18",
        "M5 3.8h3.75v3.2H5zM12.5 3.8h3.75v3.2H12.5zM8.75 7h3.75v3.2H8.75zM16.25 7H20v3.2h-3.75zM5 10.2h3.75v3.2H5zM12.5 10.2h3.75v3.2H12.5z");
    public static readonly Icon Building = new("R 4.5 3.5 9.5 17 1 M14 9.5h5.5v11H14z", "M8 7.5h2.5M8 11.3h2.5M8 15.1h2.5M16.8 13.5v.1M16.8 17v.1");
    public static readonly Icon Shirt = new("M8.5 3.8L2.8 7.3l2.3 4.5 2.4-.8v9.5h9V11l2.4 .8 2.3-4.5-5.7-3.5c-.5 2-1.8 3-3.5 3s-3-1-3.5-3z");
    public static readonly Icon Helmet = new("M3.3 14.5a8.7 9 0 0 1 17.4-.5v5h-8.2l-2.5-3.5H3.7z", "M20.5 11.5h-7.3a2 2 0 0 0-1.7 3l.8 1");
}
