namespace Quarv.Content;

static class MetroShops
{
    public static readonly string[] Neons = ["CINEMA", "KARAOKE", "RAMEN", "ARCADE", "SKY BAR", "OPEN 24 H", "WINE BAR", "BISTRO", "SAKE", "DANCE", "PIXEL PALACE", "NIGHT TEA"];

    public static readonly string[] Names =
    [
        "ATRIUM ART", "Nine to Noodles", "PIXEL & SON", "Lift Coffee", "KIOSK 24", "The Umbrella", "SUSHI LINE", "Mono Shoes",
        "CITY SOAP", "Late Edition", "GLASS BAR", "Express Keys", "FRAMES & CO", "Blue Hour", "TAILOR 4.0", "Mirror Mirror",
        "RAMEN YARD", "Paper Crane", "GALLERY 9", "Bao Bao", "OPTICS", "Ticket Office", "BIKE DOCTOR", "Sky Salad",
        "VINYL ROOM", "Rooftop Toys", "MAPS & GLOBES", "Corner Oven", "PHONE CARE", "Night Owl", "FLOWER LIFT", "Slow Bread",
    ];
}
