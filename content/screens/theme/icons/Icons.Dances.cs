using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Wave = Dancer("M12 14l-2 7M12 14l2 7M12 8.5l-4 4M12 8.5l4.5-1L18 3M21 3.6l.8 2");
    public static readonly Icon Victory = Dancer("M12 14l-3.5 7M12 14l3.5 7M12 8.5L7.5 6.8 6 2.5M12 8.5l4.5-1.7L18 2.5");
    public static readonly Icon Salute = Dancer("M12 14l-1.4 7M12 14l1.4 7M12 8.5l-2.6 5M12 8.5h5l-2.6-4");
    public static readonly Icon FingerGuns = Dancer("M12 14l-3 7M12 14l3 7M12 8.5l-3.5 3.3L4 9.5V7.6M12 8.5l3.5 3.3L20 9.5V7.6");
    public static readonly Icon Jazz = Dancer("M12 14l-3.2 3.2L13 21M12 14l3.4 7M12 8.5L7 10 4 5.8M12 8.5l5 1.5 3-4.2");
    public static readonly Icon Boxing = Dancer("M12 14l-4 7M12 14l3.6 3 .4 4M12 8.5h6M12 8.5l-4 2.6L9 7", "O 19.6 8.5 1.9 O 8.9 6.6 1.7");
    public static readonly Icon House = Dancer("M12 14l-4 2.4L8.6 21M12 14l5 1.6 2.6 4M12 8.5l-4.2 1 .4 4M12 8.5l4.2 1-.4 4");
    public static readonly Icon Locking = Dancer("M12 14l-3.6 3V21M12 14l3.6 3V21M12 8.5L18.5 4M12 8.5L8.2 11 5 14.5");
    public static readonly Icon Silly = Dancer("M12 14v7M12 14l5 1-.6 4M12 8.5L7.6 7.6V3M12 8.5l4.4 1v4.2");
    public static readonly Icon Snake =
        new(line: "M12 7.5c-4 2.2 4 4.3 0 6.5l-2.6 7M12 14l3.4 7M11.4 8.6L7 6.4 4 8.4M11.6 8.6l4.6 2 3.4-2", solid: "O 13 4 2.3");
    public static readonly Icon BeachParty = Dancer("M12 14l-3.5 3 .8 4M12 14l2.5 7M12 8.5l-3.8 2.3 5.6 1.4M12 8.5l3.8 2.3-5.6 1.4");
    public static readonly Icon Trolley =
        new(line: "M8 7.5V14l-3 7M8 14l3.4 3 .4 4M8 8.8l5.4 2.4M13 9.2l1.4 1.6h6.4l-1.2 5H15l-1-5", solid: "O 8 4 2.3 O 15.6 19 1.3 O 19.2 19 1.3");
    public static readonly Icon BodyRoll =
        new(line: "M13.4 7.5c-5 2.4 2.6 4.4-1.8 6.8l-1.8 6.7M11.6 14.3l4 6.7M12.6 8.3L7.8 7.6 10 3.6M13.4 8.3l4.8-.7L16 3.6", solid: "O 13 4 2.3");

    static Icon Dancer(string limbs, string more = "") => new(line: "M12 7.5V14" + limbs, solid: "O 12 4 2.3 " + more);
}
