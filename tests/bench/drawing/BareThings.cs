using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Bench;

/// <summary>What the engine draws, written straight on the library: the same triangles, shader and settings in a plain loop.</summary>
sealed unsafe class BareThings
{
    static readonly string[] numbers = ["sun", "sunLight", "skyLight", "groundLight", "eye"];

    readonly Mesh mesh;
    readonly Matrix4x4[] places;
    readonly Vector4[] colours = new Vector4[Finishes.Most], looks = new Vector4[Finishes.Most], glows = new Vector4[Finishes.Most];
    readonly int[] settings;
    readonly int colourPlace, lookPlace, glowPlace;
    readonly RenderTexture2D target;
    Material material = Raylib.LoadMaterialDefault();

    public BareThings(Shape shape, Matrix4x4[] places, int width, int height)
    {
        this.places = places;
        target = Raylib.LoadRenderTexture(width, height);
        mesh = Upload(shape);
        var shader = Raylib.LoadShaderFromMemory(Shaders.Plain(Shaders.With(Shaders.Corners, "FINISHED")).ToString(), Shaders.Plain(Shaders.Finished).ToString());
        shader.Locs[(int)ShaderLocationIndex.MatrixModel] = Raylib.GetShaderLocation(shader, "matModel");
        material.Shader = shader;
        settings = [.. numbers.Select(name => Raylib.GetShaderLocation(shader, name))];
        (colourPlace, lookPlace, glowPlace) = (Raylib.GetShaderLocation(shader, "colours"), Raylib.GetShaderLocation(shader, "looks"),
            Raylib.GetShaderLocation(shader, "glows"));
        colours[0] = new(0.5f, 0.1f, 0.1f, 1);
        looks[0] = new(1, 0, 0, 0);
    }

    static Mesh Upload(Shape shape)
    {
        var mesh = new Mesh { VertexCount = shape.Corners.Count, TriangleCount = shape.Triangles };
        mesh.AllocVertices(); mesh.AllocNormals(); mesh.AllocTexCoords(); mesh.AllocColors(); mesh.AllocTangents(); mesh.AllocIndices();
        for (int i = 0; i < shape.Corners.Count; i++)
        {
            var corner = shape.Corners[i];
            (mesh.VerticesAs<Vector3>()[i], mesh.NormalsAs<Vector3>()[i], mesh.TexCoordsAs<Vector2>()[i]) = (corner.Position,
                corner.Normal, corner.Texture);
            (mesh.ColorsAs<Color>()[i], mesh.TangentsAs<Vector4>()[i]) = (corner.Colour, corner.Parameters);
        }
        for (int i = 0; i < shape.Order.Count; i++) mesh.IndicesAs<ushort>()[i] = shape.Order[i];
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }

    public void Draw(in Sight sight)
    {
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Color.SkyBlue);
        Raylib.BeginMode3D(new Camera3D(sight.Eye, sight.At, Vector3.UnitY, sight.Fov, CameraProjection.Perspective));
        Rlgl.SetMatrixModelView(sight.View);
        foreach (int place in settings) Raylib.SetShaderValue(material.Shader, place, Vector3.One, ShaderUniformDataType.Vec3);
        foreach (ref readonly var at in places.AsSpan())
        {
            Raylib.SetShaderValueV(material.Shader, colourPlace, colours.AsSpan(), ShaderUniformDataType.Vec4, colours.Length);
            Raylib.SetShaderValueV(material.Shader, lookPlace, looks.AsSpan(), ShaderUniformDataType.Vec4, looks.Length);
            Raylib.SetShaderValueV(material.Shader, glowPlace, glows.AsSpan(), ShaderUniformDataType.Vec4, glows.Length);
            Raylib.DrawMesh(mesh, material, Sight.ForRaylib(at));
        }
        Raylib.EndMode3D();
        Raylib.EndTextureMode();
        Seen(target);
    }

    /// <summary>Waits until the picture is really there.</summary>
    public static void Seen(RenderTexture2D picture)
    {
        Rlgl.EnableFramebuffer(picture.Id);
        Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));
        Rlgl.DisableFramebuffer();
    }
}
