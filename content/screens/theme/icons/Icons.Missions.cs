using Quarv.Engine;

namespace Quarv.Content;

public static partial class Icons
{
    public static readonly Icon Key = new("O 7.8 16.2 4.6", "M11.2 12.8L20.3 3.7M16.2 7.8l3 3M13.6 10.4l2 2", "O 6.9 17.1 1.2");
    public static readonly Icon Taxi = new("M4 12.5l2-5.3h12l2 5.3v6.3H4z", "M9.3 7V4.2h5.4V7M4 12.5h16M6.3 18.8v1.9M17.7 18.8v1.9",
        "O 7.5 15.6 1.1 O 16.5 15.6 1.1");
    public static readonly Icon Parcel = new("M12 2.9l8 4.2v9.8l-8 4.2-8-4.2V7.1z", "M4 7.1l8 4.2 8-4.2M12 11.3v9.8M8 5l8 4.2");
    public static readonly Icon Cow = new("M7.5 7.5h9l-1 9.3a3.5 3.2 0 0 1-7 0z", "M7.5 7.5C4.5 8 3 6.8 2.5 4.5M16.5 7.5c3 .5 4.5-.7 5-3M8.3 14h7.4",
        "O 10 11 .9 O 14 11 .9 O 10.8 16.6 .7 O 13.2 16.6 .7");
}
