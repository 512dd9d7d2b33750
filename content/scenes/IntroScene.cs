using Quarv.Engine;

namespace Quarv.Content;

static class IntroScene
{
    public static void Build(Scene scene)
    {
        var clip = new Film(IntroClip.Length, IntroClip.Draw);
        var stage = scene.Add("Intro");
        stage.Put(new Canvas(0, clip));
        stage.Add(new Intro { videoPlayer = clip });
    }
}
