using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A shader with its pictures, and the places of its settings looked up once.</summary>
public sealed unsafe class Brush
{
    /// <summary>Pictures that all brushes share have slots of their own, bound once for each picture that is drawn.</summary>
    static readonly (string Name, int Slot)[] slots =
    [
        ("texture0", 0), ("texture1", 1), ("texture2", 2), ("texture3", 3),
        ("floorPicture", 10), ("depth", 11), ("nearShadow", 12), ("farShadow", 13), ("movingShadow", 14), ("around", 15),
    ];

    const int Own = 4;

    readonly Dictionary<string, int> places = [];
    readonly uint[] pictures = new uint[Own];
    readonly ShaderText corners, surface;
    readonly Action<Brush>? told;
    Shader shader;
    int toPicture, pose;

    /// <summary>The one whose shader and pictures are in use, and how its last shape stood.</summary>
    static Brush? inUse;
    Matrix4x4 through, stood;

    /// <summary>From the world to the picture that is being drawn.</summary>
    public static Matrix4x4 Lens { get; set; } = Matrix4x4.Identity;

    /// <param name="told">Called before its first use, and again once it is stale.</param>
    public Brush(ShaderText corners, ShaderText surface, Action<Brush>? told = null) => (this.corners, this.surface, this.told, IsStale) = (corners, surface, told, told is not null);

    /// <summary>Many brushes share settings that change with each picture; only those that draw in it need to know.</summary>
    public bool IsStale { private get; set; }

    public bool IsMade { get; private set; }

    /// <summary>Some shaders are seldom needed and each takes megabytes, so it waits for its first use. Call it earlier where that would be on the road.</summary>
    public Brush Make()
    {
        if (IsMade) return this;
        IsMade = true;
        shader = Raylib.LoadShaderFromMemory(corners.ToString(), surface.ToString());
        // What it paints is then missing, and the game draws on.
        if (shader.Id == 0) Log.Error("A shader does not compile; the lines above say why.");
        (toPicture, pose) = (Find("mvp"), Find("matModel"));
        foreach (var (name, slot) in slots)
            if (Find(name) is >= 0 and int place)
            {
                Rlgl.EnableShader(shader.Id);
                Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
            }
        return this;
    }

    /// <summary>Until it is needed again.</summary>
    public void Free()
    {
        if (!IsMade) return;
        if (inUse == this) inUse = null;
        Rlgl.UnloadShaderProgram(shader.Id);
        places.Clear();
        (IsMade, IsStale, through, stood) = (false, told is not null, default, default);
    }

    void Wake()
    {
        Make();
        if (!IsStale) return;
        IsStale = false;
        told!(this);
    }

    /// <summary>Slots 0 to 3 are texture0 to texture3 in the shader.</summary>
    public Brush With(int slot, uint picture)
    {
        if (pictures[slot] == picture) return this;
        pictures[slot] = picture;
        if (inUse == this) inUse = null;
        return this;
    }

    /// <summary>After others have used the graphics card.</summary>
    public static void Forget() => inUse = null;

    public static void Bind(int slot, uint picture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(picture);
        Rlgl.ActiveTextureSlot(0);
    }

    int Find(string name)
    {
        if (!places.TryGetValue(name, out int at)) places[name] = at = Raylib.GetShaderLocation(shader, name);
        return at;
    }

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);
    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int);
    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);
    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, Vector4[] values)
    {
        fixed (Vector4* first = values) Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    public void Set(string name, in Matrix4x4 value)
    {
        Wake();
        Use();
        Rlgl.SetUniformMatrix(Find(name), value);
    }

    void Set(string name, void* value, ShaderUniformDataType kind, int count = 1)
    {
        Wake();
        int place = Find(name);
        if (place < 0) return;
        Use();
        Rlgl.SetUniform(place, value, (int)kind, count);
    }

    public void Draw(Shape shape)
    {
        Take(Matrix4x4.Identity);
        shape.Card.Draw();
    }

    public void Draw(Shape shape, in Matrix4x4 pose)
    {
        Take(Sight.ForRaylib(pose));
        shape.Card.Draw();
    }

    /// <summary>Draws a shape at many places at once.</summary>
    public void Draw<T>(Shape shape, ReadOnlySpan<T> copies) where T : unmanaged
    {
        if (copies.IsEmpty) return;
        Take(Matrix4x4.Identity);
        shape.Card.Draw(copies);
    }

    internal void Draw(CardShape shape, int most)
    {
        Take(Matrix4x4.Identity);
        shape.Draw(most);
    }

    void Use()
    {
        Rlgl.EnableShader(shader.Id);
        if (inUse != this) inUse = null;
    }

    /// <summary>Most shapes of a scenery follow each other without any change.</summary>
    void Take(in Matrix4x4 stands)
    {
        Wake();
        if (inUse != this)
        {
            Rlgl.EnableShader(shader.Id);
            for (int slot = 0; slot < Own; slot++)
            {
                if (pictures[slot] == 0) continue;
                Rlgl.ActiveTextureSlot(slot);
                Rlgl.EnableTexture(pictures[slot]);
            }
            Rlgl.ActiveTextureSlot(0);
            inUse = this;
        }
        if (through == Lens && stood == stands) return;
        (through, stood) = (Lens, stands);
        if (pose >= 0) Rlgl.SetUniformMatrix(pose, stands);
        if (toPicture >= 0) Rlgl.SetUniformMatrix(toPicture, stands.IsIdentity ? Lens : Lens * stands);
    }
}
