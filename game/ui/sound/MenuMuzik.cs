using Quarv.Engine;

namespace Quarv;

/// <summary>The music of the menu.</summary>
public sealed class MenuMuzik : SingletonBehaviour<MenuMuzik>
{
    public SoundSource? menuMusic { get => field.Live(); set; }

    public void StopMusics() => menuMusic?.Pause();

    public void Resume()
    {
        if (!Database.Instance.MuteMusic) menuMusic?.Resume();
    }
}
