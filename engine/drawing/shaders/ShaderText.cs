namespace Quarv.Engine;

/// <summary>A text that many shaders share, and the lines that one of them begins with. Each such text takes hundreds of kilobytes, so the two are joined only while it is made.</summary>
public readonly record struct ShaderText(string Common, string Lines = "")
{
    const string Version = "#version 330";

    public static implicit operator ShaderText(string common) => new(common);

    public ShaderText After(string line) => this with { Lines = $"\n{line}{Lines}" };

    public override string ToString() => Lines == "" ? Common : Common.Replace(Version, Version + Lines);
}
