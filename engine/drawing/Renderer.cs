using System.Collections.Concurrent;
using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quarv.Engine;

/// The one place that draws the world: standing scenery, and things that stand somewhere else in each picture.
sealed partial class Renderer
{
    const int MostLights = 12;

    /// Half the height of the picture at a metre with the driving camera; distances in which forms change are meant for it.
    const float UsualLens = 0.55f;
    const float FacesSeen = 28;

    /// Shapes that nobody holds any more.
    internal static readonly ConcurrentQueue<Mesh> Retired = new();

    readonly List<SceneryDrawing> sceneries = [];
    readonly List<Thing> solids = [], glass = [];
    readonly Dictionary<Matter, Brush> matters = [];
    readonly Brush finished, figures, faces, furs, depth, leafDepth, figureDepth, sky, halo;
    readonly Brush[] lit;
    readonly Mesh dome = GenMeshSphere(1, 24, 48);
    readonly Texture2D noise, white, dark;
    readonly Dictionary<Pixels, Texture2D> pictures = [];
    Texture2D skyPicture, mirrorPicture;
    Look? look, mirrored;

    /// Below 1, small things and trees give way to their simple forms earlier.
    public float Detail { get; set; } = 1;

    public int Triangles { get; private set; }
    public int Draws { get; private set; }

    /// <param name="plain">Leaves out soft shadow edges, mirrors and wear, for machines without a graphics card.</param>
    public Renderer(bool plain)
    {
        near = new(plain ? 1024 : 2048, 900);
        far = new(plain ? 2048 : 4096, 900);
        moving = new(plain ? 512 : 1024, 60);
        noise = Textures.Load(Textures.Noise(256), 256, 256, TextureWrap.Repeat);
        white = Textures.Load([255, 255, 255, 255], 1, 1, TextureWrap.Clamp);
        dark = Textures.Load([0, 0, 0, 255], 1, 1, TextureWrap.Clamp);
        Brush Make(string corners, string surface, Texture2D picture) =>
            (plain ? new Brush(Shaders.Plain(corners), Shaders.Plain(surface)) : new Brush(corners, surface)).With(0, picture).With(2, dark).With(3, noise);

        string parts = Shaders.With(Shaders.Corners, "FINISHED"), bones = Shaders.With(parts, "FIGURE");
        for (var matter = Matter.Plain; matter < Matter.Water; matter++)
            matters[matter] = Make(Shaders.Corners, Shaders.With(Shaders.Town, $"ONLY {(int)matter}"), white);
        matters[Matter.Leaves] = Make(Shaders.Corners, Shaders.Leaves, white);
        matters[Matter.Water] = Make(Shaders.Corners, Shaders.Water, white);
        finished = Make(parts, Shaders.Finished, white);
        string figure = Shaders.With(Shaders.Finished, "FIGURE");
        figures = Make(bones, figure, white);
        faces = Make(bones, Shaders.With(figure, "FACE"), white);
        furs = Make(bones, Shaders.With(figure, "FUR"), white);
        lit = [.. matters.Values, finished, figures, faces, furs];
        depth = new(Shaders.Corners, Shaders.Depth);
        figureDepth = new(bones, Shaders.Depth);
        leafDepth = Make(Shaders.Corners, Shaders.LeafDepth, white);
        sky = new(Shaders.SkyCorners, Shaders.Sky);
        halo = new(Shaders.HaloCorners, Shaders.Halo);
    }

    /// Once a frame, before the cameras: what came, what went, and the light of the scene.
    public void Prepare(Look now, Look surroundings)
    {
        while (Retired.TryDequeue(out var mesh)) UnloadMesh(mesh);
        bool changed = false;
        for (int i = sceneries.Count - 1; i >= 0; i--)
            if (!IsShown(sceneries[i].Model))
            {
                sceneries[i].Dispose();
                sceneries.RemoveAt(i);
                changed = true;
            }
        foreach (var scenery in Scenery.Shown)
            if (!sceneries.Exists(known => known.Model == scenery.Model))
            {
                sceneries.Add(new(scenery.Model));
                changed = true;
            }
        if (now != look) Show(now);
        if (surroundings != mirrored) Mirror(surroundings);
        if (changed) ForgetShadows();
    }

    static bool IsShown(SceneryModel model)
    {
        foreach (var scenery in Scenery.Shown)
            if (scenery.Model == model) return true;
        return false;
    }

    void Show(Look now)
    {
        look = now;
        ForgetShadows();
        PaintSky(ref skyPicture, now);
        sky.With(0, skyPicture);
        foreach (var brush in lit)
        {
            brush.Set("sun", now.Sun); brush.Set("sunLight", now.SunLight); brush.Set("skyLight", now.SkyLight); brush.Set("groundLight", now.GroundLight);
            brush.Set("powers", new Vector4(now.Lamps, now.Windows, now.Exposure, now.Haze));
        }
    }

    void Mirror(Look surroundings)
    {
        mirrored = surroundings;
        PaintSky(ref mirrorPicture, surroundings);
        foreach (var brush in lit) brush.With(1, mirrorPicture);
    }

    static void PaintSky(ref Texture2D picture, Look seen)
    {
        if (picture.Id != 0) UnloadTexture(picture);
        picture = Textures.Load(SkyPicture.Paint(seen), SkyPicture.Width, SkyPicture.Height, TextureWrap.Repeat);
    }

    public void Draw(Camera camera, RenderTexture2D target)
    {
        var sight = camera.Sight;
        float aspect = target.Texture.Width / (float)target.Texture.Height;
        uint mask = camera.Mask is { } layers ? Layers.Mask(layers) : Layers.All;
        bool flat = camera.FlatHalf is not null, scenery = (mask & 1) != 0;
        DrawShadows(sight);
        Gather(sight, aspect, mask, flat, camera.Far);
        foreach (var part in sceneries) part.Look(sight, aspect, Detail, flat);

        BeginTextureMode(target);
        ClearBackground(Color.Black);
        Rlgl.SetClipPlanes(camera.Near, 6000);
        BeginMode3D(new Camera3D(sight.Eye, sight.At, Vector3.UnitY, camera.FlatHalf * 2 ?? sight.Fov, flat ? CameraProjection.Orthographic : CameraProjection.Perspective));
        Rlgl.SetMatrixModelView(sight.View);
        (Triangles, Draws) = (0, 0);
        Shape.StandOnce();
        SetLight(sight);
        foreach (var thing in solids) Draw(thing);
        if (scenery)
            foreach (var part in sceneries) DrawScenery(part);
        Rlgl.DisableBackfaceCulling();
        sky.Draw(dome, Matrix4x4.CreateScale(100) * Matrix4x4.CreateTranslation(sight.Eye));
        Rlgl.DisableDepthMask();
        DrawFlat();
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableBackfaceCulling();
        foreach (var thing in glass) Draw(thing);
        Rlgl.DisableBackfaceCulling();
        DrawAir(sight);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        EndMode3D();
        EndTextureMode();
    }

    /// What moves stands nearest, so it is drawn first.
    void Gather(in Sight sight, float aspect, uint mask, bool flat, float far)
    {
        solids.Clear();
        glass.Clear();
        // A long lens brings things nearer.
        float lens = MathF.Tan(sight.Fov * MathF.PI / 360) / UsualLens;
        foreach (var visible in Visible.Shown)
        {
            if (visible.Shape is not { } shape || (mask & 1u << visible.Object.Layer) == 0) continue;
            var pose = visible.Object.DrawnPose;
            float away = Vector3.Distance(pose.Position, sight.Eye) * lens / Detail;
            if (away < visible.From || away > visible.To || away * Detail > far) continue;
            var matrix = pose.ToMatrix();
            float size = MathF.Max(pose.Scale.X, MathF.Max(pose.Scale.Y, pose.Scale.Z));
            if (!flat && !sight.Sees(Vector3.Transform(shape.Centre, matrix), shape.Radius * size, aspect)) continue;
            (visible.Glass ? glass : solids).Add(new(shape, matrix, visible.Finishes, pose.Position.Y, visible.Shadow, visible.Figure, away, visible.Wear));
        }
        solids.Sort(static (a, b) => a.Away.CompareTo(b.Away));
        glass.Sort(static (a, b) => b.Away.CompareTo(a.Away));
    }

    void SetLight(in Sight sight)
    {
        int lights = GatherLights(sight.Eye);
        var extent = sceneries.Count > 0 ? new Vector4(sceneries[0].Model.GroundLight.Width, sceneries[0].Model.Size.X / 2, sceneries[0].Model.Size.Y / 2, 0) : new Vector4(1, 1e6f, 1e6f, 0);
        var ground = sceneries.Count > 0 ? sceneries[0].GroundLight : dark;
        foreach (var brush in lit)
        {
            brush.With(2, ground);
            brush.Set("extent", extent); brush.Set("eye", sight.Eye); brush.Set("time", (float)(Clock.Time % 1000));
            brush.Set("lights", lights);
            if (lights > 0) { brush.Set("lightFrom", lightFrom); brush.Set("lightWay", lightWay); brush.Set("lightColour", lightColour); }
            near.Bind(brush, "nearShadow", "nearSun", 12);
            far.Bind(brush, "farShadow", "farSun", 13);
            moving.Bind(brush, "movingShadow", "movingSun", 14);
        }
    }

    void DrawScenery(SceneryDrawing part)
    {
        foreach (var brush in matters.Values) brush.With(2, part.GroundLight);
        foreach (var (matter, brush) in matters)
        {
            brush.With(0, matter == Matter.Leaves ? part.Cutouts : part.Facades);
            if (matter == Matter.Leaves) Rlgl.DisableBackfaceCulling();
            foreach (var piece in part.Seen)
                if (piece.Chunk.Matter == matter)
                {
                    brush.Draw(piece.Shape);
                    Count(piece.Shape);
                }
            foreach (var batch in part.Copies.Batches)
                if (batch.Part.Matter == matter && batch.Count > 0)
                {
                    brush.Draw(batch.Part.Shape, batch.Copies.AsSpan(0, batch.Count));
                    Count(batch.Part.Shape, batch.Count);
                }
            Rlgl.EnableBackfaceCulling();
        }
    }

    void Draw(in Thing thing)
    {
        var brush = thing.Finishes is null ? matters[Matter.Plain] : thing.Figure is { } joined ? BrushOf(joined, thing.Away) : finished;
        if (thing.Finishes is { } finishes)
        {
            brush.With(0, finishes.Pictures is { } sheet ? PictureOf(sheet) : white);
            brush.Set("colours", finishes.Colours); brush.Set("looks", finishes.Looks); brush.Set("glows", finishes.Glows); brush.Set("ground", thing.Ground); brush.Set("wear", thing.Wear);
        }
        if (thing.Figure is { } figure)
        {
            brush.Set("joints", figure.Joints);
            if (brush == faces) { brush.Set("head", figure.Face!.Head); brush.Set("look", figure.Face.Look); brush.Set("traits", figure.Face.Traits); brush.Set("iris", figure.Face.Iris); }
            if (brush == furs) { brush.Set("coat", new Vector4(figure.Fur!.Pattern, figure.Fur.Size, 0, 0)); brush.Set("muzzle", figure.Fur.Muzzle); }
        }
        brush.Draw(thing.Shape, thing.Pose);
        Count(thing.Shape);
    }

    /// Far away nobody can make out a face.
    Brush BrushOf(Figure figure, float away) => away > FacesSeen ? figures : figure.Face is not null ? faces : figure.Fur is not null ? furs : figures;

    Texture2D PictureOf(Pixels pixels)
    {
        if (!pictures.TryGetValue(pixels, out var texture)) pictures[pixels] = texture = Textures.Load(pixels, TextureWrap.Clamp);
        return texture;
    }

    void Count(Shape shape, int copies = 1)
    {
        Triangles += shape.Triangles * copies;
        Draws++;
    }
}
