using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

/// <summary>The scenes that players come to: what the loading screen says of each, and what every one of them holds.</summary>
public static class GameScenes
{
    static readonly List<kq_SceneLoaderInfo> list = [], maps = [];

    public static IReadOnlyList<kq_SceneLoaderInfo> List => list;

    /// <summary>Those that can be driven in.</summary>
    public static IReadOnlyList<kq_SceneLoaderInfo> Maps => maps;

    public static void Place(kq_SceneLoaderInfo info, Action<Scene> build, Func<IProgress<float>, Task>? prepare = null)
    {
        Scenes.Define(info.SceneName, scene =>
        {
            (WorldPicture.Look, WorldPicture.Snow) = (Look.Day, 0);
            WetRoads.Dry();
            scene.Add("Scripts").Add(new ScriptManager());
            LoadingPanel.AddTo(scene, info);
            build(scene);
        }, prepare);
        Keep(list, info);
    }

    /// <summary>A map holds only the world; the rules and the driving panel are added with the mode.</summary>
    public static void Map(kq_SceneLoaderInfo info, Action<Scene> build, Func<IProgress<float>, Task>? prepare = null)
    {
        Place(info, scene =>
        {
            build(scene);
            ModeCover.AddTo(scene, info);
        }, prepare);
        Keep(maps, info);
    }

    static void Keep(List<kq_SceneLoaderInfo> infos, kq_SceneLoaderInfo info)
    {
        infos.RemoveAll(old => old.SceneName == info.SceneName);
        infos.Add(info);
    }
}
