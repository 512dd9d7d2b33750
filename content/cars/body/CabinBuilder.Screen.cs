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
        if (!car.Open) AddLining(model, car, body, cabin, at.Eye, doors);
        var foot = AddPosts(model, body, cabin, at.Eye, car is { Open: true, Old: false }) - at.Eye;
        AddScreenFoot(model, body, cabin, at.Eye, at.DashTop, MathF.Atan2(foot.X, foot.Z), MathF.Atan2(-foot.X - 2 * at.Eye.X, foot.Z), doors);
    }

    /// <summary>Roof, posts and window frames are one smooth sheet with a thin seal along the glass.</summary>
    static void AddLining(CarModel model, CarShape car, BodyForm body, CabinForm cabin, Vector3 eye, bool doors)
    {
        // It lies before the shell's own lining, hides its edges, and ends behind the driver.
        const float inside = 0.030f, seal = 0.006f, overScreen = 0.014f, overSide = 0.024f, behind = 0.6f;
        CarLeaves leaves = new(car, body, cabin);
        var (shell, roof) = cabin.Build(52, true);
        foreach (var part in (ReadOnlySpan<Patch>)[shell, roof]) part.Cut(p => p.Position.Z - eye.Z + behind);
        // Its line is measured across the car; where the glass bends back it would widen.
        float Ahead(SurfacePoint p) => Math.Clamp(p.Normal.Z / (new Vector2(p.Normal.X, p.Normal.Z).Length() + 1e-5f), 0.15f, 1);
        // Low down it ends where the side window begins; the line runs into that one in a bow.
        float Screen(SurfacePoint p) => Regions.Both(0.035f, leaves.Screen(p.Position, p.Chart.Y) + overScreen + 0.02f * (1 - Ahead(p)), 0.004f - leaves.SideWindow(p.Position.Z, p.Chart.Y));
        // Posts that are thin outside would end in threads.
        float post = PostRoom(cabin, leaves, eye);
        float Side(SurfacePoint p) => MathF.Max(leaves.SideWindow(p.Position.Z, p.Chart.Y), leaves.SideWindow(p.Position.Z + post, p.Chart.Y)) + overSide;
        float Glass(SurfacePoint p) => MathF.Min(Screen(p), Side(p));
        float Seal(SurfacePoint p) => Screen(p) < Side(p) ? seal * Ahead(p) : seal;
        shell.Refine(p => MathF.Abs(Glass(p)) < 0.04f, 0.025f);
        shell.Cut(Glass);
        // An open door takes its frame along.
        if (!doors) shell.Cut(p => leaves.Door(p.Position, false));
        if (!doors && leaves.HasRearDoors) shell.Cut(p => leaves.Door(p.Position, true));
        Patch Lit(Patch patch, float dark) => patch.Map(p => p.Moved(p.Normal * -inside) with { Chart = new(Shaded - dark, 0) }).Reversed();
        var rubber = Lit(shell.Cut(p => Glass(p) - Seal(p)), 0.5f);
        var lining = Simplifier.Thin([Lit(shell, 0.15f), Lit(roof, 0.15f), rubber], 1600, 0.0015);
        foreach (var (i, slot) in ((ReadOnlySpan<CarSlot>)[CarSlot.Lining, CarSlot.Lining, CarSlot.Interior]).ToArray().Index())
        {
            model.Add(slot, lining[i]);
            model.Add(slot, lining[i].Mirrored());
        }
    }

    /// <summary>How much farther back a side window begins for the driver, so that he sees a post of some width.</summary>
    static float PostRoom(CabinForm cabin, CarLeaves leaves, Vector3 eye)
    {
        const float up = 0.35f, least = 0.05f, most = 0.05f, step = 0.005f;
        var plan = cabin.OutlineAt(up);
        float Turn(float x, float z) => MathF.Atan2(x + eye.X, z - eye.Z);
        float edge = plan.HalfWidth * CarBuilder.ScreenWide, ahead = plan.Front - plan.SetbackAt(edge, true), room = 0;
        for (; room < most; room += step)
        {
            float z = ahead;
            while (z > plan.Middle && leaves.SideWindow(z + room, up) > -0.024f) z -= step;
            if (Turn(plan.WidthAt(z), z) - Turn(edge, ahead) > least) break;
        }
        return room;
    }

    /// <summary>A straight post on either side, for the driver as wide below as above. Tells where the left one stands.</summary>
    static Vector3 AddPosts(CarModel model, BodyForm body, CabinForm cabin, Vector3 eye, bool shown)
    {
        // Width as a share of the distance; near enough to lie before the lining; the lining covers a little of the glass.
        const float wideAbove = 0.099f, wideBelow = 0.066f, near = 0.89f, deep = 0.03f, lining = 0.022f;
        Vector3 Edge(float up)
        {
            var plan = cabin.OutlineAt(up);
            float x = plan.HalfWidth * CarBuilder.ScreenWide - lining, z = plan.Front - plan.SetbackAt(x, true), low = body.Top(x, z);
            return eye + near * (new Vector3(-x, low + (cabin.RoofTop(x, z) - low) * up, z) - eye);
        }
        Vector3 head = Edge(0.90f), foot = Edge(0.06f), along = foot - head;
        if (!shown) return foot;
        Vector3 Post(float x, float part)
        {
            // Its head is cut aslant, as the roof's edge runs.
            part += 0.045f * (1 - x) / 2 * (1 - part);
            Vector3 edge = head + along * part, way = edge - eye, aside = Vector3.Normalize(Vector3.Cross(along, way));
            if (aside.X < 0) aside = -aside;
            float far = way.Length();
            return edge + aside * (float.Lerp(wideAbove, wideBelow, part) * far * (x - 1) / 2) + way / far * (deep * MathF.Pow(MathF.Abs(x), 5));
        }
        var post = Skin.Of(Post, [-1, -0.94f, -0.8f, -0.5f, 0, 0.5f, 0.8f, 0.94f, 1], [-0.04f, 0.05f, 0.25f, 0.5f, 0.75f, 1, 1.25f]).Map(p => p with { Chart = new(Shaded - 0.5f, 0) });
        model.Add(CarSlot.Interior, post);
        model.Add(CarSlot.Interior, post.Mirrored());
        return foot;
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
