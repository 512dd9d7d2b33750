using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

// What frames the windscreen from inside. The shell's own edges are cut for the view from outside: from the seat they run out into spikes.
partial class CabinBuilder
{
    /// <param name="doors">Whether they are closed: else nothing reaches into their windows.</param>
    static void AddScreenFrame(CarModel model, CarShape car, Seating at, bool doors)
    {
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        var foot = PostLine(body, cabin, at.Eye).Foot - at.Eye;
        AddScreenFoot(model, body, cabin, at.Eye, at.DashTop, MathF.Atan2(foot.X, foot.Z), MathF.Atan2(-foot.X - 2 * at.Eye.X, foot.Z), doors);
    }

    /// <summary>Whether the driver sees other posts and another roof than those outside do.</summary>
    static bool HasThinFrame(CarShape car) => !car.Rows && car.Rear is not (Rear.Cargo or Rear.FreeWheels or Rear.Track);

    /// <summary>What the driver sees of roof and posts: real ones would fill a third of his view.</summary>
    public static CarModel ThinFrame(CarShape car)
    {
        CarModel model = new(CarPiece.Cabin);
        if (!HasThinFrame(car)) return model;
        Seating at = new(car);
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        AddRoofEdge(model, cabin, at.Eye, car.Open ? PostLine(body, cabin, at.Eye).Head : null);
        AddPosts(model, body, cabin, at.Eye);
        if (HasMirror(car)) AddMirrorHolder(model, car, at.Eye);
        return AsTrim(model, _ => 0.4f);
    }

    /// <summary>The body as the driver sees it: nothing before him between shoulder and roof, and behind him neither the right side nor what lies underneath.</summary>
    public static CarModel BodyFromSeat(CarShape car, CarModel whole)
    {
        const float behind = 0.45f, over = 0.03f, proud = 0.015f, apart = 0.03f;
        CarModel seen = new();
        if (car.Rear == Rear.FreeWheels) return FormulaBuilder.FromSeat(car, whole);
        if (!HasThinFrame(car)) return seen;
        var eye = new Seating(car).Eye;
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        var mirror = CarBuilder.MirrorPlace(car, body, cabin);
        foreach (var (slot, patch) in whole[CarPiece.Body])
        {
            Patch left = new(), mirrors = new();
            float Outside(SurfacePoint p)
            {
                float x = MathF.Abs(p.Position.X), z = p.Position.Z, low = body.Top(x, z);
                return cabin.OutlineAt(Math.Clamp((p.Position.Y - low) / (cabin.RoofTop(x, z) - low), 0, 1)).Distance(x, z);
            }
            for (int i = 0; i < patch.Points.Count; i += 3)
            {
                SurfacePoint a = patch.Points[i], b = patch.Points[i + 1], c = patch.Points[i + 2];
                if (a.Position.Z < eye.Z - behind && (a.Normal.Y < -0.7f || a.Normal.X > 0.5f && a.Position.X > 0)) continue;
                // What stands off the cabin stays whole, with its foot, and so does a mirror close to the glass.
                bool beside = slot is not (CarSlot.Lining or CarSlot.Interior) && MathF.Abs(a.Position.Z - mirror.Z) < 0.25f && MathF.Abs(a.Position.Y - mirror.Y) < 0.2f
                    && Vector3.Dot(a.Normal + b.Normal + c.Normal, eye - a.Position) > 0;
                (beside || MathF.Max(Outside(a), MathF.Max(Outside(b), Outside(c))) > apart ? mirrors : left).Add(a, b, c);
            }
            left.Cut(p => MathF.Max(MathF.Max(body.Top(MathF.Abs(p.Position.X), p.Position.Z) + over - p.Position.Y, Outside(p) - proud), eye.Z - behind - p.Position.Z));
            left.Add(mirrors);
            seen.Add(slot, left, CarPiece.Body);
        }
        return seen;
    }

    /// <summary>How far a place lies over the lower edge of the roof, as the driver sees it: a line in a slight bow.</summary>
    static float OverRoofEdge(Vector3 p, Vector3 eye)
    {
        // As shares of the distance ahead.
        const float rise = 0.545f, bow = 0.035f, widest = 1.25f;
        var way = p - eye;
        float ahead = MathF.Max(way.Z, 0.62f * new Vector2(way.X, way.Z).Length()), aside = Math.Clamp(way.X / ahead, -widest, widest);
        return way.Y - ahead * (rise - bow * aside * aside);
    }

    /// <summary>A narrow dark strip along the top of the view; it goes on over the driver's head.</summary>
    /// <param name="post">The head of the left one, if there is nothing but a frame between them, and all else folds away.</param>
    static void AddRoofEdge(CarModel model, CabinForm cabin, Vector3 eye, Vector3? post)
    {
        const float edge = 0.007f, inside = 0.030f, behind = 0.6f, frame = 0.055f;
        var (shell, roof) = cabin.Build(52, true);
        var half = new Patch().Add(shell).Add(roof).Map(p => p.Moved(p.Normal * -inside)).Reversed();
        half.Cut(p => p.Position.Z - eye.Z + behind);
        // Whether a place lies between the posts as the driver sees them.
        float Beside(Vector3 p)
        {
            const float over = 0.06f;
            Vector3 head = post!.Value - eye, way = p - eye;
            return MathF.Max(0.05f - way.Z, MathF.Max((head.X / head.Z - over) * way.Z - way.X, way.X - ((head.X - 2 * post.Value.X) / head.Z + over) * way.Z));
        }
        foreach (var side in (ReadOnlySpan<Patch>)[half, half.Mirrored()])
        {
            side.Refine(p => MathF.Abs(OverRoofEdge(p.Position, eye)) < 0.04f, 0.025f);
            side.Cut(p => OverRoofEdge(p.Position, eye));
            var light = side.Cut(p => OverRoofEdge(p.Position, eye) - edge * MathF.Max(p.Position.Z - eye.Z, 0.2f));
            if (post is not null)
                model.Add(CarSlot.Interior, side.Cut(p => MathF.Max(OverRoofEdge(p.Position, eye) - frame * MathF.Max(p.Position.Z - eye.Z, 0.2f), Beside(p.Position)))
                    .Map(p => p with { Chart = new(Shaded - 0.4f, 0) }));
            model.Add(CarSlot.Interior, side.Map(p => p with { Chart = new(Shaded - 0.4f, 0) }), post is null ? CarPiece.Cabin : CarPiece.Roof);
            if (post is not null) model.Add(CarSlot.Lining, light.Cut(p => -Beside(p.Position)).Map(p => p with { Chart = new(Shaded, 0) }), CarPiece.Roof);
            model.Add(CarSlot.Lining, light.Map(p => p with { Chart = new(Shaded, 0) }));
        }
    }

    /// <summary>Where the left post stands: near enough to lie before the lining, which covers a little of the glass.</summary>
    static (Vector3 Head, Vector3 Foot) PostLine(BodyForm body, CabinForm cabin, Vector3 eye)
    {
        const float near = 0.89f, lining = 0.022f;
        Vector3 Edge(float up)
        {
            var plan = cabin.OutlineAt(up);
            float x = plan.HalfWidth * CarBuilder.ScreenWide - lining, z = plan.Front - plan.SetbackAt(x, true), low = body.Top(x, z);
            return eye + near * (new Vector3(-x, low + (cabin.RoofTop(x, z) - low) * up, z) - eye);
        }
        return (Edge(0.90f), Edge(0.06f));
    }

    /// <summary>A straight post on either side, rounded, with thin lighter edges. It runs on behind the roof's edge.</summary>
    static void AddPosts(CarModel model, BodyForm body, CabinForm cabin, Vector3 eye)
    {
        // Width as a share of the distance.
        const float deep = 0.03f, edge = 0.90f, wideAbove = 0.058f, wideBelow = 0.100f;
        var (head, foot) = PostLine(body, cabin, eye);
        var along = foot - head;
        // Where it meets the roof, it widens in a round corner.
        float top = 1;
        while (top > -0.6f && OverRoofEdge(head + along * top, eye) < 0) top -= 0.01f;
        // Moved away from the eye it looks the same, but lies behind the roof's edge.
        float away = 1;
        Vector3 corner = head + along * top - eye;
        while (away < 1.3f && eye.Y + away * corner.Y < cabin.RoofTop(MathF.Abs(eye.X + away * corner.X), eye.Z + away * corner.Z) - 0.01f) away += 0.01f;
        float Flare(float part) => 0.05f * MathF.Pow(Math.Clamp(1 - (part - top) / 0.16f, 0, 1.2f), 3);
        Vector3 Post(float x, float part)
        {
            Vector3 edge = head + along * part, way = edge - eye, aside = Vector3.Normalize(Vector3.Cross(along, way));
            if (aside.X < 0) aside = -aside;
            float far = way.Length();
            return eye + away * (way + aside * ((float.Lerp(wideAbove, wideBelow, part) * (x - 1) / 2 + Flare(part) * x) * far) + way / far * (deep * MathF.Pow(MathF.Abs(x), 5)));
        }
        float[] rows = [.. from part in (float[])[-0.03f, 0, 0.015f, 0.03f, 0.05f, 0.07f, 0.09f, 0.12f, 0.16f, 0.4f, 0.7f, 1, 1.25f] select top + part * (1.25f - top) / 1.25f];
        void Add(CarSlot slot, float dark, params float[] across)
        {
            var post = Skin.Of(Post, across, rows).Map(p => p with { Chart = new(Shaded - dark, 0) });
            model.Add(slot, post);
            model.Add(slot, post.Mirrored());
        }
        Add(CarSlot.Interior, 0.4f, -edge, -0.8f, -0.5f, 0, 0.5f, 0.8f, edge);
        Add(CarSlot.Lining, 0, -1, -edge);
        Add(CarSlot.Lining, 0, edge, 1);
    }

    /// <summary>A dark band along the foot of the screen. It gives the bonnet a clean edge, and hides one of which only slivers would show over the dashboard.</summary>
    static void AddScreenFoot(CarModel model, BodyForm body, CabinForm cabin, Vector3 eye, float dashTop, float left, float right, bool doors)
    {
        const float high = 0.095f, over = 0.010f, clean = 0.02f, seal = 0.03f;
        Outline foot = cabin.OutlineAt(0), edge = body.TopOutline;
        Vector3 Ray(float turn, float rise) => new(MathF.Sin(turn), rise, MathF.Cos(turn));
        // How steeply one looks at the foot of the glass, and at the highest point of the bonnet.
        (float Foot, float Most)? Bonnet(float turn)
        {
            (float Foot, float Most)? seen = null;
            for (float far = 0.4f; far < 4; far += 0.01f)
            {
                var p = eye + far * Ray(turn, 0);
                float x = MathF.Abs(p.X);
                if (foot.Distance(x, p.Z) < 0 || edge.Distance(x, p.Z) > 0) continue;
                float rise = (body.Top(x, p.Z) - eye.Y) / far;
                seen = seen is { } before ? before with { Most = MathF.Max(before.Most, rise) } : (rise + seal / far, rise);
            }
            return seen;
        }
        bool shows = Bonnet(0) is { } ahead && ahead.Most - ahead.Foot > clean;

        Vector3 OnGlass(float turn, float rise)
        {
            bool Holds(float far)
            {
                var p = eye + far * Ray(turn, rise);
                float x = MathF.Abs(p.X), low = body.Top(x, p.Z);
                // Below the glass it lies before the lining of the wall.
                return cabin.OutlineAt(Math.Clamp((p.Y - low) / (cabin.RoofTop(x, p.Z) - low), 0, 1)).Distance(x, p.Z) < -0.04f - 0.065f * Distances.Step(0.10f, 0.05f, p.Y - low);
            }
            float far = 0.2f;
            while (far < 3 && Holds(far)) far += 0.02f;
            for (float step = 0.01f; step > 0.0005f; step /= 2) far += Holds(far) ? step : -step;
            // Beside him it lies before the foot of the outer mirror.
            return eye + (far - 0.13f * Distances.Step(0.48f, 0.72f, MathF.Abs(eye.X + far * MathF.Sin(turn)) / foot.HalfWidth)) * Ray(turn, rise);
        }
        List<(float Turn, float Rise)> seen = [];
        for (float turn = doors ? -1.35f : left; turn < (doors ? 1.5f : right); turn += 0.025f)
            if (Bonnet(turn) is { } bonnet) seen.Add((turn, shows ? bonnet.Foot : MathF.Max(bonnet.Foot, bonnet.Most)));
        if (seen.Count < 2) return;
        Curve top = new([.. seen]);
        // Below the glass it is dark and reaches down behind the dashboard; the doors have a round ledge. Its own folds would show, so it is lit by a formula.
        float Screen(float turn) => Distances.Step(left - 0.05f, left + 0.10f, turn) * Distances.Step(right + 0.05f, right - 0.10f, turn);
        // It ends where the top of the dashboard hides it.
        float Reach(float turn)
        {
            float far = 0.2f;
            for (Vector3 p = eye; far < 3 && foot.Distance(MathF.Abs(p.X), p.Z) < -0.06f; far += 0.01f) p = eye + far * Ray(turn, 0);
            return MathF.Max(high, top.At(turn) - (dashTop - 0.05f - eye.Y) / far);
        }
        SurfacePoint Lit(SurfacePoint p)
        {
            float screen = Screen(p.Chart.X), part = p.Chart.Y;
            var ledge = Vector3.Lerp(Vector3.UnitY, -Ray(p.Chart.X, 0), Distances.Step(0, 0.8f, part));
            return p with { Normal = Vector3.Normalize(Vector3.Lerp(ledge, new(0, 0.5f, -0.85f), screen)),
                Chart = new(Shaded - float.Lerp(0.6f * Distances.Step(0.15f, 1, part), 0.6f, screen), 0) };
        }
        model.Add(CarSlot.Interior, Skin.Of((turn, part) => OnGlass(turn, top.At(turn) + over - float.Lerp(high, Reach(turn), Screen(turn)) * part),
            [.. seen.Select(at => at.Turn)], [0, 0.08f, 0.16f, 0.3f, 0.5f, 0.75f, 1]).Map(Lit));
        // Where the cover of a door's ledge is sewn on.
        for (float turn = seen[0].Turn + 0.02f; turn < seen[^1].Turn - 0.02f; turn += 0.030f)
            if (Screen(turn) == 0 && Screen(turn + 0.02f) == 0)
            {
                SurfacePoint At(float turn, float drop) => new(OnGlass(turn, top.At(turn) + over - drop) - 0.003f * Ray(turn, 0), -Ray(turn, 0), new(Shaded - 0.2f, 0));
                Patch stitch = new();
                stitch.Quad(At(turn, 0.046f), At(turn + 0.020f, 0.046f), At(turn + 0.020f, 0.0495f), At(turn, 0.0495f));
                model.Add(CarSlot.Lining, stitch);
            }
    }
}
