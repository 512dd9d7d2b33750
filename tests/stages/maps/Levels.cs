/*
 * Draws plan sheets that lay several levels over each other, one colour to each. Draw names the
 * sheets and their levels, and Series fetches each level from City and marks its course, start,
 * rings and stops. The driving school has its own sheet, drawn from the tutorial's steps and their
 * zones.
 */
namespace Quarv.Stages;

/// <summary>Levels of the ocean city on its plan: where they lead, where their rings and stops stand.</summary>
sealed class Levels : PlanStage
{
    /// <summary>
    /// Zip ends with the shorter list, so a ninth level or tutorial step would silently stay off
    /// its sheet; parking already uses all eight.
    /// </summary>
    static readonly int[] colours = [0xC0392B, 0x2E6BD8, 0x2F9A4A, 0xE08A1E, 0x8E44AD, 0x16808A, 0x9A6A2A, 0xD8478A];

    protected override void Draw()
    {
        Series("parking", "pa2", "pa10", "pa16", "pa18", "pa22", "pa25", "pa29", "pa30");
        Series("time-attack", "ta1", "ta8", "ta15", "ta25", "ta35", "ta50");
        Series("races", "rl1", "rl3", "rl6", "rl8");
        Series("city-day", "cd1", "cd6", "cd12", "cd18", "cd25");
        Series("city-night", "cn1", "cn8", "cn15", "cn22", "cn30");
        Sheet("driving-school", sheet =>
        {
            foreach (var (step, colour) in City.Tutorial!.Zip(colours))
            {
                sheet.Arrow(step.Start, colour, 16);
                foreach (var (zone, pose) in step.Zones)
                {
                    sheet.Dot(pose.Position, colour, 5);
                    sheet.Say(zone.ToString(), pose.Position);
                }
            }
        }, new(new(380, -520), new(880, 0)));
    }

    void Series(string name, params string[] ids) => Sheet(name, sheet =>
    {
        foreach (var (id, colour) in ids.Zip(colours))
        {
            var places = City.Level(id)!;
            sheet.Line(places.Course.Line, colour, 2);
            sheet.Arrow(places.Start, colour, 16);
            foreach (var ring in places.Rings) sheet.Arrow(ring, colour, 8);
            foreach (var stop in places.Stops) sheet.Dot(stop.Car.Position, colour, 5);
            sheet.Say(id, places.Start.Position);
            // Zero times are left out: 812.4 m, 60 s and a gain of 5 end in "812 m, 60 s + 5".
            sheet.Explain(colour, $"{id}, {places.Course.Length:0} m{(places.Time > 0 ? $", {places.Time} s" : "")}{(places.TimeGain > 0 ? $" + {places.TimeGain}" : "")}");
        }
    });
}
