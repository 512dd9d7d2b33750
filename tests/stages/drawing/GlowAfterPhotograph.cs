using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A lamp over a wet street glows after a photograph as it did before.</summary>
sealed class GlowAfterPhotograph : DrawingStage
{
    const int Wide = 320, High = 180;

    protected override Look Light => Look.Night;

    public GlowAfterPhotograph() => Step("Take a photograph, which is larger", robot =>
    {
        robot.Picture("before");
        byte[] before = Seen(1);
        Seen(2);
        int most = before.Zip(Seen(1), (a, b) => Math.Abs(a - b)).Max();
        if (most > 2) throw new InvalidOperationException($"After a photograph the picture differs by {most} of 255.");
    });

    protected override void Build()
    {
        WorldPicture.Wet = 1;
        Put(Solids.Pebble(default, new(0.8f), 2, 32, 16), new(-1.5f, 1.6f, 2), new(0.9f, 0.5f, 0.2f), glow: new(9, 5, 2));
    }

    byte[] Seen(int times) => WorldPicture.Take(Eye, Wide * times, High * times)!.Rgba;
}
