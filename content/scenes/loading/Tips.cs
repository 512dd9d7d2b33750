namespace Quarv.Content;

/// <summary>What there is to read while a scene loads.</summary>
static class Tips
{
    public static readonly string[] All =
    [
        "Brake before the bend, not in it: a turned wheel can do only one of the two.",
        "A flashing amber light at night means: slow down and look.",
        "Press C to look at your car from another side.",
        "Hold the handbrake for a moment to bring the rear around.",
        "Cash comes from missions. Gold is rarer: keep it for what cash cannot buy.",
        "The shortest way on the map is not always the fastest one.",
        "Rain makes brake paths longer. Leave twice the distance.",
        "Your tyres hold best on dry asphalt, and least on snow.",
        "The small arrow on the map shows where your next mission begins.",
        "Friends who are online have a green dot. Ask them for a ride.",
        "A softer suspension rides well over kerbs, a harder one through fast bends.",
        "You can leave your car and walk. It waits where you parked it.",
    ];
}
