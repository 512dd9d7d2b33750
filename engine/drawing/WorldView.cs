using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quarv.Engine;

/// <summary>The one place that draws the world: standing scenery, and the things that each frame names anew.</summary>
public sealed partial class WorldView
{
    const float WorldHalf = 520, NearHalf = 75, MovingHalf = 24, NearSlack = 14;

    sealed record Piece(Shape Shape, Chunk Chunk, Brush Brush)
    {
        public ChunkKind ChunkKind => Chunk.Kind;

        public bool IsSeen(in Sight camera, float aspect, float detail)
        {
            float away = Away(Chunk.Centre, camera, detail);
            return away >= Chunk.From && away < Chunk.To && camera.Sees(Shape.Centre, Shape.Radius, aspect);
        }
    }

    readonly List<Piece> pieces = [];
    readonly List<Thing> things = [];
    readonly Horizon horizon;
    readonly ShadowMap near, far, moving;
    readonly Dictionary<ChunkKind, Brush> town = [];
    readonly Brush finished, figures, depth, leafDepth, figureDepth, sky, halo;
    readonly Brush[] lit;
    readonly Mesh dome = GenMeshSphere(1, 24, 48);
    readonly Shape halos;
    readonly Shader smoke = LoadShaderFromMemory(null, Shaders.Smoke);
    Texture2D skyPicture;
    Vector3 nearCentre = new(float.MaxValue);

    public Look Look { get; private set; } = Look.Day;
    public int Triangles { get; private set; }
    public int Draws { get; private set; }

    /// <summary>Below 1, small things and trees give way to their simple forms earlier.</summary>
    public float Detail { get; set; } = 1;

    /// <summary>Leaves out what houses hide. Only measurements switch it off.</summary>
    public bool Hiding { get; set; } = true;

    /// <summary>Flat marks on the road and soft things in the air; drawn by hand, blended.</summary>
    public Action? Marks { get; set; }
    public Action<Vector3>? Air { get; set; }

    /// <summary>Head lamps of the player's car: place, way and power.</summary>
    public (Vector3 From, Vector3 Way, float Power) Beam { get; set; }

    /// <param name="pictures">Eight rows for finishes that carry a picture.</param>
    public WorldView(SceneryModel city, Texture2D pictures, bool plain)
    {
        near = new(plain ? 1024 : 2048, 900);
        far = new(4096, 900);
        moving = new(plain ? 512 : 1024, 60);
        horizon = new(city.Chunks);

        var noise = Textures.Load(Textures.Noise(256), 256, 256, TextureWrap.Repeat);
        var sheet = Textures.Load(city.Facades, TextureWrap.Clamp);
        var leaves = Textures.Load(Textures.Leaves(), Textures.LeafPictures * 256, 256, TextureWrap.Clamp);
        var ground = Textures.Load(city.GroundLight, TextureWrap.Clamp);
        Brush Make(string corners, string surface, Texture2D picture) =>
            (plain ? new Brush(Shaders.Plain(corners), Shaders.Plain(surface)) : new Brush(corners, surface)).With(0, picture).With(2, ground).With(3, noise);

        string parts = Shaders.With(Shaders.Corners, "FINISHED"), bones = Shaders.With(parts, "FIGURE");
        // One shader for each material: a processor that draws would work through all branches of a common one.
        var solids = Enum.GetValues<Matter>().Where(m => m < Matter.Water)
            .ToDictionary(m => m, m => Make(Shaders.Corners, Shaders.With(Shaders.Town, $"ONLY {(int)m}"), sheet));
        town[ChunkKind.Solid] = Make(Shaders.Corners, Shaders.Town, sheet);
        town[ChunkKind.Leaves] = Make(Shaders.Corners, Shaders.Leaves, leaves);
        town[ChunkKind.Water] = Make(Shaders.Corners, Shaders.Water, sheet);
        finished = Make(parts, Shaders.Finished, pictures);
        figures = Make(bones, Shaders.With(Shaders.Finished, "FIGURE"), sheet);
        lit = [.. town.Values, .. solids.Values, finished, figures];
        foreach (var chunk in city.Chunks)
            if (chunk.Kind != ChunkKind.Solid) pieces.Add(new(new Shape(chunk.Vertices, chunk.Indexes), chunk, town[chunk.Kind]));
            else foreach (var (material, shape) in Shape.ByMaterial(chunk)) pieces.Add(new(shape, chunk, solids[material]));
        depth = new(Shaders.Corners, Shaders.Depth);
        figureDepth = new(bones, Shaders.Depth);
        leafDepth = Make(Shaders.Corners, Shaders.LeafDepth, leaves);
        sky = new(Shaders.SkyCorners, Shaders.Sky);
        halo = new(Shaders.HaloCorners, Shaders.Halo);
        halos = Halos([.. city.Lamps.Where(l => l.Halo)]);
    }

    /// <summary>Sight reaches farther from above.</summary>
    static float Away(Vector3 centre, in Sight camera, float detail) =>
        Vector3.Distance(centre, camera.Eye with { Y = 0 }) / (1 + MathF.Max(camera.Eye.Y - 25, 0) / 12) / detail;

    /// <summary>Whether scenery round a place is now shown in its simple form.</summary>
    public bool IsSimple(Vector3 centre, in Sight camera, float from) => Away(centre, camera, Detail) >= from;

    public void Show(Look look)
    {
        Look = look;
        nearCentre = new(float.MaxValue);
        if (skyPicture.Id != 0) UnloadTexture(skyPicture);
        skyPicture = Textures.Load(SkyPicture.Paint(look), SkyPicture.Width, SkyPicture.Height, TextureWrap.Repeat);
        sky.With(0, skyPicture);
        foreach (var brush in lit)
        {
            brush.With(1, skyPicture);
            brush.Set("sun", look.Sun); brush.Set("sunLight", look.SunLight); brush.Set("skyLight", look.SkyLight); brush.Set("groundLight", look.GroundLight);
            brush.Set("powers", new Vector4(look.Lamps, look.Windows, look.Exposure, look.Haze));
        }
        // Houses and sun stand still, so the wide map is drawn once for each look.
        far.Draw(new(0, 0, 60), WorldHalf, look.Sun, () => Scenery(_ => true));
    }

    public void Clear()
    {
        things.Clear();
        blots.Clear();
        glows.Clear();
    }

    public void Add(in Thing thing) => things.Add(thing);

    void Scenery(Func<Piece, bool> reaches)
    {
        foreach (var piece in pieces)
            if (piece.ChunkKind != ChunkKind.Water && piece.Chunk.From == 0 && reaches(piece))
            {
                if (piece.ChunkKind == ChunkKind.Leaves) Rlgl.DisableBackfaceCulling();
                (piece.ChunkKind == ChunkKind.Leaves ? leafDepth : depth).Draw(piece.Shape);
                Rlgl.EnableBackfaceCulling();
            }
    }

    /// <summary>Houses are drawn anew after some metres of travel, moving things in every picture.</summary>
    public void DrawShadows(in Sight camera, Vector3 focus)
    {
        var centre = (camera.Eye + Vector3.Normalize(camera.Forward with { Y = 0 }) * NearHalf * 0.75f) with { Y = 0 };
        if (Vector3.Distance(centre, nearCentre) > NearSlack)
        {
            nearCentre = centre;
            near.Draw(centre, NearHalf, Look.Sun, () => Scenery(p => Vector3.Cross(p.Shape.Centre - centre, Look.Sun).Length() < p.Shape.Radius + NearHalf * 1.5f));
        }
        moving.Draw(focus, MovingHalf, Look.Sun, () =>
        {
            foreach (var thing in things)
                if (thing.Shadow is { } shape && Vector3.Distance(thing.Pose.Translation, focus) < MovingHalf * 1.4f)
                {
                    if (thing.Figure is { } figure) figureDepth.Set("joints", figure.Joints);
                    (thing.Figure is null ? depth : figureDepth).Draw(shape, thing.Pose);
                }
        });
    }

    public void Draw(Sight camera, RenderTexture2D target, float time, bool scenery = true)
    {
        float aspect = target.Texture.Width / (float)target.Texture.Height;
        BeginTextureMode(target);
        ClearBackground(Color.Black);
        BeginMode3D(new Camera3D(camera.Eye, camera.At, Vector3.UnitY, camera.Fov, CameraProjection.Perspective));
        Rlgl.SetMatrixModelView(camera.View);
        (Triangles, Draws) = (0, 0);
        foreach (var brush in lit)
        {
            brush.Set("eye", camera.Eye); brush.Set("time", time);
            brush.Set("beamFrom", Beam.From); brush.Set("beamWay", Beam.Way); brush.Set("beam", Beam.Power);
            near.Bind(brush, "nearShadow", "nearSun", 12);
            far.Bind(brush, "farShadow", "farSun", 13);
            moving.Bind(brush, "movingShadow", "movingSun", 14);
        }

        // Near before far, so that hidden points are never shaded; what moves stands nearest.
        var shown = things.Where(t => camera.Sees(Vector3.Transform(t.Shape.Centre, t.Pose), t.Shape.Radius, aspect)).ToList();
        foreach (var thing in shown) if (!thing.Glass) Draw(thing);
        horizon.LookFrom(camera.Eye);
        var seen = pieces.Where(p => scenery && p.IsSeen(camera, aspect, Detail) && !(Hiding && horizon.Hides(p.Shape.Low, p.Shape.High))).OrderBy(p => Vector3.Distance(p.Shape.Centre, camera.Eye) - p.Shape.Radius).ToList();
        foreach (var layer in town.Keys)
        {
            if (layer == ChunkKind.Leaves) Rlgl.DisableBackfaceCulling();
            foreach (var piece in seen) if (piece.ChunkKind == layer) Count(piece.Shape, () => piece.Brush.Draw(piece.Shape));
            Rlgl.EnableBackfaceCulling();
        }
        Rlgl.DisableBackfaceCulling();
        sky.Draw(dome, Matrix4x4.CreateScale(100) * Matrix4x4.CreateTranslation(camera.Eye));
        Rlgl.DisableDepthMask();
        DrawBlots();
        Marks?.Invoke();
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableBackfaceCulling();
        foreach (var thing in shown.Where(t => t.Glass).OrderByDescending(t => Vector3.Distance(t.Pose.Translation, camera.Eye))) Draw(thing);
        Rlgl.DisableBackfaceCulling();
        DrawAir(camera.Eye);
        DrawGlows(camera);
        if (Look.Lamps > 0) DrawHalos(camera);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        EndMode3D();
        EndTextureMode();
    }

    void Draw(Thing thing)
    {
        var brush = thing.Finishes is null ? town[ChunkKind.Solid] : thing.Figure is null ? finished : figures;
        if (thing.Finishes is { } finishes)
        {
            brush.Set("colours", finishes.Colours); brush.Set("looks", finishes.Looks); brush.Set("glows", finishes.Glows); brush.Set("ground", thing.Ground);
        }
        if (thing.Figure is { } figure)
        {
            brush.Set("joints", figure.Joints); brush.Set("head", figure.Head); brush.Set("look", figure.Look); brush.Set("traits", figure.Traits); brush.Set("iris", figure.Iris);
            brush.Set("hair", thing.Finishes!.Colours[1].AsVector3());
        }
        Count(thing.Shape, () => brush.Draw(thing.Shape, thing.Pose));
    }

    void Count(Shape shape, Action draw)
    {
        draw();
        Triangles += shape.Triangles;
        Draws++;
    }
}
