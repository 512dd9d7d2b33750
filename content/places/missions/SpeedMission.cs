using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>A line across the motorway that one has to cross at a speed which his car just reaches.</summary>
sealed class SpeedMission() : MissionKind(DriverMissionType.Speed, Icons.Stopwatch, 0xFF5C8A, 10, 11)
{
    const float Radius = 4, High = 7;

    static readonly Dictionary<int, Pixels> signs = [];
    static readonly Lazy<Shape> line = new(() => Solids.Box(new(0, 0.03f, 0), new(1, 0.04f, 1.2f), 0.01f).ToShape(LevelShapes.Solid));

    static readonly (string Offer, string Done)[] bets =
    [
        ("\"My brother says nobody crosses that line as fast as he does. Show him.\"", "He says his watch was wrong. It was not."),
        ("\"I have built the speed trap myself. It has never seen anybody quick.\"", "It blinks! It has never blinked before."),
        ("\"The wind is behind you, the road is straight. What are you waiting for?\"", "I felt that one in my hat."),
    ];

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => SpeedPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, Radius), end = Hidden(root, "End"), place = end.AddChild("Line");
        BoxCollider across = new() { Size = new(12, 4, 2), Center = new(0, 2, 0), Trigger = true };
        place.Add(across);
        var judge = place.Add(new SpeedMissionTriggerController());
        var mark = place.AddChild("Mark");
        mark.Add(new Visible { Shape = line.Value, Finishes = LevelShapes.Light(Colour), Glass = true, Mirrors = false });
        var sign = place.AddChild("Sign", new(0, High, 0)).Add(new Sprite { Size = new(6.4f, 3.2f) });
        MissionMarks.Light(place, Colour, 40, 120);
        DriverMission mission = null!;
        int turn = index;
        mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end), targets = [place], Suits = () => Ask(mission) });
        mission.Placed += () =>
        {
            var width = ((SpeedPlace)mission.place!).Line.Width;
            (across.Size, mark.LocalPose) = (new(width, 4, 2), new(default, Quaternion.Identity, new(width, 1, 1)));
            turn++;
        };
        return mission;

        bool Ask(DriverMission mission)
        {
            if (!judge.Draw()) return false;
            var (offer, done) = bets[turn % bets.Length];
            mission.texts = new("The speed line", offer, done, $"Cross the line on {StreetAt(mission.place!.Targets[0])} at {judge.speed} km/h or more");
            sign.Picture = SignOf(judge.speed);
            return true;
        }
    }

    static Pixels SignOf(int speed) => signs.TryGetValue(speed, out var known) ? known : signs[speed] = Pixels.Paint(512, 256, canvas =>
    {
        canvas.DrawRoundRect(8, 8, 496, 240, 44, 44, Ink.Brush(Ink.Rgb(0x10182C).WithAlpha(225)));
        canvas.DrawRoundRect(14, 14, 484, 228, 38, 38, Ink.Pen(Ink.Rgb(0xFF5C8A), 10));
        using SKFont font = new(Fonts.For(Face.Headline, '0'), 170);
        canvas.DrawText($"{speed}", 256, 190, SKTextAlign.Center, font, Ink.Brush(SKColors.White));
    });
}
