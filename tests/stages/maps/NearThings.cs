/*
 * Queues close views of small things in the ocean city. Beside and Drain work out their places
 * from a street and one of its junctions, while Bicycles and Lights search the scenery for a prop
 * and place the eye relative to it. The rest are fixed points, which do not follow if the map
 * changes.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What one meets face to face: parked cars, the kerb, trunks, a hedge, and the line where waves end.</summary>
sealed class NearThings : MapStage
{
    protected override string Scene => Constants.MultiplayerSceneDay;

    protected override void Look()
    {
        Beside("parked", "Museum Street", "Vine Avenue & Museum Street", 62, 3.2f, 1.6f, -4, 1);
        Beside("kerb", "Place Street", "Mercato Street & Place Street", 64, 4.2f, 1.2f, 3, 0);
        Beside("hedge", "Wheel Avenue", "Wheel Corner", 95, -1.5f, 1.3f, -3, 0.7f);
        View("bays", new(-790, 2.2f, -229), new(-793, 0, -236));
        Drain("Wheel Avenue", "Wheel Corner");
        Bicycles();
        Lights();
        View("waves", new(-500, 1.6f, -742), new(-545, -1.5f, -775));
    }

    void Bicycles()
    {
        var stand = Scenes.FindAll<Scenery>().Single().Model.Copies.First(copy => copy.Model is PropKind { Name: "bicycle stand" });
        var road = Map.NearestRoad(stand.Position)!.Value.Position;
        // Subtracting the direction to the road puts the eye about 4 m beyond the stand, so the
        // road lies behind the bicycles.
        View("bicycles", stand.Position - 4 * Vector3.Normalize(road - stand.Position) + new Vector3(1, 1.7f, 1), stand.Position + 0.4f * Vector3.UnitY);
    }

    /// <summary>From behind, as whoever walks past sees them, and from before.</summary>
    void Lights()
    {
        var post = Scenes.FindAll<Scenery>().Single().Model.Copies.First(copy => copy.Model is PropKind { Name: TrafficSignals.PropName });
        // Offsets are in the post's own frame, so both views hold however it is turned; the sign
        // of z chooses behind or before.
        Vector3 At(float x, float y, float z) => Vector3.Transform(new(x, y, z), post.Pose);
        View("light-behind", At(1.5f, 1.7f, 1.5f), At(0.1f, 1.8f, 0));
        View("light", At(1.1f, 1.7f, -1.7f), At(0.1f, 1.8f, 0));
    }

    /// <summary>Grates lie every 26 m.</summary>
    void Drain(string street, string node)
    {
        var strip = Map.Layout.Approaches.First(arm => arm.Node.Name == node && arm.Strip.Edge.Street == street).Strip;
        // Finds the last grate not past the middle. With a length of 100: floor(137 / 26) = 5,
        // then 5.5 * 26 - 100 = 43.
        float along = (MathF.Floor((strip.Length * 1.5f - 13) / 26) + 0.5f) * 26 - strip.Length;
        View("drain", Map.Layout.On(strip, along - 4, strip.HalfWidth - 2) + new Vector3(0, 1.3f, 0), Map.Layout.On(strip, along, strip.HalfWidth));
    }

    /// <summary>From a place to the right of the lane, looking ahead and aside.</summary>
    void Beside(string name, string street, string node, float before, float right, float tall, float aside, float low)
    {
        var arm = Map.Layout.Approaches.First(arm => arm.Node.Name == node && arm.Strip.Edge.Street == street);
        // Multiplying by Way keeps "right" on the driver's right in both directions.
        float side = arm.Strip.Lane(0, arm.Way) + right * arm.Way;
        var at = Map.Layout.On(arm.Strip, arm.Before(before), side);
        // With ahead (0, 0, 1), across is (1, 0, 0), so a negative aside looks towards -X.
        Vector3 ahead = new(arm.Forward.X, 0, arm.Forward.Y), across = new(ahead.Z, 0, -ahead.X);
        View(name, at + new Vector3(0, tall, 0), at + ahead * 7 + across * aside + new Vector3(0, low, 0));
    }
}
