using Quarv.Engine;

namespace Quarv;

/// <summary>Shows a picture that came as text.</summary>
public sealed class GetRemoteSprite : Component
{
    public string base64 { get; set; } = "";
    public ImageBox? image { get => field.Live(); set; }
    public Artwork? sprite { get; private set; }

    /// <summary>What is no picture leaves the image as it was.</summary>
    public void Convert()
    {
        byte[] bytes = new byte[base64.Length];
        if (!System.Convert.TryFromBase64String(base64, bytes, out int length) || Artwork.Read(bytes.AsSpan(0, length)) is not { } read)
        {
            Log.Warning($"'{Object.Name}' got a text that is no picture.");
            return;
        }
        sprite = read;
        if (image is { } place) place.Art = sprite;
    }
}
