namespace Quarv.Content;

/// <summary>The hand-set places of the old town, most of them on squares and along the quays.</summary>
public static class EldergatePlaces
{
    public static Place[] Anchors() =>
    [
        new("Cathedral", "", new(-160, 142), 0),
        new("Castle", "", new(480, 420), 0),
        new("Fountain", "", new(-160, -430)), new("Fountain", "", new(-160, 80)),
        new("Crane", "", new(-330, -458), 0), new("Crane", "", new(-390, -458), 0), new("Crane", "", new(-560, -458), 0),
        new("Crane", "", new(418, -600), 90), new("Crane", "", new(418, -700), 90),
        new("Ship", "", new(-350, -500), 90),
        new("Ship", "", new(365, -650), 0),
        new("Gasometer", "", new(975, -620)), new("Gasometer", "", new(975, -690)),

        new("Chimney", "", new(648, -600)), new("Chimney", "", new(764, -605)), new("Chimney", "", new(880, -735)),

        new("Valet", "valet", new(-110, -452), 90),
        new("Dealer", "dealer", new(150, -452), 90),
        new("CarWash", "wash", new(-760, -452), 90),
        new("Valet", "valet-port", new(453, -560), 0),
        new("Dealer", "dealer-port", new(453, -745), 0),
        new("ChristmasTree", "tree", new(-215, 105)),
        new("Start", "quay", new(-220, -452), 90),
        new("Start", "minster", new(-190, 80), 0),
        new("Start", "castle", new(480, 384), 0),
        new("Start", "port", new(600, -812), 90),
    ];
}
