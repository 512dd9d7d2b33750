using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>On warm, dry days people lie on loungers and swim before the beach; before a festival's stage they sit on their rugs.</summary>
sealed class AtLeisure : CityPlace
{
    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        bool isNight = WorldPicture.Look.Stars > 0;
        if (!isNight) root.AddChild("Beach life").Add(new Groups(map, PortThings.Sunshade.Name));
        foreach (var rug in FestivalThings.Blankets) root.AddChild("Rugs").Add(new Groups(map, rug.Name));
    }

    /// <summary>Those of one square of ground are drawn together, and stand there while somebody is near.</summary>
    sealed class Groups(WorldMap map, string thing) : Component
    {
        const float Side = 40, Seen = 130, Every = 0.5f;

        readonly Dictionary<(int, int), (SceneObject Place, Vector3 Middle)> groups = [];

        protected override void OnStarted()
        {
            if (Scenes.Find<Scenery>() is not { Model.Copies: var copies }) return;
            foreach (var square in copies.Where(copy => copy.Model is PropKind kind && kind.Name == thing).GroupBy(copy => ((int)MathF.Floor(copy.Position.X / Side), (int)MathF.Floor(copy.Position.Z / Side))))
            {
                var place = Object.AddChild("Group");
                place.Position = square.First().Position;
                place.Active = false;
                Copy[] own = [.. square];
                place.Add(new Drawn(map, own, new(square.Key.GetHashCode())));
                groups[square.Key] = (place, place.Position);
            }
            if (groups.Count > 0) After(0, Look, every: Every);
        }

        void Look()
        {
            // Rain and snow send them home.
            bool isFine = Database.Instance.IsOpenPublic && WorldPicture.Wet < 0.1f && WorldPicture.Snow < 0.1f;
            foreach (var (place, middle) in groups.Values) place.Active = isFine && (ThisPlayer.Position is not { } eye || Vector3.Distance(eye, middle) < Seen);
        }
    }

    /// <summary>Its shape is made when it is first seen.</summary>
    sealed class Drawn(WorldMap map, Copy[] things, Random dice) : Component
    {
        protected override void OnStarted()
        {
            var shape = Prop.ShapeOf(pen =>
            {
                // A shape needs somebody.
                SeatedFigure.Draw(Kind(things[0]) == Rest.Rug ? Beside(pen, things[0], -0.3f, -0.3f, MathF.PI) : Beside(pen, things[0], 1, 0), Kind(things[0]), dice);
                foreach (var thing in things.Skip(1))
                    if (Kind(thing) == Rest.Rug) Party(pen, thing);
                    else
                    {
                        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                            if (dice.Next(5) < 2) SeatedFigure.Draw(Beside(pen, thing, side, 0), Rest.Lounger, dice);
                        if (dice.Next(3) == 0 && Water(thing.Position) is { } water) SeatedFigure.Draw(pen.Moved(water - Object.Position).Turned(6 * dice.NextSingle()), Rest.Water, dice);
                    }
            });
            Object.Add(new Visible { Shape = shape, Shadow = shape });
        }

        static Rest Kind(Copy thing) => thing.Model is PropKind { Name: var name } && name == PortThings.Sunshade.Name ? Rest.Lounger : Rest.Rug;

        /// <summary>One to three sit on a rug, towards the stage.</summary>
        void Party(PropPen pen, Copy rug)
        {
            int people = dice.Next(5) switch { 0 => 0, 1 => 1, 4 => 3, _ => 2 };
            for (int i = 0; i < people; i++) SeatedFigure.Draw(Beside(pen, rug, (i - (people - 1) / 2f) * 0.62f - 0.15f, -0.25f - 0.2f * dice.NextSingle(), MathF.PI + 0.5f * (dice.NextSingle() - 0.5f)), Rest.Rug, dice);
        }

        PropPen Beside(PropPen pen, Copy thing, float x, float z, float turn = 0)
        {
            var at = Vector3.Transform(new(x, 0, z), thing.Pose) - Object.Position;
            return pen.Moved(at).Turned(MathF.Atan2(thing.Pose.M31, thing.Pose.M33) + turn);
        }

        /// <summary>Where one can swim, straight out from a place on the sand.</summary>
        Vector3? Water(Vector3 from)
        {
            const float farthest = 70, deep = 9;
            for (float away = 6; away < farthest; away += 4)
                for (int way = 0; way < 8; way++)
                {
                    var along = new Vector2(MathF.Cos(way * MathF.PI / 4), MathF.Sin(way * MathF.PI / 4));
                    var at = new Vector2(from.X, from.Z) + along * away;
                    if (!map.Layout.IsWater(at) || !map.Layout.IsWater(at + along * 2 * deep)) continue;
                    at += along * deep * (0.8f + dice.NextSingle());
                    return new(at.X, WorldPlan.WaterLevel, at.Y);
                }
            return null;
        }
    }
}
