namespace Quarv.Content;

static class OceanShops
{
    public static readonly string[] Names =
    [
        "PANETTERIA LUME", "Café Marisol", "NORTE BOOKS", "Harbour Deli", "OPTICA VELA", "Flores Ana", "EDICOLA 21", "La Barca",
        "PHARMACY", "Forno Blu", "CASA VERDE", "Moda Lira", "MERCATO", "Sol & Sal", "BICI PORTO", "Atelier 9",
        "VIAJES AZUL", "Trattoria Remo", "SURF SHACK", "Vino e Pane", "KIOSK", "Bar Central", "ZAPATOS RIO", "Nuvola Spa",
        "FOTO LUX", "El Faro", "TEA HOUSE", "Perla Gems", "DISCO VOLTA", "Old Anchor", "RAMEN ICHI", "Piccola Posta",
        "CINEMA ODEON", "Bloom", "AUTO VITO", "Mirador", "RECORDS 45", "Salon Iris", "TOY BOX", "Pesce Vivo",
    ];
}
