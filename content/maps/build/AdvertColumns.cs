using System.Numerics;

namespace Quarv.Content;

/// <summary>A column of posters is broad and dark: a trunk or post beside it, or right before it as one drives by, would seem to be stuck to it.</summary>
static class AdvertColumns
{
    /// <summary>Metres of air round a column, to a trunk whose crown would hang over it, to a bus stop and to the next column.</summary>
    const float Room = 2.5f, FromTrunk = 3.6f, FromStop = 11, Apart = 30;

    const float Half = 0.7f, Side = 24, Tall = 2.2f, Row = 2.5f;

    /// <summary>
    /// Comes after all else has found its place, and moves nothing but columns: along their avenue to where they stand most freely.
    /// Those without such a place go.
    /// </summary>
    public static void Settle(PropList props, RoadNetwork network)
    {
        const float farthest = 40, step = 0.5f, corner = 12, beside = 3, beforeName = 1.8f, toName = 10, feet = 0.85f;
        // Air that whoever drives must see beside a column, and how much of it a metre of way is worth.
        const float least = 0.6f, nearer = 0.02f;
        var layout = network.Layout;
        Strip[] avenues = [.. network.Strips.Where(strip => strip.Edge is { Kind: RoadKind.Avenue, Over: Over.Ground })];
        Engine.Copy[] columns = [.. props.Copies.Where(copy => copy.Model == StreetThings.Advert)];
        if (props.Copies.RemoveAll(copy => copy.Model == StreetThings.Advert) == 0) return;
        var things = props.Copies.Where(copy => Size(copy).Y > 0 || copy.Model == HouseParts.ShopBoard).ToLookup(copy => Square(copy.Position));
        List<Engine.Copy> placed = [];
        foreach (var column in columns)
        {
            var at = Flat(column.Position);
            var strip = avenues.MinBy(strip => Lines.Nearest(strip.Path, at).Away);
            var (away, along) = strip is null ? default : Lines.Nearest(strip.Path, at);
            if (strip is null || away > strip.HalfWidth + beside)
            {
                if (HasRoom(column)) placed.Add(column);
                continue;
            }
            var (middle, forward) = strip.At(along, 0);
            Vector2 right = new(forward.Y, -forward.X);
            float aside = Vector2.Dot(at - middle, right);
            (Engine.Copy Column, float Worth)? best = null;
            for (float s = MathF.Max(corner, along - farthest); s < MathF.Min(strip.Length - corner, along + farthest); s += step)
            {
                var to = strip.At(s, aside).Position;
                var way = Matrix4x4.CreateTranslation(to.X - at.X, layout.Ground(to) - layout.Ground(at), to.Y - at.Y);
                Engine.Copy moved = new(column.Model, column.Pose * way, column.Stands.Tint, column.Variant);
                if (!HasRoom(moved) || HidesName(moved, strip.At(s, 0).Forward) || !IsFree(moved)) continue;
                float air = Around(moved).Where(IsTall).Select(post => Air(strip, s, aside, moved, post)).Append(Room).Min();
                if (air > least && air - nearer * MathF.Abs(s - along) is var worth && (best is null || worth > best.Value.Worth)) best = (moved, worth);
            }
            if (best is { } found) placed.Add(found.Column);
        }
        props.Copies.AddRange(placed);

        bool IsFree(Engine.Copy column) => Flat(column.Position) is var p && !network.IsRoad(p) && !layout.IsDrive(p) && !network.IsUnderDeck(p)
            && !layout.Clearings.Any(place => place.IsBlockedBy(column.Position, Size(column)))
            && !layout.Spots.Any(spot => Vector3.Distance(spot, column.Position) < feet + Half);

        bool HasRoom(Engine.Copy column) => placed.TrueForAll(other => Vector3.Distance(other.Position, column.Position) > Apart)
            && Around(column).All(thing => !Crowds(thing, column));

        bool HidesName(Engine.Copy column, Vector2 along) => Around(column).Any(name => name.Model == HouseParts.ShopBoard
            && Vector3.Distance(name.Position, column.Position) < toName && MathF.Abs(Vector2.Dot(Flat(name.Position - column.Position), along)) < beforeName);

        IEnumerable<Engine.Copy> Around(Engine.Copy column)
        {
            var (x, z) = Square(column.Position);
            for (int k = 0; k < 9; k++)
                foreach (var thing in things[(x + k / 3 - 1, z + k % 3 - 1)]) yield return thing;
        }
    }

    /// <summary>Whether something stands too near to a column.</summary>
    static bool Crowds(Engine.Copy thing, Engine.Copy column)
    {
        var away = thing.Position - column.Position;
        if (Size(thing).Y == 0 || MathF.Abs(away.Y) > Tall) return false;
        return StopThings.IsShelter(thing.Model) ? away.Length() < FromStop
            : IsTall(thing) ? Flat(away).Length() < Half + Size(thing).X / 2 + (((PropKind)thing.Model).HasCrown ? FromTrunk : Room)
            : PropList.Meets(thing, column) || Flat(away).Length() < Half + MathF.Min(Size(thing).X, Size(thing).Z) / 2 + 1;
    }

    /// <summary>Metres between a column and a post of its row as whoever drives there sees them, from any lane.</summary>
    static float Air(Strip strip, float along, float aside, Engine.Copy column, Engine.Copy post)
    {
        var forward = strip.At(along, 0).Forward;
        var away = Flat(post.Position - column.Position);
        float ahead = Vector2.Dot(away, forward), off = Vector2.Dot(away, new(forward.Y, -forward.X)), air = Room;
        if (MathF.Abs(off) > Row) return air;
        foreach (int way in (ReadOnlySpan<int>)[1, -1])
            for (int lane = 0; lane < strip.Lanes(way); lane++)
                foreach (float before in way * aside > 0 ? (ReadOnlySpan<float>)[12, 16, 20] : [20, 28, 36])
                    if (before + way * ahead is > 2 and var far)
                    {
                        float eye = aside - strip.Lane(lane, way), scale = before / far;
                        air = MathF.Min(air, MathF.Abs((eye + off) * scale - eye) - Half - scale * Size(post).X / 2);
                    }
        return air;
    }

    static bool IsTall(Engine.Copy thing) => Size(thing) is { Y: > Tall, X: < 1.2f };

    static Vector3 Size(Engine.Copy thing) => ((PropKind)thing.Model).Size;

    static Vector2 Flat(Vector3 p) => new(p.X, p.Z);

    static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / Side), (int)MathF.Floor(p.Z / Side));
}
