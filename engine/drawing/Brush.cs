using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Quarv.Engine;

/// <summary>A shader with its pictures, and the places of its settings looked up once.</summary>
public sealed unsafe class Brush
{
    readonly Dictionary<string, int> places = [];
    Material material = LoadMaterialDefault();

    public Brush(string vertex, string fragment)
    {
        var shader = LoadShaderFromMemory(vertex, fragment);
        shader.Locs[(int)ShaderLocationIndex.MapRoughness] = GetShaderLocation(shader, "texture3");
        shader.Locs[(int)ShaderLocationIndex.MatrixModel] = GetShaderLocation(shader, "matModel");
        material.Shader = shader;
    }

    public Shader Shader => material.Shader;

    /// <summary>Slots 0 to 3 are texture0 to texture3 in the shader.</summary>
    public Brush With(int slot, Texture2D picture)
    {
        SetMaterialTexture(ref material, slot switch { 0 => MaterialMapIndex.Albedo, 1 => MaterialMapIndex.Metalness, 2 => MaterialMapIndex.Normal, _ => MaterialMapIndex.Roughness }, picture);
        return this;
    }

    public int Find(string name)
    {
        if (!places.TryGetValue(name, out int at)) places[name] = at = GetShaderLocation(Shader, name);
        return at;
    }

    public void Set(string name, float value) => SetShaderValue(Shader, Find(name), value, ShaderUniformDataType.Float);
    public void Set(string name, int value) => SetShaderValue(Shader, Find(name), value, ShaderUniformDataType.Int);
    public void Set(string name, Vector3 value) => SetShaderValue(Shader, Find(name), value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => SetShaderValue(Shader, Find(name), value, ShaderUniformDataType.Vec4);
    public void Set(string name, Matrix4x4 value) => SetShaderValueMatrix(Shader, Find(name), value);
    public void Set(string name, Vector4[] values) => SetShaderValueV(Shader, Find(name), values.AsSpan(), ShaderUniformDataType.Vec4, values.Length);

    public void Draw(Shape shape) => DrawMesh(shape.Mesh, material, Matrix4x4.Identity);
    public void Draw(Shape shape, in Matrix4x4 pose) => DrawMesh(shape.Mesh, material, Sight.ForRaylib(pose));
    public void Draw(Mesh mesh, in Matrix4x4 pose) => DrawMesh(mesh, material, Sight.ForRaylib(pose));

    /// Draws a shape at many places at once.
    public void Draw(Shape shape, ReadOnlySpan<Matrix4x4> copies)
    {
        if (copies.IsEmpty) return;
        Rlgl.EnableShader(Shader.Id);
        for (int slot = 0; slot < 4; slot++)
        {
            uint picture = material.Maps[slot].Texture.Id;
            if (picture == 0 || Shader.Locs[(int)ShaderLocationIndex.MapAlbedo + slot] < 0) continue;
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(picture);
            Rlgl.SetUniform(Shader.Locs[(int)ShaderLocationIndex.MapAlbedo + slot], &slot, (int)ShaderUniformDataType.Int, 1);
        }
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetUniformMatrix(Shader.Locs[(int)ShaderLocationIndex.MatrixModel], Matrix4x4.Identity);
        Rlgl.SetUniformMatrix(Shader.Locs[(int)ShaderLocationIndex.MatrixMvp], Rlgl.GetMatrixProjection() * Rlgl.GetMatrixModelview());
        shape.DrawCopies(copies);
        Rlgl.DisableShader();
    }
}
