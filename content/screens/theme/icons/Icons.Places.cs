using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Glass = new("M4 4.5h16l-8 8.5z", "M12 13v7M8 20.3h8M15 4.5l3-2.5");
    public static readonly Icon Cup = new("M4 9h12v5.5a5 5 0 0 1-5 5H9a5 5 0 0 1-5-5z",
        "M16 10.5h1.8a2.6 2.6 0 0 1 0 5.2H16M8 6.5c-1-1.2 1-1.8 0-3.2M12 6.5c-1-1.2 1-1.8 0-3.2");
    public static readonly Icon Burger = new("M3.8 10.5a8.2 6 0 0 1 16.4 0z M4.3 16.8h15.4v.7a2.8 2.8 0 0 1-2.8 2.8H7.1a2.8 2.8 0 0 1-2.8-2.8z",
        "M3 13.7c2 1.6 3.5-1.2 5.5 0s3.5 1.4 5.5 0 4-1.3 7 0", "O 9 8 .8 O 12.5 7 .8 O 15.5 8.4 .8");
    public static readonly Icon Market = new("M4.5 4h15l2 5.5a2.4 2.4 0 0 1-4.8 0 2.4 2.4 0 0 1-4.7 0 2.4 2.4 0 0 1-4.7 0 2.4 2.4 0 0 1-4.8 0z",
        "M4.8 12.2v8h14.4v-8M9.5 20v-4.7h5V20");
    public static readonly Icon Wheat =
        new("M12 3c2 1.8 2 4 0 5.8-2-1.8-2-4 0-5.8z M12 13c0-3 2-4.8 5-4.8 0 3-2 4.8-5 4.8z M12 13c0-3-2-4.8-5-4.8 0 3 2 4.8 5 4.8z M12 18.3c0-3 2-4.8 5-4.8 0 3-2 4.8-5 4.8z M12 18.3c0-3-2-4.8-5-4.8 0 3 2 4.8 5 4.8z", "M12 9v12.5");

    public static readonly Icon CarWash = new("M3.5 18.5v-3.6l2.6-4.4h11.8l2.6 4.4v3.6z", "M7.5 3v3M12 2.5v4M16.5 3v3M6 14.6h12", "O 7.5 18.3 1.9 O 16.5 18.3 1.9");

    /// <summary>Stand for cars on a map, seen from above.</summary>
    public static readonly Icon MapArrow = new(solid: "M12 2.2L20.3 20.6 12 16.4 3.7 20.6z");
    public static readonly Icon MapPin = new(solid: "M12 1.5a7.6 7.6 0 0 1 7.6 7.6c0 5-5 9.2-7.6 13.4-2.6-4.2-7.6-8.4-7.6-13.4A7.6 7.6 0 0 1 12 1.5z");
}
