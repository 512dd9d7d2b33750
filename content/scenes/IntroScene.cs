using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The clip, and a loader that lets it end before it covers the window.</summary>
static class IntroScene
{
    public static void Build(Scene scene)
    {
        MenuHalls.Prepare();
        scene.Add("Quality").Add(new IlkKalite());
        AccountServices.AddTo(scene);
        var (clip, cover) = (IntroClip.Film(), new Cover());
        scene.Add("Loading").Put(new Canvas(0, clip, cover).With(new kq_SceneLoader { RootUI = cover, FadeInSpeed = 1 / IntroClip.Shown }));
        // After its loader, which it calls as soon as it is created.
        scene.Add("Intro").Add(new Intro { videoPlayer = clip });
    }
}
