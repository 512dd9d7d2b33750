/*
 * Draws what the features of the ocean city find in its data, sheet by sheet: town, missions,
 * pursuits, races, the parking race and the arena. Draw hands Sheet a name and a callback, and the
 * callback marks places on the PlanSheet it is given, often by asking a feature for them with
 * In(City). Later marks cover earlier ones, so the order within a callback matters. A colour has
 * its meaning only within one sheet, where Explain tells it. DrawNear adds two close-ups, the
 * second of another world than the city.
 */
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Where the features of the ocean city find their places.</summary>
sealed class Places : PlanStage
{
    /// <summary>
    /// Written as 0xRRGGBB without alpha; PlanSheet makes them opaque when it builds a brush.
    /// </summary>
    const int Red = 0xC8352B, Blue = 0x2563C9, Green = 0x2C8C46, Orange = 0xE58A1A, Violet = 0x7B3FA8, Teal = 0x12898C, Pink = 0xD84C92,
        Brown = 0x7A5230, Dark = 0x22262C;

    protected override void Draw()
    {
        Sheet("town", sheet =>
        {
            // Footpaths go first, so that the dots and arrows below stay visible where they meet a
            // path.
            foreach (var path in City.Footpaths) sheet.Line(path.Points, 0xC9A27A, 1);
            foreach (var place in City.Pickups) sheet.Dot(place, Green, 3);
            foreach (var place in City.Pumpkins) sheet.Dot(place, Orange, 3);
            foreach (var place in City.FreeBays) sheet.Arrow(place, Blue);
            foreach (var trap in City.SpeedTraps) { sheet.Arrow(trap.Line.Pose, Red, 13); sheet.Dot(trap.Interceptor.Position, Red, 3); }
            (string Kind, int Colour)[] kinds = [("Business", Violet), ("House", Pink), ("Valet", Teal), ("Dealer", Brown), ("CarWash", Dark),
                ("Border", Red), ("Snowman", Blue), ("ChristmasTree", Green), ("Start", Dark)];
            // Only the kinds listed above are drawn; a new kind of anchor needs an entry there.
            // The label keeps just the digits of the Id, so a House with the Id "house-12" reads
            // "House 12".
            foreach (var (kind, colour) in kinds)
                foreach (var place in City.Plan.Anchors.Where(place => place.Kind == kind)) {
                    sheet.Dot(City.PoseOf(place).Position, colour, 6); sheet.Say($"{kind} {string.Concat(place.Id.Where(char.IsDigit))}",
                    City.PoseOf(place).Position); }
            // Blue, Red, Green and Orange name the small marks here. Anchors share some of these
            // colours, but are told apart by their larger dots and their labels.
            foreach (var (colour, text) in ((int, string)[])[(Blue, "Bays that stay free"), (Red, "Speed traps and those who follow"), (Green, "Pickups"),
                (Orange, "Pumpkins"), (0xC9A27A, "Footpaths")]) sheet.Explain(colour, text);
        });
        Sheet("missions", sheet =>
        {
            foreach (var place in FindKeyPlace.In(City)) Fan(sheet, Orange, place.Start, place.Hidden);
            foreach (var place in TaxiPlace.In(City)) Fan(sheet, Blue, place.Start, place.Ends.Select(end => end.Stop));
            foreach (var place in PackagePlace.In(City)) Fan(sheet, Brown, place.Start, place.Yards);
            foreach (var place in FeedAnimalPlace.In(City)) Fan(sheet, Green, place.Start, place.Animals);
            foreach (var place in RescueFriendPlace.In(City)) Fan(sheet, Pink, place.Start, place.Ends.Select(end => end.Friend));
            // No fan here, as each start has just one line to reach. The label at the line gives
            // the run-up in whole metres.
            foreach (var place in SpeedPlace.In(City)) {
                sheet.Dot(place.Start.Position, Red, 6); sheet.Arrow(place.Line.Pose, Red, 15); sheet.Say($"{place.RunUp:0} m",
                place.Line.Pose.Position); }
            foreach (var (colour, text) in ((int, string)[])[(Orange, "Find the key"), (Blue, "Taxi"), (Brown, "Package"), (Green, "Feed animals"),
                (Pink, "Rescue a friend"), (Red, "Speed: start, line")]) sheet.Explain(colour, text);
        });
        Sheet("pursuits", sheet =>
        {
            int[] colours = [Red, Blue, Green];
            // Zip stops at the shorter side, so a fourth pursuit would go undrawn until a fourth
            // colour is added.
            foreach (var (place, colour) in PursuitPlace.In(City).Zip(colours))
            {
                Draw(sheet, place.Route, colour);
                sheet.Dot(place.Start.Position, colour, 7);
                // Any speed but 50 turns orange, which the legend reads as 80. A third speed needs
                // a colour and a legend line of its own.
                foreach (var zone in place.BrakeZones) sheet.Dot(zone.Zone.Pose.Position, zone.Speed == 50 ? Dark : Orange, 3);
                sheet.Explain(colour, $"Pursuit, {place.Route.Length:0} m");
            }
            sheet.Explain(Dark, "Brake to 50");
            sheet.Explain(Orange, "Brake to 80");
        });
        Sheet("races", sheet =>
        {
            // The city must have a race: the exclamation mark checks nothing at run time, and a
            // null would throw at race.Routes.
            var race = Quarv.StreetRace.In(City)!;
            foreach (var (route, colour) in race.Routes.Zip((int[])[Red, Orange]))
            {
                // A route holds checkpoints only, so the first starting spot is put before them to
                // show the way to the first one. The count in the legend leaves that spot out.
                sheet.Line(route.Select(place => place.Position).Prepend(race.Spots[0].Position), colour, 2);
                foreach (var place in route) sheet.Arrow(place, colour);
                sheet.Explain(colour, $"Street race, {route.Count} checkpoints");
            }
            foreach (var drift in DriftCourse.In(City)) {
                Draw(sheet, drift.Course, Violet); sheet.Dot(drift.Start.Position, Violet,
                6); sheet.Say($"drift {drift.Mission}, {drift.Course.Length:0} m", drift.Start.Position); }
            sheet.Explain(Violet, "Drift courses");
            var strip = DragStrip.In(City)!;
            sheet.Line([strip.First.Position, strip.Finish.Pose.Position], Teal, 6);
            sheet.Explain(Teal, "Drag strip");
            foreach (var drive in TrafficDrive.In(City)) {
                // Only the first spawn is marked, and a drive without spawns would throw here.
                Draw(sheet, drive.Course, Blue); sheet.Dot(drive.Spawns[0].Position, Blue, 6); sheet.Dot(drive.Finish.Pose.Position, Dark, 5); }
            sheet.Explain(Blue, "Traffic driving");
            var quest = Quarv.ChaseQuest.In(City)!;
            Draw(sheet, quest.Route, Green);
            // The dot has a fixed radius of 8 pixels; it tells where an area is, not how large it
            // is.
            foreach (var area in quest.Areas) sheet.Dot(area.Zone.Pose.Position, Green, 8);
            sheet.Explain(Green, "Chase quest");
            foreach (var area in Quarv.QuestArea.In(City)) sheet.Dot(area.Zone.Pose.Position, Pink, 8);
            sheet.Explain(Pink, "Quest areas");
        });
        DrawNear();
    }

    /// <summary>Pieces of the city, near enough to see each bay and each lane.</summary>
    void DrawNear()
    {
        Sheet("parking-race", sheet =>
        {
            // Each bay loses 0.3 m in width and length, 0.15 m on every side, so that bays which
            // touch still show as separate boxes. Taken ones are grey, free ones white.
            foreach (var bay in City.ParkingBays)
                sheet.Area(new Zone(bay.Pose, bay.Size.X - 0.3f, bay.Size.Y - 0.3f), bay.Taken ? 0x8A8A8A : 0xFFFFFF);
            foreach (var (half, colour) in ParkingRace.In(City).Zip((int[])[Red, Blue]))
            {
                // Stops are numbered from 0 in the order in which the half lists them.
                foreach (var (stop, i) in half.Stops.Select((stop, i) => (stop, i))) {
                    sheet.Dot(stop.Pose.Position, colour, 8); sheet.Say($"{i} {stop.Kind}", stop.Pose.Position); }
                sheet.Arrow(half.Start, colour, 30);
                sheet.Arrow(half.Arrival, colour, 16);
            }
            sheet.Explain(Red, "Half A");
            sheet.Explain(Blue, "Half B");
        }, new(new(-850, -310), new(-570, -170)));
        // The arena lies in a world of its own. It is passed to Sheet as well, or the streets of
        // the city would be drawn beneath these marks.
        var sea = Lay(ArenaPlan.Create());
        Sheet("arena", sheet =>
        {
            var arena = Quarv.Arena.In(sea)!;
            // The last radius becomes a square with sides of twice its length, the box around the
            // circle. Identity leaves it unturned.
            foreach (var centre in arena.Centres)
                sheet.Area(new Zone(Pose.Identity with { Position = centre }, 2 * Quarv.Arena.Radii[^1], 2 * Quarv.Arena.Radii[^1]), Violet);
            foreach (var place in arena.Slots) sheet.Arrow(place, Red, 24);
            foreach (var place in arena.Spawns) sheet.Arrow(place, Blue, 24);
            foreach (var (colour, text) in ((int, string)[])[(Violet, "Zones of the last round"), (Red, "Slots"), (Blue, "Spawns")])
                sheet.Explain(colour, text);
        }, new(new(-80), new(80)), sea);
    }

    /// <summary>
    /// The line shows where a course runs, and the arrows on it show which way it is driven.
    /// </summary>
    static void Draw(PlanSheet sheet, Course course, int colour)
    {
        sheet.Line(course.Line, colour, 2);
        foreach (var place in course.Every(120)) sheet.Arrow(place, colour, 7);
    }

    /// <summary>A start, and all that may follow from it.</summary>
    static void Fan(PlanSheet sheet, int colour, Pose start, IEnumerable<Pose> ends)
    {
        // Without ends only the dot of the start remains. That dot comes last, to cover the point
        // where all the lines meet.
        foreach (var end in ends)
        {
            sheet.Line([start.Position, end.Position], colour, 0.8f);
            sheet.Dot(end.Position, colour, 3);
        }
        sheet.Dot(start.Position, colour, 7);
    }
}
