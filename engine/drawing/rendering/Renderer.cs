using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The one place that draws the world: standing scenery, and things that stand somewhere else in each picture.</summary>
sealed partial class Renderer
{
    const int SourceAlpha = 0x0302, LessAlpha = 0x0303, One = 1, Zero = 0, Sum = 0x8006;
    const int SkiesKept = 2;

    /// <summary>Metres within which land hides much else.</summary>
    const float Underfoot = 100;

    /// <summary>Metres from where stones and tufts are less than a point.</summary>
    const float FarLand = 150;

    /// <summary>Nobody sees yet that the ground is so wet.</summary>
    const float JustDamp = 0.06f;

    /// <summary>Pictures from one shader that is made ahead to the next.</summary>
    const int Between = 3;

    readonly List<SceneryDrawing> sceneries = [];
    readonly Paints?[,] paints = new Paints?[2, 3];
    readonly Brush clearSky = new(Shaders.SkyCorners, Shaders.Sky),
        overcastSky = new Brush(Shaders.SkyCorners, Shaders.With(Shaders.Sky, "OVERCAST")).Make();
    readonly Shape sheet = new([.. new Vector3[] {
        new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0) }.Select(at => new Vertex { Position = at })], [0, 1, 2, 0, 2, 3]);
    readonly uint noise = Textures.Load(Textures.Grassy(256), 256, 256, TextureWrap.Repeat, blends: false).Id;
    readonly uint waves = Textures.Load(Textures.Waves(256), 256, 256, TextureWrap.Repeat).Id;
    readonly uint white = Textures.Load([255, 255, 255, 255], 1, 1, TextureWrap.Clamp).Id,
        dark = Textures.Load([0, 0, 0, 255], 1, 1, TextureWrap.Clamp).Id;
    readonly PictureStore pictures = new();
    readonly List<(Look Look, uint Picture)> skies = [];
    readonly DarkRoom darkRoom;
    Effort effort;
    Paints paint = null!;
    int drawn;
    Look look = null!;
    Vector2 weather;
    (Vector3 Towards, Vector3 Away) haze;
    uint skyPicture;

    /// <summary>Counted for the picture that was drawn last.</summary>
    public int Triangles { get; private set; }
    public int Draws { get; private set; }

    public IReadOnlyList<SceneryDrawing> Sceneries => sceneries;
    public IReadOnlyList<Thing> Solids => solids;
    public Paints Paint => paint;
    public DarkRoom DarkRoom => darkRoom;

    public Renderer() => darkRoom = new(sheet, pictures);

    /// <summary>Once a frame, before the cameras: what came, what went, and the light of the scene.</summary>
    /// <param name="wet">Of the ground, from 0 to 1, and how much snow lies on it.</param>
    /// <param name="eye">Of the player; scenery round it stands in full.</param>
    public void Prepare(Effort now, Look light, Vector2 wet, Vector3 eye)
    {
        CardShape.FreeRetired();
        darkRoom.NextFrame();
        pictures.NextFrame();
        bool changed = near.Resize(now.Shadows) | far.Resize(now.Shadows * 3 / 2) | moving.Resize(now.Plain ? 512 : 1024);
        for (int i = sceneries.Count - 1; i >= 0; i--)
            if (!IsShown(sceneries[i].Model))
            {
                sceneries[i].Dispose();
                sceneries.RemoveAt(i);
                changed = true;
            }
        foreach (var scenery in Scenery.Shown)
            if (!IsKnown(scenery.Model))
            {
                sceneries.Add(new(scenery.Model));
                changed = true;
            }
        foreach (var scenery in sceneries)
        {
            scenery.Follow(eye);
            (scenery.Copies.InSnow, scenery.Copies.InRain) = (wet.Y > 0, wet.X > 0.1f);
        }
        foreach (var falling in Falling.Shown) falling.Follow(eye, Clock.Delta);
        if (changed || light != look) ForgetShadows();
        if (light != look) haze = (SkyPicture.Haze(light, 1), SkyPicture.Haze(light, -1));
        bool softly = Vector2.Distance(wet, weather) < JustDamp;
        (effort, look, weather, skyPicture) = (now, light, wet, SkyOf(light));
        if (changed)
        {
            ForgetSkies();
            hollows.Clear();
        }
        paint = Coming(PaintsFor(now.Plain), softly).WithUsual();
    }

    Paints PaintsFor(bool plain)
    {
        var spell = weather.Y > 0 ? Spell.Snowy : weather.X > 0 ? Spell.Wet : Spell.Dry;
        return paints[plain ? 1 : 0, (int)spell] ??= new(plain, spell, white, noise, waves, TellOfLight);
    }

    /// <summary>
    /// The ground gets wet and dries slowly. Meanwhile the other paints are made one by one, so that no picture waits for them all, and then the old ones go.
    /// </summary>
    Paints Coming(Paints wanted, bool softly)
    {
        if (paint is not { } now || now == wanted || now.IsPlain != wanted.IsPlain || !softly || weather.X > JustDamp) return wanted;
        if (drawn++ % Between != 0 || wanted.MakeNextOf(now)) return now;
        now.Free();
        return wanted;
    }

    /// <summary>Makes one more shader for the other kind of picture. False when it could be drawn without a halt.</summary>
    public bool MakeAhead() => PaintsFor(!effort.Plain).MakeNextOf(paint);

    static bool IsShown(SceneryModel model)
    {
        foreach (var scenery in Scenery.Shown)
            if (scenery.Model == model) return true;
        return false;
    }

    bool IsKnown(SceneryModel model)
    {
        foreach (var known in sceneries)
            if (known.Model == model) return true;
        return false;
    }

    uint SkyOf(Look seen)
    {
        seen = seen.Painted;
        foreach (ref readonly var known in CollectionsMarshal.AsSpan(skies))
            if (known.Look == seen) return known.Picture;
        if (skies.Count == SkiesKept)
        {
            Forget(skies[0]);
            skies.RemoveAt(0);
        }
        uint picture = Textures.Load(SkyPicture.Of(seen).Take(), TextureWrap.Repeat).Id;
        skies.Add((seen, picture));
        SkyPicture.Show(seen);
        return picture;
    }

    /// <summary>All but the one that is seen: those of halls are not needed on the road.</summary>
    void ForgetSkies()
    {
        foreach (var known in skies)
            if (known.Picture != skyPicture) Forget(known);
        skies.RemoveAll(known => known.Picture != skyPicture);
    }

    static void Forget((Look Look, uint Picture) sky)
    {
        Rlgl.UnloadTexture(sky.Picture);
        SkyPicture.Forget(sky.Look);
    }

    /// <param name="leads">Whether shadows and mirrored surroundings are drawn for this camera.</param>
    public void Draw(Camera camera, RenderTarget target, bool leads)
    {
        var made = target.Made;
        var lens = new Lens(camera.Sight, target.Width / (float)target.Height, camera.Near, Horizon.Farthest, camera.FlatHalf);
        // Small plain pictures, as mirrors show them, are good enough without any pass.
        darkRoom.Gather(camera);
        bool direct = effort.Plain && !darkRoom.HasPasses && !leads;
        Raylib.BeginTextureMode(made);
        Begin();
        GatherLights(lens.Sight);
        if (leads) GetUsedTo(lens.Sight.Eye);
        float sharp = MathF.Min(1, target.Height / UsualHeight);
        // In a coarse picture, too, nobody across the street has a blank face.
        (facesRead, facesSeen) = (FacesRead * FacesSeen * sharp, FacesSeen * MathF.Max(LeastSharp, sharp));
        Gather(lens, camera);
        DrawShadows(lens.Sight, leads);
        if (leads) LookAround(lens.Sight);
        if (leads) DrawFloor(lens, target.Width, target.Height);
        var negative = direct ? null : darkRoom.NegativeOf(target.Width, target.Height);

        (Triangles, Draws) = (0, 0);
        Onto(negative?.Whole ?? made.Id, target.Width, target.Height, lens);
        DrawSolids(lens, (camera.Seen & 1) != 0, camera.Open);
        Finish(lens, camera, negative, made);
        End();
        Raylib.EndTextureMode();
    }

    /// <summary>All that follows when what is solid stands in the picture.</summary>
    public void Finish(in Lens lens, Camera camera, Negative? negative, RenderTexture2D target)
    {
        if (negative is not null && effort.Shade && lens.FlatHalf is null)
        {
            // A bridge is a street, too.
            darkRoom.Shade(negative, lens, MathF.Max(LandBelow(lens.Sight.Eye), lens.Sight.Eye.Y - 3.5f));
            Onto(negative.Whole, negative.Width, negative.Height, lens, clears: false);
        }
        DrawClear(lens, camera, negative, target.Texture.Height);
        if (negative is not null && effort.Plain) darkRoom.DevelopPlain(negative, lens, target);
        else if (negative is not null) darkRoom.Develop(negative, camera, lens, target);
    }

    public static void Begin()
    {
        Rlgl.DrawRenderBatchActive();
        Brush.Forget();
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
    }

    public static void End()
    {
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.DisableShader();
    }

    public static void Onto(uint target, int width, int height, in Lens lens, bool clears = true)
    {
        Brush.Lens = lens.Matrix;
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, width, height);
        if (!clears) return;
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    void DrawSolids(in Lens lens, bool scenery, bool open)
    {
        SetLight(lens);
        DrawThings();
        if (scenery)
            foreach (var part in sceneries)
            {
                part.Look(lens, effort.Detail);
                DrawScenery(part);
            }
        if (!open) DrawSky(lens);
    }

    public void DrawSky(in Lens lens, bool upsideDown = false, float soft = 0)
    {
        var turn = new Vector3(1, upsideDown ? -1 : 1, 1);
        Rlgl.DisableBackfaceCulling();
        bool flat = lens.FlatHalf is not null;
        float overcast = Clouded(look);
        var sky = overcast > 0 ? overcastSky : clearSky;
        sky.Set("ahead", lens.Sight.Forward * turn);
        sky.Set("right", flat ? default : lens.Right * turn * lens.Reading.Z);
        sky.Set("up", flat ? default : lens.Up * turn * lens.Reading.W);
        sky.Set("opaque", effort.Plain ? 1f : 0);
        sky.Set("wisps", look.Stars > 0 ? 0f : 1);
        sky.Set("soft", soft);
        sky.Set("stars", soft > 0 || look.Interior is not null ? 0 : look.Stars);
        sky.Set("sun", look.Sun);
        sky.Set("overcast", overcast);
        sky.With(0, skyPicture).With(3, noise).Draw(sheet);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>What lies on things, what one looks through, and what flies in the air.</summary>
    void DrawClear(in Lens lens, Camera camera, Negative? negative, int tall)
    {
        Rlgl.EnableColorBlend();
        Blend(SourceAlpha);
        Rlgl.DisableDepthMask();
        if ((camera.Seen & 1) != 0)
        {
            // What lies on the roads is the only standing scenery with holes.
            if (!effort.Plain)
                foreach (var part in sceneries) DrawPieces(part, Matter.Lattice, near: false);
            DrawThreads(lens, tall);
        }
        DrawBlots(lens);
        DrawMarks();
        DrawImprints(lens, camera.Seen, lens.Matrix);
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(glass))
        {
            // Whoever sits behind it sees rain, smoke and the glow of lamps through it.
            bool hides = thing.Of.HidesSmoke && thing.Cover >= 1 && Vector3.Distance(thing.Middle, lens.Sight.Eye) > thing.Radius;
            if (hides) Rlgl.EnableDepthMask();
            Draw(thing);
            if (hides) Rlgl.DisableDepthMask();
        }
        Rlgl.DisableBackfaceCulling();
        DrawSprites(lens, camera.Seen);
        Blend(One);
        if (lens.FlatHalf is null) DrawAir(lens, negative, falls: camera.Target is null, camera.Clear, camera.Axles);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>The fourth colour of the picture, how far it outshines white, stays as it is, unless what is drawn hides it.</summary>
    static void Blend(int source, int glow = One)
    {
        Rlgl.SetBlendFactorsSeparate(source, LessAlpha, Zero, glow, Sum, Sum);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    void DrawScenery(SceneryDrawing part)
    {
        // Trees close by hide much of the ground, which then is not shaded.
        DrawLeaves(part, near: true);
        // So does the land underfoot, and the roads on it.
        DrawPieces(part, Matter.Track, near: true);
        DrawPieces(part, Matter.Grass, near: true);
        for (var matter = Matter.Plain; matter < Matter.Leaves; matter++)
        {
            DrawPieces(part, matter, near: false);
            DrawCopies(part, matter, near: false);
        }
        Rlgl.DisableBackfaceCulling();
        DrawPieces(part, Matter.Leaves, near: false);
        Rlgl.EnableBackfaceCulling();
        DrawLeaves(part, near: false);
    }

    /// <summary>Many leaves lie one behind the other, with holes between them. So it is found first which are seen, and only they are painted.</summary>
    void DrawLeaves(SceneryDrawing part, bool near)
    {
        Rlgl.DisableBackfaceCulling();
        Rlgl.ColorMask(false, false, false, false);
        DrawCopies(part, Matter.Leaves, near, paint.LeafSketch);
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableDepthMask();
        DepthTest.Ask(sketched: true);
        DrawCopies(part, Matter.Leaves, near);
        DepthTest.Ask(sketched: false);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Metres. Farther off a road is seen so flat that nobody misses what lies on it.</summary>
    const float RoadMarksSeen = 110;

    /// <param name="near">Land underfoot, or all else.</param>
    void DrawPieces(SceneryDrawing part, Matter matter, bool near)
    {
        uint picture = matter is Matter.Leaves or Matter.Lattice ? part.Cutouts : part.Facades;
        Brush? last = null;
        int lit = onScenery;
        foreach (var piece in part.Seen)
        {
            if (matter == Matter.Lattice && piece.Away > RoadMarksSeen) break;
            if (piece.Chunk.Matter != matter || near != (matter is Matter.Track or Matter.Grass && !piece.IsBedrock && piece.Away < Underfoot)) continue;
            int reached = onScenery & LightsNear(piece.Shape.Centre, piece.Shape.Radius);
            var brush = BrushFor(piece, reached).With(0, picture).With(2, part.GroundLight);
            if (reached != lit || brush != last && lights > 0) brush.Set("shone", lit = reached);
            last = brush;
            brush.Draw(piece.Shape);
            Count(piece.Shape);
        }
    }

    Brush BrushFor(Piece piece, int reached)
    {
        if (piece.Away <= FarLand || reached != 0 || look.Lamps > 0 || weather != default) return paint[piece];
        return piece.Chunk.Matter == Matter.Grass && piece.IsGreen ? paint.Afar : paint.Distant(piece.Chunk.Matter) ?? paint[piece];
    }

    /// <param name="near">Leaves close by, or all else.</param>
    void DrawCopies(SceneryDrawing part, Matter matter, bool near, Brush? other = null)
    {
        var brush = (other ?? paint.Copies(matter)).With(0, matter is Matter.Leaves or Matter.Lattice ? part.Cutouts : part.Facades).With(2, part.GroundLight);
        foreach (var batch in part.Copies.Batches)
        {
            if (batch.Part.Matter != matter) continue;
            int first = near || matter != Matter.Leaves ? 0 : batch.Near, count = (near ? batch.Near : batch.Count) - first;
            if (count == 0) continue;
            brush.Draw<Matrix4x4>(batch.Part.Shape, batch.Copies.AsSpan(first, count));
            Count(batch.Part.Shape, count);
        }
    }

    void Count(Shape shape, int copies = 1)
    {
        Triangles += shape.Triangles * copies;
        Draws++;
    }
}
