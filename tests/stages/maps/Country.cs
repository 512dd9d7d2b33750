/*
 * Takes views of the valley from fixed spots, in several scenes. ValleyStage sets a usual scene
 * and offers two ways to place the eye: From takes map coordinates and heights above the ground,
 * Drive takes a street and a distance along it, and both end in View. The stages below it list
 * their views in Look. VillageMorning and PassNight inherit such a list and change the scene
 * alone, so a view added to Village or Pass shows up there too.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>The valley from the ground and from the air.</summary>
abstract class ValleyStage : MapStage
{
    protected override string Scene => Constants.CountryCityOpenWorldDay;

    protected void From(string name, float x, float z, float above, float toX, float toZ, float up = 0) =>
        View(name, Map.OnGround(new(x, z)) + above * Vector3.UnitY, Map.OnGround(new(toX, toZ)) + up * Vector3.UnitY);

    /// <summary>As a driver sees it, so many metres along a street from one of its junctions.</summary>
    /// <param name="ahead">Metres to the player's own car, if it is to be seen.</param>
    protected void Drive(string name, string street, float along, float tall = 1.6f, int way = 1, float ahead = 0)
    {
        var strips = Map.Layout.Strips.Where(strip => strip.Edge.Street == street).ToList();
        float rest = along;
        // Taking each length off in turn finds the strip that holds the distance: with strips of
        // 100 and 50 metres and along = 120, rest goes to 20 and then to -30, and the second strip
        // is chosen. The test changes rest, so it must run once per strip and in order. First
        // throws if along reaches the end of the street.
        var strip = strips.First(strip => (rest -= strip.Length) < 0);
        // Adding the length back gives the place within the strip, in that example -30 + 50 = 20.
        // The gaze goes 22 metres on but stops at the strip's end, so near a junction the point
        // looked at comes closer.
        float at = rest + strip.Length, to = Math.Clamp(at + way * 22, 0, strip.Length);
        View(name, Map.Layout.On(strip, at, way * strip.Lane(0, 1)) + tall * Vector3.UnitY, Map.Layout.On(strip, to, way * strip.Lane(0, 1)) + (tall - 0.3f) * Vector3.UnitY,
            car: ahead > 0 ? Map.Layout.PoseOn(strip, at + way * ahead, way * strip.Lane(0, 1)) : null);
    }
}

class Village : ValleyStage
{
    protected override void Look()
    {
        Drive("street", "Church Street", 40);
        From("square", 22, 52, 2.4f, 70, 50, 2);
        From("church", -20, 16, 2, -70, 72, 14);
        From("edge", -320, -40, 3, -100, 40, 8);
        From("roofs", -190, -200, 34, 40, 40);
    }
}

sealed class VillageMorning : Village
{
    protected override string Scene => Constants.CountryCity;
}

class Pass : ValleyStage
{
    protected override void Look()
    {
        Drive("foot", "Lower Pass", 60);
        Drive("bend", "Upper Pass", 150);
        From("above", 760, 420, 90, 950, 690);
        From("top", 1056, 745, 4, 0, 0);
    }
}

sealed class PassNight : Pass
{
    protected override string Scene => Constants.MountainTrackSummer06;
}

sealed class Festival : ValleyStage
{
    protected override string Scene => Constants.FestivalNight;

    protected override void Look()
    {
        // Because ahead is above zero, the player's car is put 9 metres in front of the eye.
        Drive("way-in", "Festival Road", 34, 2.4f, ahead: 9);
        From("stage", 1240.3f, -1136.1f, 3.9f, 1240, -1152, 5.3f);
        From("drummer", 1237.7f, -1150.7f, 4.5f, 1236.4f, -1154.4f, 3.5f);
        From("tents", 1106, -898, 2, 1270, -1100, 4);
        From("air", 1270, -700, 70, 1270, -1080);
    }
}

sealed class ForestTrack : ValleyStage
{
    protected override string Scene => Constants.OffroadTrack_01;

    protected override void Look()
    {
        Drive("track", "Forest Track", 240);
        Drive("deep", "Wolf Run", 90);
        From("air", -700, 520, 60, -700, 1000);
    }
}

sealed class HighTrack : ValleyStage
{
    protected override string Scene => Constants.OffroadTrack_02;

    protected override void Look()
    {
        Drive("track", "High Track", 120);
        Drive("drop", "High Track", 900);
        From("country", 1290, 770, 8, 0, -200);
    }
}

sealed class Lake : ValleyStage
{
    protected override void Look()
    {
        From("beach", -640, 60, 3, -760, 100, 0);
        From("reeds", -676, 74, 1.7f, -700, 110, 0);
        Drive("bridge", "Old Bridge", 20);
        Drive("bridgehead", "Old Bridge", 68);
        From("air", -520, -420, 120, -1050, 150);
    }
}

sealed class CountryAir : ValleyStage
{
    protected override void Look()
    {
        From("south", 0, -1400, 260, 100, 200);
        From("north", 500, 1300, 240, -100, -300);
        From("fields", 60, -900, 40, 500, -500);
        From("headland", 290, -676, 1.7f, 340, -655, 0.8f);
    }
}
