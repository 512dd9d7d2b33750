using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv;

public static class kq_SceneLoaderUtils
{
    /// <summary>The loader of the present scene.</summary>
    public static kq_SceneLoader? GetLoader
    {
        get
        {
            var loader = Scenes.Find<kq_SceneLoader>();
            if (loader is null) Log.Warning("SceneLoader Null");
            return loader;
        }
    }

    public static kq_SceneLoaderManager? GetSceneLoaderManager()
    {
        if (Assets.Has<kq_SceneLoaderManager>("SceneLoaderManager")) return Assets.Load<kq_SceneLoaderManager>("SceneLoaderManager");
        Log.Warning("Not found any scene loader manager in resources folder!");
        return null;
    }

    public static SceneLoad LoadLevelAsync(string scene) => Scenes.Load(scene);

    /// <summary>The same for those who play online; the room's own way is Rooms.LoadLevel.</summary>
    public static SceneLoad RoomnetLoadLevelAsync(string scene) => Scenes.Load(scene);
}
