using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>On dry days people sit before cafés, lie on loungers and swim before the beach; before a festival's stage they have settled on their rugs.</summary>
sealed class AtLeisure : CityPlace
{
    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        Guests guests = new(map);
        root.AddChild("At leisure").Add(new Groups(new()
        {
            [StreetThings.Cafe.Name] = (guests.AtTable, 75),
            [PortThings.Sunshade.Name] = (guests.OnBeach, 120),
        }));
        // Farther out heads are no more than dots.
        root.AddChild("Swimmers").Add(new Groups(new() { [PortThings.Sunshade.Name] = (guests.InWater, 65) }));
        var rugs = FestivalThings.Blankets.ToDictionary(rug => rug.Name, _ => ((Func<Copy, Random, IEnumerable<Sitter>>)guests.OnRug, 130f));
        rugs[FestivalThings.Tents[0].Name] = (guests.AtTent, 60);
        rugs[FestivalThings.Flag.Name] = (guests.OnTheWay, 90);
        root.AddChild("Rugs").Add(new Groups(rugs));
    }

    static Quaternion TurnOf(Copy thing) => Euler.ToRotation(new(0, MathF.Atan2(thing.Pose.M31, thing.Pose.M33) * 180 / MathF.PI, 0));

    /// <summary>They come when the player does, and do the same each time.</summary>
    /// <param name="who">For each kind of thing: who is there, and how far one sees them.</param>
    sealed class Groups(Dictionary<string, (Func<Copy, Random, IEnumerable<Sitter>> Who, float Seen)> who) : Component
    {
        const float Side = 40, Every = 0.4f, Close = 32, Leaves = 15;

        readonly Dictionary<(int X, int Z), (Copy Thing, string Kind)[]> squares = [];
        readonly Dictionary<Vector3, Company?> here = [];
        readonly float farthest = who.Values.Max(kind => kind.Seen);

        protected override void OnStarted()
        {
            if (Scenes.Find<Scenery>() is not { Model.Copies: var copies }) return;
            foreach (var square in copies.Select(copy => (copy, Kind: (copy.Model as PropKind)?.Name ?? "")).Where(thing => who.ContainsKey(thing.Kind)).GroupBy(thing => SquareOf(thing.copy.Position)))
                squares[square.Key] = [.. square];
            if (squares.Count > 0) After(0, Look, every: Every);
        }

        static (int X, int Z) SquareOf(Vector3 place) => ((int)MathF.Floor(place.X / Side), (int)MathF.Floor(place.Z / Side));

        void Look()
        {
            // Rain and snow send them home.
            bool isFine = Database.Instance.IsOpenPublic && WorldPicture.Wet < 0.1f && WorldPicture.Snow < 0.1f;
            var eye = ThisPlayer.Position ?? default;
            float share = WorldPicture.Quality < 2 ? 0.55f : 1;
            foreach (var (at, company) in here.ToArray())
                if (!isFine || Away(at, eye) > share * farthest + Leaves)
                {
                    company?.Object.Destroy();
                    here.Remove(at);
                }
                else company?.IsClose = Away(at, eye) < share * Close;
            if (!isFine) return;
            var (x, z) = SquareOf(eye);
            int reach = (int)MathF.Ceiling(farthest / Side);
            for (int i = x - reach; i <= x + reach; i++)
                for (int k = z - reach; k <= z + reach; k++)
                    foreach (var (thing, kind) in squares.GetValueOrDefault((i, k), []))
                        if (Away(thing.Position, eye) < share * who[kind].Seen && !here.ContainsKey(thing.Position)) here[thing.Position] = Come(thing, who[kind]);
        }

        static float Away(Vector3 place, Vector3 eye) => new Vector2(place.X - eye.X, place.Z - eye.Z).Length();

        /// <summary>Some places are free.</summary>
        Company? Come(Copy thing, (Func<Copy, Random, IEnumerable<Sitter>> Who, float Seen) kind)
        {
            Sitter[] people = [.. kind.Who(thing, new((int)thing.Position.X * 7919 + (int)thing.Position.Z))];
            if (people.Length == 0) return null;
            var place = Object.AddChild("Company");
            (place.Position, place.Rotation) = (thing.Position, TurnOf(thing));
            return place.Add(new Company(people, kind.Seen));
        }
    }

    /// <summary>Who sits where, as the thing stands.</summary>
    sealed class Guests(WorldMap map)
    {
        static readonly PersonModel[] onRugs =
        [
            PersonModel.Like("man_1", new() { Tucked = true, Hair = Hair.Swept }), PersonModel.Like("woman_5", new() { Tucked = true, Hair = Hair.Bob, Cut = Cut.Buttons }), PersonModel.Like("man_2", new() { Tucked = true, Hair = Hair.Short, Beard = Beard.Full }),
            PersonModel.Like("woman_2", new() { Tucked = true, Hair = Hair.Curls, Top = Top.Hooded, Cut = Cut.Hood }), PersonModel.Like("man_7", new() { Tucked = true, Hair = Hair.Swept, Bottom = Bottom.Shorts }),
            PersonModel.Like("woman_1", new() { Tucked = true, Hair = Hair.Long, Top = Top.Sweater }), PersonModel.Like("man_3", new() { Tucked = true, Hair = Hair.Buzz, Top = Top.Hooded, Cut = Cut.Hood }), PersonModel.Like("woman_3", new() { Hair = Hair.Bun, Top = Top.Bomber, Cut = Cut.Zip }),
        ],
        onBeach =
        [
            PersonModel.Like("man_7", new() { Hair = Hair.Swept, Top = Top.None, Bottom = Bottom.Shorts, Shoes = Shoes.None, Glasses = Glasses.Dark }), PersonModel.Like("woman_1", new() { Hair = Hair.Long, Top = Top.Tank, Bottom = Bottom.Shorts, Shoes = Shoes.None }),
            PersonModel.Like("man_2", new() { Hair = Hair.Short, Top = Top.None, Bottom = Bottom.Shorts, Shoes = Shoes.None }), PersonModel.Like("woman_2", new() { Hair = Hair.Curls, Top = Top.Tank, Bottom = Bottom.Shorts, Shoes = Shoes.None, Hat = Hat.Sun }),
        ],
        atTables = [.. Content.Guests.All.Where(guest => guest.Outfit.Carried == Carried.Cup).Select(guest => new PersonModel(guest)), PersonModel.Like("woman_1", new() { Hair = Hair.Bun, Carried = Carried.Cup })];

        static readonly string[] dances = ["victory", "waving", "victory", "bodyHiphop"];

        static Sitter One(PersonModel who, Random dice, Func<float, float, Stance> does, Vector3 place, float heading, bool isBare = false)
        {
            float character = 9 * dice.NextSingle();
            return new(who, Draw(), time => does(time + character, character), place, heading) { Draw = Draw };

            Palette Draw()
            {
                var colours = Cast.Other(who.Person.Colours, dice);
                return isBare ? StreetClothes.ForBeach(colours, dice) : colours;
            }
        }

        /// <summary>One to three, towards the stage; some dance in a row beside it, where nobody stands behind one who sits.</summary>
        public IEnumerable<Sitter> OnRug(Copy rug, Random dice)
        {
            int people = dice.Next(7) switch { 0 => 0, 1 => 1, 5 or 6 => 3, _ => 2 }, first = dice.Next(onRugs.Length), way = dice.Next(RestMoves.OnRug.Length);
            for (int i = 0; i < people; i++)
            {
                float across = (i - (people - 1) / 2f) * 0.66f - 0.12f, turn = 180 + 30 * (dice.NextSingle() - 0.5f) - 14 * (i - (people - 1) / 2f);
                yield return One(onRugs[(first + i * 3) % onRugs.Length], dice, RestMoves.OnRug[(way + i * 2) % RestMoves.OnRug.Length], new(across, 0.02f, -0.28f - 0.2f * dice.NextSingle()), turn);
            }
            int dancers = dice.Next(8) switch { 0 or 1 => 1, 2 or 3 => 2, 4 => 3, _ => 0 };
            for (int i = 0; i < dancers; i++)
            {
                var (seconds, dance) = Dances.All[dances[dice.Next(dances.Length)]];
                yield return One(onRugs[(first + 5 + i * 2) % onRugs.Length], dice, (time, _) => dance(time % seconds), new(1.8f + 0.75f * i, 0, 0.1f - 0.2f * (i % 2)), 180 + 50 * (dice.NextSingle() - 0.5f));
            }
        }

        /// <summary>Before its open side, in a half circle.</summary>
        public IEnumerable<Sitter> AtTent(Copy tent, Random dice)
        {
            int people = dice.Next(5) switch { < 2 => 0, 4 => 3, _ => 2 }, first = dice.Next(onRugs.Length), way = dice.Next(RestMoves.OnRug.Length);
            for (int i = 0; i < people; i++)
            {
                float turn = (i - (people - 1) / 2f) * 60 + 20 * (dice.NextSingle() - 0.5f);
                var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
                // They look at each other.
                yield return One(onRugs[(first + i * 3) % onRugs.Length], dice, RestMoves.OnRug[(way + i) % RestMoves.OnRug.Length], new(1.1f * sin, 0, -FestivalThings.RoundDeep - 2.6f + 1.1f * cos), 180 + turn);
            }
        }

        /// <summary>Friends who have met at the way in.</summary>
        public IEnumerable<Sitter> OnTheWay(Copy thing, Random dice)
        {
            int people = dice.Next(4) switch { 0 => 0, 1 => 2, 2 => 3, _ => 4 }, first = dice.Next(onRugs.Length);
            float from = 6 * dice.NextSingle();
            for (int i = 0; i < people; i++)
            {
                float turn = from + i * MathF.Tau / people + 0.4f * dice.NextSingle();
                var (sin, cos) = MathF.SinCos(turn);
                yield return One(onRugs[(first + i * 3) % onRugs.Length], dice, i % 2 == 0 ? Moves.Talk : Moves.Idle, new(0.62f * sin, 0, 2.1f + 0.62f * cos), 180 + turn * 180 / MathF.PI);
            }
        }

        /// <summary>One or two with a cup, and a free chair.</summary>
        public IEnumerable<Sitter> AtTable(Copy table, Random dice)
        {
            const float away = 0.70f;
            int people = dice.Next(6) switch { 0 => 0, 1 => 1, _ => 2 }, first = dice.Next(atTables.Length), seat = dice.Next(3);
            for (int i = 0; i < people; i++)
            {
                var (sin, cos) = MathF.SinCos((seat + i) % 3 * 2.1f + 0.4f);
                var who = atTables[(first + i) % atTables.Length];
                float leg = who.Bones.LegLength;
                bool talks = i == 0;
                yield return One(who, dice, (time, character) => talks ? TableMoves.Chat(time, character, leg) : TableMoves.Drink(time, character, leg), new(away * cos, -0.03f, away * sin),
                    MathF.Atan2(-cos, -sin) * 180 / MathF.PI);
            }
        }

        public IEnumerable<Sitter> OnBeach(Copy shade, Random dice)
        {
            if (WorldPicture.Look.Stars > 0) yield break;
            foreach (int side in (int[])[-1, 1])
            {
                if (dice.Next(5) > 2) continue;
                var who = onBeach[dice.Next(onBeach.Length)];
                float leg = who.Bones.LegLength;
                yield return One(who, dice, (time, character) => RestMoves.Sunbathes(time, character, leg), new(side, 0, -0.24f), 0, isBare: true);
            }
        }

        public IEnumerable<Sitter> InWater(Copy shade, Random dice)
        {
            if (WorldPicture.Look.Stars > 0 || dice.Next(3) > 0 || Water(shade.Position, dice) is not { } water) yield break;
            var turned = Vector3.Transform(water - shade.Position, Quaternion.Inverse(TurnOf(shade)));
            // Up to the hips in it, so that one sees from the sand what they do.
            int people = dice.Next(3) + 1, first = dice.Next(onBeach.Length);
            for (int i = 0; i < people; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.2f + first);
                var who = onBeach[(first + i) % onBeach.Length];
                yield return One(who, dice, RestMoves.Wades, turned + new Vector3(1.1f * sin, -0.50f * who.Person.Shape.Height, 1.1f * cos), 180 + (i * 2.2f + first) * 180 / MathF.PI, isBare: true);
            }
        }

        /// <summary>Where one can swim, straight out from a place on the sand.</summary>
        Vector3? Water(Vector3 from, Random dice)
        {
            const float farthest = 70, deep = 9;
            for (float away = 6; away < farthest; away += 4)
                for (int way = 0; way < 8; way++)
                {
                    var along = new Vector2(MathF.Cos(way * MathF.PI / 4), MathF.Sin(way * MathF.PI / 4));
                    var at = new Vector2(from.X, from.Z) + along * away;
                    if (!map.Layout.IsWater(at) || !map.Layout.IsWater(at + along * 2 * deep)) continue;
                    at += along * (3 + 5 * dice.NextSingle());
                    return new(at.X, WorldPlan.WaterLevel, at.Y);
                }
            return null;
        }
    }
}
